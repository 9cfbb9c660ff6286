// names TEXT LIST   does for the build what ./play --tool names does for designers
#include "game/editor/tools/RandomNameConverter.h"

int main(int argc, char** argv) { return argc == 3 && RandomNameConverter::ConvertNames(argv[1], argv[2]) ? 0 : 1; }
