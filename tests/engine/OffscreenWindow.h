// Draws real pictures as long as it lives, in a window that nobody sees.
#pragma once

#include "engine/host/Window.h"
#include "engine/render/GlRenderer.h"
#include "engine/render/RecordingRenderer.h"

#include <dlfcn.h>
#include <link.h>

#include <cstdlib>

class OffscreenWindow {
public:
    OffscreenWindow() {
        if (IsOpen()) Renderer::SetInstance(std::make_unique<GlRenderer>(false));
    }
    ~OffscreenWindow() { Renderer::SetInstance(std::make_unique<RecordingRenderer>()); }

    // There is one for all tests, since opening it takes long.
    static bool IsOpen() {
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
};
