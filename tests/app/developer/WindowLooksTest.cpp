// Draws each window small and compares its colours with those in WindowLooks.txt: no other test notices when all blue
// buttons turn red.
#include "engine/base/File.h"
#include "engine/base/Log.h"
#include "engine/developer/Driver.h"
#include "engine/picture/Frame.h"
#include "engine/picture/Group.h"
#include "engine/picture/Image.h"
#include "engine/scene/Template.h"
#include "game/app/boot/LoadScene.h"
#include "game/app/developer/Stage.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/EventWindow.h"
#include "game/app/windows/PanelHelper.h"
#include "game/board/GamePlay.h"
#include "game/board/level/LevelText.h"
#include "game/events/collect/tournament/TournamentRanking.h"
#include "tests/FreshStart.h"
#include "tests/app/AppTest.h"
#include "tests/engine/OffscreenWindow.h"

#include <nlohmann/json.hpp>

#include <cmath>
#include <cstdlib>
#include <set>
#include <sstream>

namespace {

// The middle colour of each field of a window, row by row from above. Red, green and blue have a digit each.
struct WindowColors {
    static constexpr int Columns = 9, Rows = 16, Side = 80; // in canvas units
    static constexpr int Width = 180, Height = 320;         // of the picture, in pixels
    static constexpr std::string_view Digits = "0123456789abcdef";
    // How far a colour may be from its digit. Rounding takes a half; systems differ by less than the rest.
    static constexpr float Tolerance = 0.8f;

    std::string text = std::string(3 * Columns * Rows, '0');

    void Update(const Pixels& picture); // leaves digits that still fit
    std::string Describe(const WindowColors& before) const;

    friend bool operator==(const WindowColors&, const WindowColors&) = default;
};

void WindowColors::Update(const Pixels& picture) {
    std::vector<float> colors(text.size());
    for (int y = 0; y < Height; ++y)
        for (int x = 0; x < Width; ++x)
            for (int i = 0; i < 3; ++i)
                colors[std::size_t(3 * (y * Rows / Height * Columns + x * Columns / Width) + i)] +=
                    picture.rgba[std::size_t(4 * (y * Width + x) + i)];
    for (std::size_t i = 0; i < text.size(); ++i) {
        const float color = colors[i] * Columns * Rows / (Width * Height) / 17;
        if (std::abs(color - float(Digits.find(text[i]))) > Tolerance)
            text[i] = Digits[std::size_t(std::lround(color))];
    }
}

// Where it has changed most, in the units that scripts tap at.
std::string WindowColors::Describe(const WindowColors& before) const {
    int most = 0, where = 0, count = 0;
    for (int field = 0; field < Columns * Rows; ++field) {
        int change = 0;
        for (std::size_t i = std::size_t(3 * field); i < std::size_t(3 * field + 3); ++i)
            change += std::abs(int(Digits.find(text[i])) - int(Digits.find(before.text[i])));
        if (change > most) most = change, where = field;
        count += change > 0;
    }
    const int column = where % Columns, row = where / Columns;
    static constexpr const char* places[] = {"top left", "top",         "top right", "left",        "middle",
                                             "right",    "bottom left", "bottom",    "bottom right"};
    return fmt::format("{} of {} fields, most at the {} around {} {}, where #{} has become #{}", count, Columns * Rows,
                       places[row * 3 / Rows * 3 + column * 3 / Columns], column * Side + Side / 2,
                       (Rows - row) * Side - Side / 2, before.text.substr(std::size_t(3 * where), 3),
                       text.substr(std::size_t(3 * where), 3));
}

// A player who has seen most of the game, on the map and in a level at once: a window may need either.
struct StagedGame : AppTest {
    StagedGame();
    ~StagedGame() override { GamePlay::mLevelInfo = nullptr; }
    void TestBody() override {}

    using AppTest::Run;
    using AppTest::world;
    const Handler<bool(WindowPlace)> everywhere{isAt, [](WindowPlace) { return true; }};
};

StagedGame::StagedGame() : AppTest({{"gameServer", "server.json"}}) {
    world.SetCanvasSize(SmallestCanvas);
    Object& windows = world.GetRoot().AddChild("windows");
    windows.SetAnchors({0, 0}, {1, 1});
    windows.SetEdges({});
    windows.Add<PanelHelper>();
    for (const char* line : {"win 19", "coins 1250"}) EXPECT_EQ(DriverCommand::Do(world, line), "");
    onStart();
    TournamentRanking::AllowRequests(); // as on each way to the map

    Object& board = world.GetRoot().AddChild("board");
    board.Add<Group>().alpha = 0;
    board.scale = {100, 100};
    GamePlay::mLevelInfo = ProgressManager::GetInstance().GetLevel(20);
    board.Add<GamePlay>().LoadLevel(
        DrawLevel("at 0 0\nmoves 20\nscores 100 200 300\ngoal box 5\ndrop cube red 1\nboard\n"
                  "r r b b r r\nr r b b r r\nr r b b r r\nr r b b r r\n"));
}

void StageEach(const std::function<void(StagedGame& game, const std::string& name, Object& window)>& look) {
    Template::LoadAll("game");
    for (const auto& [name, made] : Template::GetAll()) {
        if (name.find("Window") == name.npos) continue;
        ForgetLastGame(); // else one window changes what others show
        StagedGame game;
        Stage(game.world, name, [&](Object& window) { look(game, name, window); });
    }
}

// All windows that show anything. In the file each has a line, and each row of its fields is a word.
struct WindowLooks : std::map<std::string, WindowColors> {
    static constexpr const char* File = "tests/app/developer/WindowLooks.txt";

