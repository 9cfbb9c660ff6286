// Readers of what comes with the game: pictures, sounds, tables, names, templates and texts.
#include "engine/base/Assets.h"
#include "engine/base/DateTime.h"
#include "engine/device/Mixer.h"
#include "engine/device/Sound.h"
#include "engine/picture/Pictures.h"
#include "engine/render/PackedPixels.h"
#include "engine/render/Png.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "engine/text/Text.h"
#include "game/app/levels/LevelTables.h"
#include "game/app/texts/LanguageManager.h"
#include "game/platform/RandomNameManager.h"
#include "tests/damage/Reader.h"

static void CheckPixels(const std::optional<Pixels>& pixels) {
    if (pixels) Demand(pixels->rgba.size() == 4u * pixels->width * pixels->height, "a picture has all its pixels");
}

static const Reader picture(
    "picture", [] { return ReadExamples("../tests/damage/pictures", "", 20); },
    [](std::string_view bytes) {
        const auto pixels = DecodePicture(bytes);
        CheckPixels(pixels);
        if (pixels) Demand(pixels->rgba.size() <= 16 << 20, "no portrait takes all memory");
    });

static const Reader packed(
    "packed",
    [] {
        const Pixels tall{1, 500, std::vector<std::uint8_t>(2000, 255)}; // in two parts
        return std::vector<std::string>{PackPixels({2, 1, {1, 2, 3, 4, 5, 6, 7, 8}}), PackBackground(tall)};
    },
    [](std::string_view bytes) { CheckPixels(UnpackPixels(bytes)); });

static const Reader pictures(
    "pictures",
    [] {
        return std::vector<std::string>{
            "coin ui 50 50 10 10 10 10 0 0 50 50 0 0 0.5 0.5\nheart ui 9 9 0 0 0 0 0 0 9 9 0 0 1 1\n"};
    },
    [](std::string_view bytes) {
        WriteAsset("art/pictures.txt", bytes);
        Pictures::GetInstance().Reload();
        Pictures::GetInstance().Find("coin");
    });

static const Reader sound(
    "sound", [] { return ReadExamples("sounds", "", 3); },
    [](std::string_view bytes) {
        const auto path = WriteAsset("sounds/damaged.ogg", bytes);
        Mixer mixer;
        SndfileHandle file(path.string());
        if (!file || file.frames() <= 0) return;
        mixer.Play(std::make_shared<SoundClip>(SoundClip::Decode(file)));
        mixer.PlayMusic(SndfileHandle(path.string()), true);
        std::vector<float> stereo(2048);
        for (int i = 0; i < 20; ++i) mixer.Mix(stereo);
    });

static const Reader texts(
    "texts",
    [] {
        const std::string table = ReadExamples("texts", "LanguageInfo", 1).at(0);
        return std::vector<std::string>{table.substr(0, table.find('\n', 2000) + 1)};
    },
    [](std::string_view bytes) {
        WriteAsset("texts/LanguageInfo_2010.txt", bytes);
        LanguageManager::GetInstance().LoadTable();
        LanguageManager::GetInstance().GetText("Loading");
    });

static const Reader tables(
    "tables", [] { return std::vector<std::string>{"\uFEFF1,3\r\n1,5\r\n7,2\r\n"}; },
    [](std::string_view bytes) {
        WriteAsset("LevelData/difficulty_revise_txt.txt", bytes);
        WriteAsset("LevelData/level_hard_txt.txt", bytes);
        std::vector<LevelInfo> levels(100);
        LevelTables::ReadVariants(levels);
        LevelTables::ReadHardness(levels);
    });

static const Reader names(
    "names", [] { return std::vector<std::string>{std::string("\3\0\0\0\3\0Ann\0\0\4\0Zo\u00eb", 18)}; },
    [](std::string_view bytes) {
        WriteAsset("platform/random_name_bin.bytes", bytes);
        RandomNameManager::GetInstance().Init();
        RandomNameManager::GetInstance().GetNickname("77");
    });

// Players choose their names. The first byte says how the text is laid out.
static const Reader text(
    "text",
    [] {
        return std::vector<std::string>{"\1<color=#ffe14d>7</color> left",
                                        "\2Zoë 龍 ко 한글 ไทย 👩‍👩‍👧 e\u0301",
                                        "\5a\nb  c-d\r\n", "\1Ann 🇩🇪"};
    },
    [](std::string_view bytes) {
        if (bytes.empty()) return;
        World world;
        Object& object = world.GetRoot().AddChild("text");
        object.SetSize({300, 60});
        Text& shown = object.Add<Text>();
        shown.wraps = bytes[0] & 1;
        shown.shrinks = bytes[0] & 2;
        shown.align = Align(unsigned(bytes[0]) / 4 % 3);
        shown.text = std::string(bytes.substr(1));
        shown.GetPreferredSize();
        for (std::size_t letter = 0; letter < 5; ++letter) shown.GetPlace(letter);
        shown.GetPlace(bytes.size());
    });

static const Reader date(
    "date",
    [] {
        return std::vector<std::string>{"2026-01-02 10:00:00", "1/1/1", "9999.12.31T23:59:59.123", " 2026-1-2 3:04 ",
                                        std::string(50000, ' ')};
    },
    [](std::string_view bytes) {
        const auto date = DateTime::Parse(bytes);
        if (date) Demand(DateTime::Parse(date->ToString()) == date, "a date is read as it was written");
    });

static const Reader xml(
    "template", [] { return ReadExamples("../game/app/dialogs", "A", 10); },
    [](std::string_view bytes) {
        static const bool once = [] { return Template::LoadAll(Assets::GetTemplateFolder()), true; }();
        (void)once;
        Template::LoadAll(WriteAsset("templates/Damaged.xml", bytes).parent_path());
        World world;
        world.SetCanvasSize({720, 1280});
        const Template* const made = Template::Get("Damaged");
        if (Object* const object = made ? made->Make(world.GetRoot()) : nullptr) object->SetActive(true);
        for (int tick = 0; tick < 3; ++tick) world.Tick();
        if (!world.GetRoot().GetChildren().empty()) world.GetRoot().GetChildren()[0]->CopyLooks(world.GetRoot());
    });
