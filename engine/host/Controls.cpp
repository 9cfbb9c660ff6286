#include "engine/host/Controls.h"

#include "engine/scene/World.h"

#include <SDL.h>

#include <algorithm>
#include <memory>
#include <utility>

static constexpr float WheelStep = 120; // canvas units for each notch of the mouse's wheel

void Controls::Handle(const SDL_Event& event) {
    switch (event.type) {
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP:
        case SDL_MOUSEMOTION: return HandleMouse(event);
        case SDL_FINGERDOWN:
        case SDL_FINGERUP:
        case SDL_FINGERMOTION: return HandleFinger(event);
        case SDL_MOUSEWHEEL:
            return mWorld.GetInput().Scroll(Vec2{event.wheel.preciseX, event.wheel.preciseY} * -WheelStep);
        case SDL_KEYDOWN:
        case SDL_KEYUP: return HandleKey(event);
        case SDL_TEXTINPUT: return mWorld.GetInput().Type({Key::Text, event.text.text});
    }
}

void Controls::HandleMouse(const SDL_Event& event) {
    const bool isMove = event.type == SDL_MOUSEMOTION;
    if ((isMove ? event.motion.which : event.button.which) == SDL_TOUCH_MOUSEID) return; // a finger, reported twice
    if (!isMove && event.button.button != SDL_BUTTON_LEFT) return;
    int width = 1, height = 1;
    SDL_GetWindowSize(SDL_GetWindowFromID(event.window.windowID), &width, &height);
    const Vec2 place = isMove ? ToCanvas(float(event.motion.x) / float(width), float(event.motion.y) / float(height))
                              : ToCanvas(float(event.button.x) / float(width), float(event.button.y) / float(height));
    if (isMove) mWorld.GetInput().Move(place);
    else if (event.type == SDL_MOUSEBUTTONDOWN) mWorld.GetInput().Press(place);
    else mWorld.GetInput().Release(place);
}

static constexpr std::int64_t nobody = -1; // a place that the next finger may take

void Controls::HandleFinger(const SDL_Event& event) {
    const SDL_TouchFingerEvent& touch = event.tfinger;
    const bool isNew = event.type == SDL_FINGERDOWN;
    auto finger = std::ranges::find(mFingers, isNew ? nobody : touch.fingerId);
    if (finger == mFingers.end()) {
        if (!isNew) return;
        finger = mFingers.insert(finger, nobody);
    }
    const int number = int(finger - mFingers.begin());
    const Vec2 place = ToCanvas(touch.x, touch.y);
    if (isNew) {
        *finger = touch.fingerId;
        mWorld.GetInput().Press(place, number);
    } else if (event.type == SDL_FINGERUP) {
        *finger = nobody;
        mWorld.GetInput().Release(place, number);
    } else {
        mWorld.GetInput().Move(place, number);
    }
}

void Controls::HandleKey(const SDL_Event& event) {
    static constexpr struct {
        int code;
        Key key;
    } keys[] = {
        {SDLK_ESCAPE, Key::Back},    {SDLK_AC_BACK, Key::Back},        {SDLK_RETURN, Key::Enter},
        {SDLK_KP_ENTER, Key::Enter}, {SDLK_BACKSPACE, Key::Backspace}, {SDLK_DELETE, Key::Delete},
        {SDLK_LEFT, Key::Left},      {SDLK_RIGHT, Key::Right},         {SDLK_HOME, Key::Home},
        {SDLK_END, Key::End},        {SDLK_SPACE, Key::Space},
    };
    const SDL_Keysym& pressed = event.key.keysym;
    const bool isLetGo = pressed.sym == SDLK_ESCAPE || pressed.sym == SDLK_AC_BACK || pressed.sym == SDLK_SPACE;
    if (isLetGo != (event.type == SDL_KEYUP)) return; // back key and space bar count when they are let go
    for (const auto& known : keys)
        if (known.code == pressed.sym) mWorld.GetInput().Type({known.key, ""});
    if (pressed.mod & KMOD_CTRL) SDL_FlushEvent(SDL_TEXTINPUT); // a Cyrillic keyboard types the letter, too
    const bool isV = pressed.sym == SDLK_v || (pressed.sym > 127 && pressed.scancode == SDL_SCANCODE_V); // or Cyrillic
    if (!isV || !(pressed.mod & KMOD_CTRL)) return;
    const std::unique_ptr<char, void (*)(void*)> clipboard(SDL_GetClipboardText(), &SDL_free);
    mWorld.GetInput().Type({Key::Text, clipboard.get()});
}

void Controls::FollowFocus() {
    const Component* const focus = mWorld.GetInput().GetFocus();
    if (std::exchange(mFocus, focus) == focus) return;
    if (!focus) return SDL_StopTextInput();
    int width = 0, height = 0;
    SDL_GetWindowSize(SDL_GetKeyboardFocus(), &width, &height);
    const Vec2 units = mWorld.GetRoot().GetSize(), scale{float(width) / units.x, float(height) / units.y};
    const Object& field = focus->GetObject();
    const Vec2 lower = field.ToCanvas(field.GetRect().min) * scale, upper = field.ToCanvas(field.GetRect().max) * scale;
    const SDL_Rect rect{int(lower.x), height - int(upper.y), int(upper.x - lower.x), int(upper.y - lower.y)};
    SDL_SetTextInputRect(&rect); // the keyboard leaves it free
    SDL_StartTextInput();
}

Vec2 Controls::ToCanvas(float x, float y) const { return Vec2{x, 1 - y} * mWorld.GetRoot().GetSize(); }
