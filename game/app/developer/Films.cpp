// Script commands that show how things move: many moments in one picture, from left to right and from above, each a
// tick after the one before.
//
//     film FILE.png TICKS     what happens now
//     ways WINDOW FOLDER      how a window opens, and then each of its buttons that leads away from it, with what follows
//
// `ways` also tells where the screen behind a window brightens between two that are dark, or from one tick to the next.
#include "engine/host/Host.h"
#include "engine/render/Png.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "engine/text/Text.h"
#include "game/app/developer/GameCommand.h"
#include "game/app/developer/Stage.h"
#include "game/app/loading/CoverWindow.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"

#include <algorithm>
#include <cstdlib>

namespace {

constexpr int picturesInRow = 20;

class Film {
public:
    explicit Film(World& world) : mWorld(world) {}

    void Take();
    bool Save(const std::string& file) const;
    std::string FindFlash() const; // or nothing

private:
    float GetBrightness(const Pixels& picture) const;

    World& mWorld;
    std::vector<Pixels> mPictures;
    std::vector<float> mBrightness;
    bool mWasCovered = false;
};

void Film::Take() {
    mWorld.Tick();
    mPictures.push_back(Host::GetInstance().TakePicture());
    mWasCovered |= CoverWindow::HidesAll(); // how bright a curtain is doesn't matter
    if (!mWasCovered) mBrightness.push_back(GetBrightness(mPictures.back()));
}

// How bright the picture is near its corners, which few windows reach: from 0 to 1.
float Film::GetBrightness(const Pixels& picture) const {
    const int margin = std::max(1, picture.width / 40);
    int sum = 0, count = 0;
    for (int y = 0; y < picture.height; ++y) {
        if (y == picture.height / 8) y = picture.height * 7 / 8;
        for (int x = 0; x < picture.width; ++x) {
            if (x == margin) x = picture.width - margin;
            const std::uint8_t* const color = &picture.rgba[std::size_t(4 * (y * picture.width + x))];
            sum += color[0] + color[1] + color[2];
            count += 3 * 255;
        }
    }
    return float(sum) / float(count);
}

bool Film::Save(const std::string& file) const {
    const int count = int(mPictures.size()), width = mPictures[0].width, height = mPictures[0].height;
    Pixels all{width * std::min(count, picturesInRow), height * ((count - 1) / picturesInRow + 1), {}};
    all.rgba.resize(std::size_t(4 * all.width * all.height));
    for (int i = 0; i < count; ++i)
        for (int y = 0; y < height; ++y) {
            const auto from = mPictures[std::size_t(i)].rgba.begin() + 4 * y * width;
            const int row = i / picturesInRow * height + y, column = i % picturesInRow * width;
            std::copy(from, from + 4 * width, all.rgba.begin() + 4 * (row * all.width + column));
        }
    return SavePng(file, all);
}

std::string Film::FindFlash() const {
    constexpr float visible = 0.08f, sudden = 0.2f;
    if (mBrightness.empty()) return "";
    float darkest = mBrightness[0], brightest = 0;
    for (std::size_t i = 1; i < mBrightness.size(); ++i) {
        const float now = mBrightness[i];
        if (std::abs(now - mBrightness[i - 1]) > sudden) return fmt::format("changes at once in tick {}", i + 1);
        if (now < brightest - visible && brightest > darkest + visible)
            return fmt::format("brightens before it darkens in tick {}", i + 1);
        if (now < darkest) darkest = brightest = now;
        brightest = std::max(brightest, now);
    }
    return "";
}

std::string TakeFilm(World& world, const DriverCommand::Words& words) {
    Film film(world);
    for (int ticks = std::max(1, std::atoi(words[1].c_str())); ticks > 0; --ticks) film.Take();
    return film.Save(words[0]) ? "" : words[0] + " can't be written";
}

class WindowFilms {
public:
    WindowFilms(World& world, std::string window, std::string folder)
        : mWorld(world), mWindow(std::move(window)), mFolder(std::move(folder)) {}

    void Make();

private:
    static constexpr int ticksToOpen = 20, ticksToStand = 150, ticksToLeave = 80, ticksAfter = 40;

