// Runs the level editor's tools without the editor: ./play --tool VERB …
#pragma once

inline constexpr const char* LevelToolUsage =
    "  --editor …      begin with the level editor at hand; its levels lie beside the player's data\n"
    "  --tool VERB …   check those levels, or bring one into the game; alone it tells more\n";

int RunLevelTool(int argc, char** argv); // gives the program's exit status: 1 when a level needs a look
