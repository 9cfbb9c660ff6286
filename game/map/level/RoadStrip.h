// A picture laid along a way, piece after piece: the map's road, its verges, a river and the bridge over it.
#pragma once

#include "engine/picture/Drawable.h"

#include <string>
#include <vector>

struct Picture;

class RoadStrip : public Drawable {
public:
    static constexpr std::size_t NextPieces = 2;

    std::string picture;     // nothing is shown without one
    std::string nextPicture; // takes over for the last NextPieces
    int pieces = 1;          // how many of them share a picture
    float lip = 0;           // how far its dark side is seen below it
    bool upright = false;    // at its ends, where another strip goes on

    void SetWay(std::vector<Vec2> way) { mWay = std::move(way); }

    void Draw(Painter& painter) const override;

private:
    void Read(Element& element) override;
    void DrawPiece(Painter& painter, const Picture& piece, std::size_t index, Vec2 offset, Color tint) const;

    std::vector<Vec2> mWay; // a point for each end of a piece
};

// A smooth way through points that lie ever higher. It begins and ends upright, and its points are about `step` apart.
std::vector<Vec2> MakeWay(const std::vector<Vec2>& points, float step);
