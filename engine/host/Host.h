// Runs the program around the world: its window, real time, and the folder for the player's files.
//
//     int main(int argc, char** argv) {
//         return Host::GetInstance().Run("Tile Blast", argc, argv, [](World& world) { … });
//     }
#pragma once

#include "engine/base/CallbackList.h"
#include "engine/render/Renderer.h"

#include <filesystem>
#include <functional>
#include <memory>
#include <string>

union SDL_Event;
struct Options;
class Window;
class World;

class Host {
public:
    static Host& GetInstance();

    // Runs until the game is over, and gives the program's exit status. `begin` puts the first things into the world.
    // When the Store has a fault, it should tell the player and end.
    int Run(const std::string& title, int argc, char** argv, const std::function<void(World&)>& begin);
    void Quit() { mIsRunning = false; }
    bool IsRunning() const { return mIsRunning; }

    // Where the player's data lies, unless an option names another folder.
    static std::filesystem::path GetSystemFolder(const std::string& title);

    // Where files lie that the game itself writes, such as pictures.
    const std::filesystem::path& GetDataFolder() const { return mDataFolder; }
    void SetDataFolder(std::filesystem::path folder) { mDataFolder = std::move(folder); }

    CallbackList<> onPause, onResume; // between them nobody sees the game, and it stands still

    // In pixels. The canvas has at least 720 x 1280 units, and more on the longer side of the screen.
    void SetScreenSize(int width, int height);
    void Draw(); // what is shown now, without presenting it
    void Present();
    Pixels TakePicture(); // of the same

    // Plays what a script says instead of waiting for a player. Only developer builds can.
    static inline int (*drive)(World& world, const std::string& file) = nullptr;

private:
    Host();
    ~Host();

    int RunWorld(const Options& options, const std::function<void(World&)>& begin);
    void Play();
    int WaitForTicks();
    void Handle(const SDL_Event& event);
    void SetPaused(bool paused);
    void FitCanvas();

    std::filesystem::path mDataFolder = std::filesystem::temp_directory_path();
    std::unique_ptr<Window> mWindow;
    World* mWorld = nullptr; // while it runs
    bool mIsRunning = false, mIsPaused = false;
    std::uint64_t mLastCount = 0; // of the system's fine clock
    double mOwed = 1;             // time that has passed, in ticks; the first is due at once
};