    void Wait(int ticks) const {
        while (ticks-- > 0) mWorld.Tick();
    }
    bool Open() const { return DriverCommand::Do(mWorld, "open " + mWindow).empty(); }
    void Reload(const std::string& scene) const;
    std::vector<std::string> GetPlace() const;
    std::vector<Object*> WaitForButtons() const;
    void FilmButton(std::size_t index) const;
    void Keep(const Film& film, const std::string& name) const;

    World& mWorld;
    const std::string mWindow, mFolder;
};

void WindowFilms::Keep(const Film& film, const std::string& name) const {
    film.Save(fmt::format("{}/{}-{}.png", mFolder, mWindow, name));
    if (const std::string flash = film.FindFlash(); !flash.empty())
        fmt::print(stderr, "{}, {}: {}\n", mWindow, name, flash);
}

// Whatever a button has done, the next one begins with a fresh scene.
void WindowFilms::Reload(const std::string& scene) const {
    Wait(120);
    for (const std::string line : {"lives 5", "coins 1250"}) DriverCommand::Do(mWorld, line);
    RemovePanels(mWorld);
    DriverCommand::Do(mWorld, "open " + scene);
    Wait(480);
    for (int i = 0; i < 2; ++i) { // where one was hidden, another may have come
        HidePopupsBut(nullptr);
        Wait(40);
    }
}

std::vector<std::string> WindowFilms::GetPlace() const {
    std::vector<std::string> place;
    for (const Object* const parent : {&mWorld.GetRoot(), &PanelHelper::GetInstance()->GetObject()})
        for (const auto& child : parent->GetChildren())
            if (child->IsActive()) place.push_back(child->name);
    return place;
}

std::vector<Object*> WindowFilms::WaitForButtons() const {
    Wait(ticksToStand);
    std::vector<Object*> buttons;
    Object* const window = PanelHelper::GetInstance()->GetWindow(mWindow);
    if (!window) return buttons;
    HidePopupsBut(window);
    RemovePanels(mWorld);
    window->ForEach([&](Object& object) {
        const Vec2 middle = object.ToCanvas(object.GetRect().Center());
        if (object.IsShown() && object.Get<PointerListener>() && mWorld.GetRoot().HitTest(middle) == &object)
            buttons.push_back(&object);
    });
    return buttons;
}

void WindowFilms::FilmButton(std::size_t index) const {
    Open();
    const std::vector<Object*> buttons = WaitForButtons();
    if (index >= buttons.size()) return;
    const Text* const label = buttons[index]->GetAll<Text>().empty() ? nullptr : buttons[index]->GetAll<Text>()[0];
    std::string name = fmt::format("{} {}", index + 1, label ? label->text : buttons[index]->name);
    std::ranges::replace(name, '/', ' ');
    const Vec2 point = buttons[index]->ToCanvas(buttons[index]->GetRect().Center());
    const auto before = GetPlace();
    Film film(mWorld);
    mWorld.GetInput().Press(point);
    film.Take();
    mWorld.GetInput().Release(point);
    int changed = -1;
    for (int tick = 0; tick < (changed < 0 ? ticksToLeave : changed + ticksAfter); ++tick) {
        film.Take();
        if (PanelHelper::GetInstance() && GetPlace() != before && changed < 0) changed = tick;
    }
    if (changed >= 0 && !RemovePanels(mWorld)) Keep(film, name); // a phone has other panels for adverts and logins
}

void WindowFilms::Make() {
    const std::string scene = mWorld.GetRoot().GetChildren()[0]->name;
    Reload(scene);
    Film opening(mWorld);
    if (!Open()) return fmt::print(stderr, "{} can't be shown\n", mWindow);
    for (int tick = 0; tick < ticksToOpen; ++tick) opening.Take();
    Keep(opening, "0 opens");
    const std::size_t count = WaitForButtons().size();
    for (std::size_t i = 0; i < count; ++i) {
        Reload(scene);
        FilmButton(i);
    }
    Reload(scene);
}

std::string FilmWays(World& world, const DriverCommand::Words& words) {
    WindowFilms(world, words[0], words[1]).Make();
    return "";
}

const DriverCommand film("film", "FILE.png TICKS", "puts so many ticks on a picture", &TakeFilm); // of the start, too
const GameCommand ways("ways", "WINDOW FOLDER", "films where a window's buttons lead", &FilmWays);

} // namespace
