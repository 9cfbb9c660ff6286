// The window that the renderer draws into. With SDL_VIDEODRIVER=offscreen, none appears on the screen.
#pragma once

#include "engine/render/Renderer.h"

#include <memory>
#include <string>

struct SDL_Window;

class Window {
public:
    // None, and a line in the log, when the system gives no window or no graphics.
    static std::unique_ptr<Window> Open(const std::string& title, int width, int height);
    ~Window();

    // In pixels of the frame.
    int GetWidth() const;
    int GetHeight() const;
    void SetSize(int width, int height);

    void SetIcon(Pixels pixels);
    void Present(); // shows what was drawn

private:
    Window(SDL_Window* window, void* context);

    SDL_Window* mWindow;
    void* mContext;
    int mWidth = 0, mHeight = 0; // without a screen
};
