// The files of ideas consist of blocks: a line that names the block, its other lines, and an empty line.
#include "tools/levels/maker/Ideas.h"

#include "engine/base/File.h"

#include <fmt/format.h>

#include <algorithm>
#include <sstream>
#include <stdexcept>

using Block = std::vector<std::string>;

// Reads the idea files into designs and pieces, and answers what a piece is called in a drawing or
// as a goal. Files are first cut into blocks that have at least one line, which is why the readers
// of designs and pieces can take block[0] without a check. A file that can't be read, or a line of
// a piece with an unknown topic, throws and so ends the loading. Afterwards pieces are looked up
// by name.
std::string Idea::GetSign() const {
    std::istringstream stream(words[0]);
    std::string kind, color, cover;
    stream >> kind >> color >> cover;
    // "cube color chains" gives "chains", "cube color" gives "cube", and "bear" gives "bear", as
    // words that are missing leave their strings empty.
    return kind == "cube" && !cover.empty() ? cover : kind;
}

std::string Idea::GetTopic() const {
    if (!goal.empty()) return goal;
    return GetSign() == "bubbleContainer" ? "bubble" : GetSign();
}

static std::vector<Block> ReadBlocks(const std::filesystem::path& path) {
    const std::optional<std::string> text = ReadFile(path);
    if (!text) throw std::runtime_error(fmt::format("{} can't be read", path.string()));
    std::vector<Block> blocks(1);
    std::istringstream lines(*text);
    for (std::string line; std::getline(lines, line);) {
        // Such a line doesn't end a block, so a row of a sketch can't begin with this sign.
        if (line.starts_with('#')) continue;
        if (!line.empty()) blocks.back().push_back(line);
        else if (!blocks.back().empty()) blocks.emplace_back();
    }
    // The last block is still empty if the file ends with an empty line or holds no blocks.
    std::erase(blocks, Block());
    return blocks;
}

static std::vector<Design> ReadDesigns(const std::filesystem::path& path, bool haveUse = false) {
    std::vector<Design> designs;
    for (const Block& block : ReadBlocks(path)) {
        Design design{block[0], "", {}, {}};
        // In "x = cage", " = " stands at 1, so x is the key and the words start at 4. Where it
        // stands elsewhere or not at all, the line is a row.
        for (std::size_t i = 1; i < block.size(); ++i)
            if (block[i].find(" = ") == 1) design.words[block[i][0]] = block[i].substr(4);
            else design.rows.push_back(block[i]);
        // With haveUse, the last word of the title is the use: "wide lake hole" becomes the name
        // "wide lake" and the use "hole". The title needs a blank, as resize throws on npos.
        if (const std::size_t blank = block[0].rfind(' '); haveUse) {
            design.use = block[0].substr(blank + 1);
            design.name.resize(blank);
        }
        designs.push_back(std::move(design));
    }
    return designs;
}

static Idea ReadIdea(const Block& block) {
    Idea idea;
    // Only the first three words count, so a name can't contain blanks.
    std::istringstream(block[0]) >> idea.name >> idea.level >> idea.place;
    for (std::size_t i = 1; i < block.size(); ++i) {
        std::istringstream words(block[i]);
        std::string topic, rest;
        // The first word chooses the field. Numbers missing at the end of a line leave the
        // defaults of Idea: "count 2" sets fewest and keeps most at 1.
        words >> topic;
        if (topic == "M" || topic == "N") idea.words[topic == "N"] = block[i].substr(2);
        else if (topic == "tough") idea.tough = block[i].substr(topic.size() + 1);
        else if (topic == "count") words >> idea.fewest >> idea.most;
        else if (topic == "fifth") words >> idea.fifthLeast >> idea.fifthMost;
        else if (topic == "ready") words >> idea.ready;
        else if (topic == "makes") words >> idea.goal >> idea.leastMade >> idea.mostMade;
        else if (topic == "lies") words >> idea.lies;
        else if (topic == "needs") (block[i] == "needs colors" ? idea.needsColors : idea.needsGoal) = true;
        else if (topic == "apart") idea.isApart = true;
        else if (topic == "seldom") words >> idea.seldom;
        else if (topic == "says") words >> idea.says;
        else if (topic == "boosters") words >> idea.fewestBoosters >> idea.mostBoosters;
        else if (topic == "falls") words >> idea.falls;
        else if (topic == "with")
            while (words >> rest) idea.with.push_back(rest);
        else throw std::runtime_error(fmt::format("{}: nobody knows what \"{}\" means", idea.name, topic));
    }
    return idea;
}

// Grounds and finales alone carry a use in their titles.
Ideas::Ideas(const std::filesystem::path& folder)
    : outlines(ReadDesigns(folder / "outlines.txt")),
      pictures(ReadDesigns(folder / "pictures.txt")),
      roofs(ReadDesigns(folder / "roofs.txt")),
      floors(ReadDesigns(folder / "floors.txt")),
      motifs(ReadDesigns(folder / "motifs.txt")),
      emblems(ReadDesigns(folder / "emblems.txt")),
      grounds(ReadDesigns(folder / "grounds.txt", true)),
      finales(ReadDesigns(folder / "finales.txt", true)),
      rooms(ReadDesigns(folder / "rooms.txt")),
      traits(ReadDesigns(folder / "traits.txt")),
      carpets(ReadDesigns(folder / "carpets.txt")) {
    for (const Block& block : ReadBlocks(folder / "pieces.txt")) pieces.push_back(ReadIdea(block));
}

// The result points into pieces, so it holds only while that vector stays unchanged.
const Idea& Ideas::GetPiece(const std::string& name) const {
    const auto piece = std::ranges::find(pieces, name, &Idea::name);
    if (piece == pieces.end()) throw std::runtime_error(fmt::format("there is no piece called {}", name));
    return *piece;
}
