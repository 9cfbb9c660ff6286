// Files that a developer changes while the game runs: within a second it takes them over. What is shown already stays as
// it is where its files were only read once, as templates are; it follows when it is made again.
//
//     static const Reloaded texts([] { return Assets::Find("texts/table.txt"); }, [] { ReadTexts(); });
#pragma once

#include <filesystem>
#include <functional>

struct Reloaded {
    // A file, or a folder with all below; and what to do when anything of it is newer than before.
    Reloaded(std::function<std::filesystem::path()> find, std::function<void()> takeOver);
};
