#include "engine/host/Host.h"

#include "engine/base/Assets.h"
#include "engine/base/File.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/device/Sound.h"
#include "engine/device/Store.h"
#include "engine/host/Controls.h"
#include "engine/host/Options.h"
#include "engine/host/Window.h"
#include "engine/picture/Frame.h"
#include "engine/picture/Pictures.h"
#include "engine/render/Png.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"

#include <SDL.h>
#include <malloc.h>

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <future>
#include <random>

Host::Host() = default;
Host::~Host() = default;

Host& Host::GetInstance() {
    static Host host;
    return host;
}

std::filesystem::path Host::GetSystemFolder(const std::string& title) {
    const std::unique_ptr<char, void (*)(void*)> folder(SDL_GetPrefPath("", title.c_str()), &SDL_free);
    return folder ? folder.get() : ".";
}

// On a desktop whose screen, without its bars, is too low for the usual window, it gets a smaller one.
static void FitOnScreen(Window& window) {
    SDL_Rect free{};
    if (SDL_GetDisplayUsableBounds(0, &free) != 0) return;
    const int height = free.h * 9 / 10;
    if (height < int(SmallestCanvas.y)) window.SetSize(height * 9 / 16, height);
}

int Host::Run(const std::string& title, int argc, char** argv, const std::function<void(World&)>& begin) {
    const auto read = Options::Read(argc, argv);
    if (const int* status = std::get_if<int>(&read)) return *status;
    const Options& options = std::get<Options>(read);
#ifdef __GLIBC__ // or each thread that has unpacked pictures keeps their memory for good
    mallopt(M_MMAP_THRESHOLD, 1 << 20);
    mallopt(M_TRIM_THRESHOLD, 16 << 20);
#endif
    if (!options.isVerbose) SetLeastLogLevel(LogLevel::Warning);
    if (!options.script.empty() && !drive) {
        LogError("only developer builds can be driven");
        return 2;
    }

    mDataFolder = options.folder.empty() ? GetSystemFolder(title) : options.folder;
    if (options.isOffscreen) SDL_setenv("SDL_VIDEODRIVER", "offscreen", true);
    if (!options.script.empty()) SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1"); // a script never asks whether to end
    // The window takes the longest to open; the rest is read meanwhile.
    auto store = std::async(std::launch::async, [this] { return Store::Get().Open(mDataFolder); });
    auto templates = std::async(std::launch::async, [] { Template::LoadAll(Assets::GetTemplateFolder()); });
    auto icon = std::async(std::launch::async,
                           [] { return DecodePicture(ReadFile(Assets::Find("art/app_icon.png")).value_or("")); });
    mWindow = Window::Open(title, int(SmallestCanvas.x), int(SmallestCanvas.y));
    if (!mWindow) return 1;
    if (auto pixels = icon.get()) mWindow->SetIcon(std::move(*pixels));
    const bool mayPlay = store.get() || !options.isOffscreen; // otherwise the game tells its player what is wrong
    templates.get();

    const int status = mayPlay ? RunWorld(options, begin) : 1;
    mWindow = nullptr;
    return status;
}

int Host::RunWorld(const Options& options, const std::function<void(World&)>& begin) {
    SetFirstSeed(options.script.empty() ? std::random_device()() : 1);
    // When the desktop ends first, it ends the program from within a tick: nothing can be taken apart then.
    std::atexit([] {
        if (GetInstance().mWorld) std::_Exit(1);
    });
    World world;
    mWorld = &world;
    mIsRunning = true;
    FitCanvas();
    begin(world);
    int status = 0;
    if (!options.script.empty()) {
        status = drive(world, options.script);
    } else {
        if (!options.isOffscreen) {
            FitOnScreen(*mWindow);
            Sound::GetInstance().Open();
        }
        Play();
    }
    SetPaused(true); // the end is a pause from which nobody comes back
    Sound::GetInstance().Close();
    mWorld = nullptr;
    return status;
}

void Host::Play() {
    Controls controls(*mWorld);
    mLastCount = SDL_GetPerformanceCounter();
    while (mIsRunning) {
        for (SDL_Event event; SDL_PollEvent(&event);) {
            Handle(event);
            controls.Handle(event);
        }
        if (mIsPaused && mIsRunning) {
            SDL_WaitEventTimeout(nullptr, 200); // a signal to end doesn't wake it
            mLastCount = SDL_GetPerformanceCounter();
            continue;
        }
        const int due = WaitForTicks();
        for (int i = 0; i < due && mIsRunning; ++i) mWorld->Tick();
        controls.FollowFocus();
        if (due == 0) continue;
        Draw();
        Present();
    }
}

// Tells how many ticks are due. When there are none, it sleeps until there is one and returns 0, since somebody may have
// touched the screen meanwhile.
int Host::WaitForTicks() {
    constexpr int mostTicks = 4;      // after a hitch the game goes on where it was
    constexpr double earliness = 0.2; // frames come a little early or late, and each should get its one tick
    const std::uint64_t now = SDL_GetPerformanceCounter();
    mOwed += 60 * double(now - std::exchange(mLastCount, now)) / double(SDL_GetPerformanceFrequency());
    const double early = 1 - earliness - mOwed;
    if (early > 0) {
        SDL_Delay(std::uint32_t(std::ceil(early * 1000 / 60)));
        return 0;
    }
    const int due = std::min(int(mOwed + earliness), mostTicks);
    mOwed = due == mostTicks ? 0 : mOwed - due;
    return due;
}

void Host::Handle(const SDL_Event& event) {
    switch (event.type) {
        case SDL_QUIT:
        case SDL_APP_TERMINATING: return Quit();
        case SDL_APP_WILLENTERBACKGROUND: return SetPaused(true);
        case SDL_APP_DIDENTERFOREGROUND: return SetPaused(false);
        case SDL_WINDOWEVENT: break;
        default: return;
    }
    switch (event.window.event) {
        case SDL_WINDOWEVENT_MINIMIZED: return SetPaused(true);
        case SDL_WINDOWEVENT_RESTORED: return SetPaused(false);
        case SDL_WINDOWEVENT_FOCUS_GAINED: return Sound::GetInstance().Reopen();
        case SDL_WINDOWEVENT_SIZE_CHANGED: return FitCanvas();
    }
}

void Host::SetPaused(bool paused) {
    if (std::exchange(mIsPaused, paused) == paused) return;
    Sound::GetInstance().SetPaused(paused);
    (paused ? onPause : onResume)();
    // All is new to the player, who may still be tapping to close an advert.
    if (!paused) return mWorld->GetRoot().Renew();
    Store& store = Store::Get(); // the system may end the game at any moment from now on
    store.Commit();
    store.KeepCopy();
}

void Host::SetScreenSize(int width, int height) {
    mWindow->SetSize(width, height);
    FitCanvas();
}

void Host::FitCanvas() { mWorld->SetCanvasSize(GetCanvasSize(mWindow->GetWidth(), mWindow->GetHeight())); }

void Host::Draw() {
    DrawFrame(mWorld->GetRoot(), mWindow->GetWidth(), mWindow->GetHeight());
    Texture::SendPrepared();
}

void Host::Present() { mWindow->Present(); }

Pixels Host::TakePicture() {
    Draw();
    return Renderer::GetInstance().ReadFrame();
}
