// Small pictures that fly, turn and fade: splinters, sparks, smoke, fire.
//
//     <Particles pictures="cube_bit_red cube_chip_red" count="10" life="0.4 0.7" speed="200 500" gravity="1200"
//                startSize="0.5 1" spin="-400 400"/>
//
// Where two numbers are given, each particle draws its own between them. The effect begins anew whenever its object
// appears, and when the object moves on, particles that are on their way don't follow.
#pragma once

#include "engine/picture/Drawable.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

struct Picture;

class Particles : public Drawable {
public:
    void Stop() { mIsStopped = true; } // those on their way fly on; the message "StopParticles" does the same

    void Draw(Painter& painter) const override;

private:
    // What a template says.
    struct Recipe {
        std::vector<std::string> pictures; // each takes one of them
        int count = 0;                     // at once
        float rate = 0, seconds = 0;       // then so many a second, for so long; 0 is without end
        float delay = 0;
        Vec2 life{0.5f, 0.5f};
        Vec2 speed, direction{0, 360}; // degrees; to the right is 0
        float gravity = 0, drag = 0;   // drag is the part of its speed that is lost in a second
        Vec2 area;                     // around the object, in which they begin
        float radius = 0;              // how far from their place they begin, in their direction
        Vec2 size{1, 1};
        float grow = 1;    // its size in the end, as a part of that at the start
        float fade = 0.5f; // the part of its life after which it fades
        Vec2 turn, spin;
        bool pointsAhead = false;
        bool light = false; // brightens what lies below
    };
    struct Particle {
        Vec2 position, velocity;
        float age, life, size, angle, spin;
        std::uint8_t picture;
    };

    void Read(Element& element) override;
    void OnShown() override;
    void OnAnimate() override;
    void OnMessage(std::string_view message) override;

    void SendOut(float seconds); // as many as are due after so much time
    void Add();
    void StayBehind();

    Recipe mRecipe;
    std::vector<std::shared_ptr<const Picture>> mPictures;
    std::vector<Particle> mParticles;
    float mAge = 0, mDue = 0;
    bool mIsStopped = false;
    Vec2 mPlace; // of the object on the canvas, a tick ago
};
