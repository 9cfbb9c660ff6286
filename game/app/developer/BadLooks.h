// Finds what a player can't read well in a window: texts that have shrunk until they are tiny, that run into a button
// or another text, or off the screen. And buttons that lie over others, or too near to the edge for a finger. Each
// becomes a line.
#pragma once

#include <string>
#include <vector>

class Object;

std::vector<std::string> FindBadLooks(Object& window);
