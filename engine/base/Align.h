// Says where something stands in a room that is larger than it needs.
#pragma once

enum class Align { Left, Center, Right };
enum class VerticalAlign { Top, Middle, Bottom };

inline constexpr const char* AlignNames[] = {"left", "center", "right"};
inline constexpr const char* VerticalAlignNames[] = {"top", "middle", "bottom"};
