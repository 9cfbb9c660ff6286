// The first line of a drawing is the mark, and the second one tells what the level is about.
#include "tools/levels/maker/Drawing.h"

#include "engine/base/File.h"

#include <fmt/format.h>

#include <fstream>

// Puts a checksum of the other text in the first line of a drawing, and computes it anew when
// reading, so that a drawing whose mark doesn't match counts as made by hand.
static std::string GetMark(std::string_view drawing) { return fmt::format("# made {:08x}\n", GetChecksum(drawing)); }

std::optional<Drawing> ReadDrawing(const std::filesystem::path& path) {
    const std::string text = ReadFile(path).value_or("");
    std::string fault;
    std::optional<LevelFile> level = ReadLevelText(text, fault);
    if (!level) return std::nullopt;
    Drawing drawing{"", std::move(*level), ReadLevelNotes(text)};
    // Without a line break, npos + 1 wraps to 0: the first line is then empty, differs from the
    // mark, and the drawing counts as made by hand.
    const std::size_t end = text.find('\n') + 1;
    drawing.isByHand = text.substr(0, end) != GetMark(std::string_view(text).substr(end));
    // Skips the "# " that SaveDrawing writes before it.
    if (!drawing.isByHand) drawing.about = text.substr(end + 2, text.find('\n', end) - end - 2);
    return drawing;
}

void SaveDrawing(const std::filesystem::path& path, const Drawing& drawing) {
    std::string text = fmt::format("# {}\n", drawing.about);
    if (drawing.notes.hardness > 0) text += fmt::format("hard {}\n", drawing.notes.hardness);
    for (const auto& [fails, moves] : drawing.notes.easier) text += fmt::format("easier {} {}\n", fails, moves);
    if (!drawing.notes.guide.empty()) text += fmt::format("guide {}\n", drawing.notes.guide);
    text += WriteLevelText(drawing.level);
    // Binary, so that the line ends stay as the checksum saw them.
    std::ofstream(path, std::ios::binary) << GetMark(text) << text;
}
