// Remembers whether developers see the frame rate.
#pragma once

class FPSManager {
public:
    static FPSManager& GetInstance();

    void Load();
    bool IsShowFps() const { return mShowFps; }
    void ToggleShowFps();

private:
    bool mShowFps = false;
};
