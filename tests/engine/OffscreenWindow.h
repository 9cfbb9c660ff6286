// A window that nobody sees, for tests of pictures; one for all of them, since opening it takes long.
#pragma once

#include "engine/Window.h"

#include <dlfcn.h>
#include <link.h>

#include <cstdlib>

inline Window* OpenOffscreenWindow() {
    static Window* const window = [] {
        setenv("SDL_VIDEODRIVER", "offscreen", true);
        Window* const opened = Window::Open("test", 720, 1280).release();
        // The graphics driver has to stay: once unloaded, all it still holds looks like a leak.
        dl_iterate_phdr(
            [](dl_phdr_info* library, std::size_t, void*) {
                dlopen(library->dlpi_name, RTLD_NOW | RTLD_NOLOAD | RTLD_NODELETE);
                return 0;
            },
            nullptr);
        return opened;
    }();
    return window;
}
