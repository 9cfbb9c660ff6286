// The whole program with its window, in a process of its own: what the system reports of mouse, fingers, keys and window.
#include "engine/host/Host.h"
#include "engine/scene/Routine.h"
#include "engine/scene/World.h"

#include <SDL.h>
#include <gtest/gtest.h>
#include <unistd.h>

namespace {

// Does one thing after the other to the window, and prints what the game hears.
class Player : public Component {
    void OnStarted() override {
        Host& host = Host::GetInstance();
        host.SetScreenSize(360, 800); // half as large as its canvas
        GetObject().SetSize(GetWorld().GetRoot().GetSize());
        GetObject().catchesTaps = true;
        GetWorld().GetInput().onKey = {this, [](const KeyEvent& event) { Say("key", int(event.key)); }};
        host.onPause.Add({this, [this] {
                              mPausedAt = GetWorld().GetTick();
                              SDL_AddTimer(50, &Return, nullptr);
                          }});
        host.onResume.Add({this, [this] { Say("missed", int(GetWorld().GetTick() - mPausedAt)); }});
        Play();
    }

    Routine Play() {
        co_await Seconds(0.5f); // what has just come up takes no taps
        Click(90, 200, SDL_BUTTON_RIGHT);
        Click(90, 200, SDL_BUTTON_LEFT, SDL_TOUCH_MOUSEID); // comes with each finger
        Click(90, 200, SDL_BUTTON_LEFT);
        co_await NextTick;
        Touch(SDL_FINGERDOWN, 71, 0.5f, 0.25f);
        Touch(SDL_FINGERDOWN, 72, 0.9f, 0.9f);
        co_await NextTick;
        Say("fingers", GetWorld().GetInput().GetFingerCount());
        Touch(SDL_FINGERUP, 71, 0.5f, 0.25f);
        Touch(SDL_FINGERUP, 72, 0.9f, 0.9f);
        co_await NextTick;
        for (const int key : {SDLK_ESCAPE, SDLK_AC_BACK, SDLK_SPACE, SDLK_a})
            for (const SDL_EventType type : {SDL_KEYDOWN, SDL_KEYUP}) {
                SDL_Event event{type};
                event.key.keysym.sym = key;
                SDL_PushEvent(&event);
            }
        co_await NextTick;
        Report(SDL_WINDOWEVENT_MINIMIZED);
        co_await NextTick;
        co_await NextTick;
        SDL_Event end{SDL_QUIT};
        SDL_PushEvent(&end);
    }

    bool OnPointer(const PointerEvent& event) override {
        if (event.kind == PointerKind::Click) Say("click", int(event.position.x), int(event.position.y));
        return true;
    }

    static void Click(int x, int y, int button, std::uint32_t which = 0) {
        for (const auto type : {SDL_MOUSEBUTTONDOWN, SDL_MOUSEBUTTONUP}) {
            SDL_Event event{type};
            event.button.windowID = 1;
            event.button.which = which;
            event.button.button = std::uint8_t(button);
            event.button.x = x;
            event.button.y = y;
            SDL_PushEvent(&event);
        }
    }
    static void Touch(SDL_EventType type, SDL_FingerID finger, float x, float y) {
        SDL_Event event{type};
        event.tfinger.fingerId = finger;
        event.tfinger.x = x;
        event.tfinger.y = y;
        SDL_PushEvent(&event);
    }
    static void Report(SDL_WindowEventID what) {
        SDL_Event event{SDL_WINDOWEVENT};
        event.window.event = what;
        SDL_PushEvent(&event);
    }
    static std::uint32_t Return(std::uint32_t, void*) {
        Report(SDL_WINDOWEVENT_RESTORED);
        return 0;
    }
    template <class... Numbers>
    static void Say(const char* what, Numbers... numbers) {
        std::fprintf(stderr, "%s", what);
        (std::fprintf(stderr, " %d", numbers), ...);
        std::fprintf(stderr, "\n");
    }

    std::int64_t mPausedAt = 0;
};

[[noreturn]] void RunProgram() {
    const std::filesystem::path folder = testing::TempDir() + "host" + std::to_string(getpid());
    std::string program = "game", offscreen = "--offscreen", data = "--data=" + folder.string();
    char* options[] = {program.data(), offscreen.data(), data.data(), nullptr};
    const int status = Host::GetInstance().Run("test", 3, options,
                                               [](World& world) { world.GetRoot().AddChild("player").Add<Player>(); });
    std::filesystem::remove_all(folder);
    std::_Exit(status); // graphics drivers keep some memory to the end
}

} // namespace

TEST(HostTest, HearsWhatIsDoneToItsWindow) {
    GTEST_FLAG_SET(death_test_style, "threadsafe"); // the other tests may have a window, too
    EXPECT_EXIT(RunProgram(), testing::ExitedWithCode(0),
                "^click 180 1200\nfingers 2\nclick 360 1200\nkey 0\nkey 0\nkey 1\nmissed 0\n$");
}
