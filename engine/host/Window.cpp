#include "engine/host/Window.h"

#include "engine/base/Log.h"
#include "engine/render/GlRenderer.h"
#include "engine/render/RecordingRenderer.h"

#include <GLES2/gl2.h>
#include <SDL.h>

#include <string_view>

static bool HasScreen() { return std::string_view(SDL_GetCurrentVideoDriver()) != "offscreen"; }

std::unique_ptr<Window> Window::Open(const std::string& title, int width, int height) {
    SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"); // who comes from another window needs no second click
    SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0"); // the desktop keeps its shadows
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) {
        LogError("there is no screen: {}", SDL_GetError());
        return nullptr;
    }
    if (!HasScreen() && !SDL_getenv("SDL_VIDEODRIVER")) { // nobody asked for it
        LogError("there is no screen to play on; with --offscreen the game does without");
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
        return nullptr;
    }
    SDL_EnableScreenSaver(); // it only comes when nobody plays
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 2);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    SDL_Window* const window =
        SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height,
                         SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
    void* const context = window ? SDL_GL_CreateContext(window) : nullptr;
    if (!context) {
        LogError("the game can't draw here: {}", SDL_GetError());
        if (window) SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
        return nullptr;
    }
    return std::unique_ptr<Window>(new Window(window, context));
}

Window::Window(SDL_Window* window, void* context) : mWindow(window), mContext(context) {
    SDL_GL_SetSwapInterval(1);
    SDL_GetWindowSize(window, &mWidth, &mHeight);
    Renderer::SetInstance(std::make_unique<GlRenderer>(HasScreen()));
}

Window::~Window() {
    Renderer::SetInstance(std::make_unique<RecordingRenderer>());
    SDL_GL_DeleteContext(mContext);
    SDL_DestroyWindow(mWindow);
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

int Window::GetWidth() const {
    int width = mWidth;
    if (HasScreen()) SDL_GL_GetDrawableSize(mWindow, &width, nullptr);
    return width;
}

int Window::GetHeight() const {
    int height = mHeight;
    if (HasScreen()) SDL_GL_GetDrawableSize(mWindow, nullptr, &height);
    return height;
}

void Window::SetSize(int width, int height) {
    SDL_SetWindowSize(mWindow, mWidth = width, mHeight = height);
    SDL_SetWindowPosition(mWindow, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED);
}

void Window::SetIcon(Pixels pixels) {
    const std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)> surface(
        SDL_CreateRGBSurfaceWithFormatFrom(pixels.rgba.data(), pixels.width, pixels.height, 32, 4 * pixels.width,
                                           SDL_PIXELFORMAT_RGBA32),
        &SDL_FreeSurface);
    if (surface) SDL_SetWindowIcon(mWindow, surface.get());
}

void Window::Present() {
    if (HasScreen()) SDL_GL_SwapWindow(mWindow);
    else glFinish(); // or pictures would pile up that others still draw
}
