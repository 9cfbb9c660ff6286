// Takes over files that a developer changes while the game runs, within a second. Where files are only read when
// something is made, as templates are, all that is shown already stays as it is until it is made again.
//
//     static const Reloaded texts([] { return Assets::Find("texts/table.txt"); }, [] { ReadTexts(); });
#pragma once

#include <filesystem>
#include <functional>

struct Reloaded {
    // `find` gives a file, or a folder with all below it; `takeOver` is called when anything of that has become newer.
    Reloaded(std::function<std::filesystem::path()> find, std::function<void()> takeOver);
};