    void Read();
    void Write() const;
    void Look(const WindowLooks& before);
    std::string Describe(const WindowLooks& before) const;
};

void WindowLooks::Read() {
    std::istringstream file(ReadFile(File).value_or(""));
    for (std::string line; std::getline(file, line);) {
        std::istringstream words(line);
        std::string name, colors;
        words >> name;
        for (std::string row; words >> row;) colors += row;
        if (colors.size() == WindowColors().text.size()) (*this)[name] = {colors}; // else a merge has left it
    }
}

void WindowLooks::Write() const {
    std::string file;
    for (const auto& [name, colors] : *this) {
        file += name;
        for (std::size_t row = 0; row < colors.text.size(); row += 3 * WindowColors::Columns)
            file += ' ' + colors.text.substr(row, 3 * WindowColors::Columns);
        file += "\n\n"; // so that two branches can change neighbours
    }
    EXPECT_TRUE(WriteFile(File, file));
}

void WindowLooks::Look(const WindowLooks& before) {
    const OffscreenWindow screen;
    StageEach([&](StagedGame& game, const std::string& name, Object&) {
        const auto known = before.find(name);
        WindowColors colors = known == before.end() ? WindowColors() : known->second;
        DrawFrame(game.world.GetRoot(), WindowColors::Width, WindowColors::Height);
        colors.Update(Renderer::GetInstance().ReadFrame());
        if (colors != WindowColors()) (*this)[name] = colors;
    });
}

std::string WindowLooks::Describe(const WindowLooks& before) const {
    std::string changes;
    for (const auto& [name, colors] : *this) {
        const auto known = before.find(name);
        if (known == before.end()) changes += name + " is new\n";
        else if (known->second != colors) changes += name + ": " + colors.Describe(known->second) + '\n';
    }
    for (const auto& [name, colors] : before)
        if (!contains(name)) changes += name + " shows nothing any more\n";
    return changes;
}

} // namespace

TEST(Windows, LookAsWrittenDown) {
    ASSERT_TRUE(OffscreenWindow::IsOpen());
    WindowLooks before, now;
    before.Read();
    SetLeastLogLevel(LogLevel::Error);
    now.Look(before);
    SetLeastLogLevel(LogLevel::Warning);
    const std::string changes = now.Describe(before);
    if (std::getenv("WRITE_LOOKS")) {
        fmt::print("{}", changes);
        now.Write();
    } else if (!changes.empty()) {
        FAIL() << changes << "If they are meant to, write it down by ./test --looks, and commit that, too. "
               << "To see them: tools/windows.sh page.png WINDOW";
    }
}

// Each button does something, and the cross closes. Whoever waits for the window goes on, unless it leads elsewhere.
TEST(Windows, AnswerTheirButtons) {
    static const std::set<std::string> leadElsewhere{"DeveloperDebuggingWindow", "EditorAssistWindow",
                                                     "GoldLevelVictoryWindow", "MovesUseOutWindow", "PrivacyWindow"};
    StageEach([](StagedGame& game, const std::string& name, Object& window) {
        int closed = 0;
        EventWindow::Open(name, {&window, [] {}}, {&window, [&] { ++closed; }});
        Object* cross = nullptr;
        for (const Image* const image : window.GetAll<Image>()) {
            Object& button = image->GetObject();
            const bool isButton = image->picture.starts_with("button_") || image->picture.starts_with("round_");
            if (!isButton || !button.catchesTaps || !button.IsShown()) continue;
            EXPECT_TRUE(PointerListener::Get(&button, false).onClick) << image->picture << " in " << name;
            if (image->picture == "button_close") cross = &button;
        }
        if (!cross) return;
        cross->Get<PointerListener>()->onClick(cross);
        game.Run(2);
        EXPECT_FALSE(window.IsShown()) << name;
        EXPECT_EQ(closed, !leadElsewhere.contains(name)) << name;
    });
}
