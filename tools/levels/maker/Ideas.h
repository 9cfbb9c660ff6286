// What the maker knows of levels: shapes of boards, ways for pieces to stand together, and the pieces themselves. All
// of it is read from tools/levels/ideas, whose files say what they hold.
#pragma once

#include <filesystem>
#include <map>
#include <string>
#include <vector>

using Sketch = std::vector<std::string>; // the top row first, a sign a cell

struct Design {
    std::string name;
    std::string use; // what a ground is for
    Sketch rows;
    std::map<char, std::string> words; // of signs that only this one has
};

struct Idea { // a piece that a level can be about
    std::string name;
    int level = 0; // that brings it
    std::string place;
    std::string words[2]; // of M and N
    std::string tough;    // M where others help against it
    int fewest = 1, most = 1;
    int fifthLeast = 0, fifthMost = 20;
    std::string ready;               // the booster that it needs
    std::string goal;                // of a machine
    int leastMade = 0, mostMade = 0; // a machine
    std::string lies;
    std::vector<std::string> with;
    bool needsColors = false, needsGoal = false, isApart = false;
    int seldom = 1;
    int fewestBoosters = 1, mostBoosters = 6;
    int falls = 0;    // a weight in the drop table
    std::string says; // a text for two that meet

    bool IsCubes() const { return words[0].starts_with("cube color"); } // they lie everywhere
    bool IsSmall() const { return place == "motif"; }                   // it may lie anywhere
    bool HasOwnBoard() const { return place == "large" || place == "above" || place == "rooms" || place == "below"; }
    bool StandsOnGround() const { return !IsSmall() && !HasOwnBoard(); }
    bool WantsDown() const { // and out, at the end of a column
        const std::string kind = GetSign();
        return kind == "bear" || kind == "helicopter" || kind == "bird";
    }
    bool Holds() const { return GetSign() == "cage" || GetSign() == "chains"; } // the cube below it, so it doesn't fall
    bool FitsPictures() const { return IsSmall() && lies.empty() && !IsCubes() && !needsGoal; }
    bool IsAlone() const { return with == std::vector<std::string>{"alone"}; }
    std::string GetSign() const;  // what tells it from others in a drawing: its kind, or what covers a cube
    std::string GetTopic() const; // what it is collected for
};

struct Ideas {
    std::vector<Design> outlines, pictures, roofs, floors, motifs, emblems, grounds, finales, rooms, traits, carpets;
    std::vector<Idea> pieces;

    explicit Ideas(const std::filesystem::path& folder); // throws what is wrong with a file
    const Idea& GetPiece(const std::string& name) const;
};
