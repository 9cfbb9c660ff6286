#include "engine/host/Options.h"

#include <fmt/core.h>
#include <getopt.h>

static constexpr char ownUses[] = R"(  --data DIR      keep the player's data in this folder
  --verbose       tell more: what goes to the platform, for example
  --help          show this
In developer builds also:
  --offscreen     need no display, and make no sound
  --drive FILE    do what the lines of this file say, or of the standard input for -
)";

std::variant<Options, int> Options::Read(int argc, char** argv) {
    const std::string usage = otherUses + std::string(ownUses);
    static constexpr option known[] = {
        {"data", required_argument, nullptr, 'd'}, {"drive", required_argument, nullptr, 's'},
        {"offscreen", no_argument, nullptr, 'o'},  {"verbose", no_argument, nullptr, 'v'},
        {"help", no_argument, nullptr, 'h'},       {}};
    Options options;
    optind = 1;
    for (int found; (found = getopt_long(argc, argv, "", known, nullptr)) != -1;) {
        switch (found) {
            case 'd': options.folder = optarg; break;
            case 's': options.script = optarg; break;
            case 'o': options.isOffscreen = true; break;
            case 'v': options.isVerbose = true; break;
            case 'h': fmt::print("{}", usage); return 0;
            default: fmt::print(stderr, "{}", usage); return 2;
        }
    }
    if (optind == argc) return options;
    fmt::print(stderr, "{} means nothing here\n{}", argv[optind], usage);
    return 2;
}
