#include "game/board/play/EffectNames.h"

#include "game/board/records/ItemTraits.h"

std::string GetEffectName(std::string_view pattern, EColorType color) {
    static constexpr const char* colors[] = {"None", "Yellow", "Red", "Blue", "Green", "Purple", "Orange"};
    const bool hasColor = IsRealColor(color);
    if (pattern.ends_with('+') && !hasColor) return "";
    if (!pattern.ends_with('+') && !pattern.ends_with('*')) return std::string(pattern);
    return std::string(pattern.substr(0, pattern.size() - 1)) + colors[hasColor ? int(color) : 0];
}
