// Only web addresses are opened: for others, the system would start other programs.
#include "engine/device/WebPage.h"

#include "engine/base/Log.h"

#include <SDL_error.h>
#include <SDL_misc.h>
#include <SDL_video.h>

// Scripts tap links, too, and then nobody is there to read the page.
static bool HasReader() {
    const char* const driver = SDL_GetCurrentVideoDriver();
    return driver && std::string_view(driver) != "offscreen";
}

void OpenWebPage(const std::string& address) {
    if (!address.starts_with("https://") && !address.starts_with("http://")) LogError("no web page: \"{}\"", address);
    else if (HasReader() && SDL_OpenURL(address.c_str()) != 0)
        LogError("{} can't be opened: {}", address, SDL_GetError());
}
