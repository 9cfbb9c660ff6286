// Leaves it to the system. Only web addresses: the system would start other programs for others.
#include "engine/WebPage.h"

#include "engine/Log.h"

#include <SDL_error.h>
#include <SDL_misc.h>

void OpenWebPage(const std::string& address) {
    if (!address.starts_with("https://") && !address.starts_with("http://")) LogError("no web page: \"{}\"", address);
    else if (SDL_OpenURL(address.c_str()) != 0) LogError("{} can't be opened: {}", address, SDL_GetError());
}
