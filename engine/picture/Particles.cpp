#include "engine/picture/Particles.h"

#include "engine/base/Random.h"
#include "engine/picture/Painter.h"
#include "engine/picture/Pictures.h"
#include "engine/scene/Object.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <sstream>

COMPONENT(Particles);

static float Pick(Vec2 range) { return LookRandom().Range(range.x, range.y); }

static Vec2 GetWay(float degrees) {
    const float angle = degrees * std::numbers::pi_v<float> / 180;
    return {std::cos(angle), std::sin(angle)};
}

void Particles::Read(Element& element) {
    Drawable::Read(element);
    std::istringstream words(element.Text("pictures"));
    for (std::string word; words >> word;) mRecipe.pictures.push_back(word);

    Recipe& r = mRecipe;
    r.count = element.Int("count", r.count);
    r.rate = element.Number("rate", r.rate);
    r.seconds = element.Number("seconds", r.seconds);
    r.delay = element.Number("delay", r.delay);
    r.life = element.Pair("life", r.life);
    r.speed = element.Pair("speed", r.speed);
    r.direction = element.Pair("direction", r.direction);
    r.gravity = element.Number("gravity", r.gravity);
    r.drag = element.Number("drag", r.drag);
    r.area = element.Pair("area", r.area);
    r.radius = element.Number("radius", r.radius);
    r.size = element.Pair("startSize", r.size);
    r.grow = element.Number("grow", r.grow);
    r.fade = element.Number("fade", r.fade);
    r.turn = element.Pair("turn", r.turn);
    r.spin = element.Pair("spin", r.spin);
    r.pointsAhead = element.Flag("pointsAhead", r.pointsAhead);
    r.light = element.Flag("light", r.light);
}

void Particles::OnShown() {
    mPictures.clear();
    for (const std::string& name : mRecipe.pictures)
        if (auto picture = Pictures::GetInstance().Find(name)) mPictures.push_back(std::move(picture));
    mParticles.clear();
    mAge = mDue = 0;
    mIsStopped = false;
    SendOut(0);
}

void Particles::OnMessage(std::string_view message) {
    if (message == "StopParticles") Stop();
}

void Particles::OnAnimate() {
    StayBehind();
    std::erase_if(mParticles, [](Particle& particle) { return (particle.age += TickSeconds) >= particle.life; });
    for (Particle& particle : mParticles) {
        particle.velocity = particle.velocity * (1 - mRecipe.drag * TickSeconds);
        particle.velocity.y -= mRecipe.gravity * TickSeconds;
        particle.position += particle.velocity * TickSeconds;
        particle.angle += particle.spin * TickSeconds;
    }
    SendOut(TickSeconds);
}

void Particles::StayBehind() {
    if (mParticles.empty()) return;
    const Vec2 place = GetObject().ToCanvas();
    if (place == mPlace) return;
    const Vec2 back = GetObject().FromCanvas(mPlace);
    for (Particle& particle : mParticles) particle.position += back;
    mPlace = place;
}

void Particles::SendOut(float seconds) {
    const bool wasDue = mAge >= mRecipe.delay && seconds > 0;
    mAge += seconds;
    const float since = mAge - mRecipe.delay;
    if (mIsStopped || mPictures.empty() || since < 0) return;
    if (!wasDue) mDue = float(mRecipe.count);
    if (mRecipe.seconds == 0 || since < mRecipe.seconds) mDue += mRecipe.rate * seconds;
    for (; mDue >= 1; --mDue) Add();
}

void Particles::Add() {
    if (mParticles.empty()) mPlace = GetObject().ToCanvas();
    const Recipe& r = mRecipe;
    const float direction = Pick(r.direction);
    const Vec2 way = GetWay(direction);
    Particle& added = mParticles.emplace_back();
    added.position = way * r.radius + r.area * Vec2{Pick({-0.5f, 0.5f}), Pick({-0.5f, 0.5f})};
    added.velocity = way * Pick(r.speed);
    added.age = 0;
    added.life = Pick(r.life);
    added.size = Pick(r.size);
    added.angle = r.pointsAhead ? direction : Pick(r.turn);
    added.spin = Pick(r.spin);
    added.picture = std::uint8_t(LookRandom().Range(0, int(mPictures.size())));
}

void Particles::Draw(Painter& painter) const {
    for (const Particle& particle : mParticles) {
        const Picture& picture = *mPictures[particle.picture];
        const float t = particle.age / particle.life, size = particle.size * Lerp(1, mRecipe.grow, t);
        const Vec2 right = GetWay(particle.angle) * size, up{-right.y, right.x}, middle = picture.size * 0.5f;
        const auto place = [&](float x, float y) {
            return particle.position + right * (x - middle.x) + up * (y - middle.y);
        };
        const float alpha = std::min(1.f, (1 - t) / std::max(1 - mRecipe.fade, 0.001f));
        const Rect &inner = picture.inner, &part = picture.part;
        painter.SetColor({1, 1, 1, alpha}, mRecipe.light);
        painter.Add(picture.texture->Get(),
                    Painter::Corners{place(inner.min.x, inner.min.y), place(inner.max.x, inner.min.y),
                                     place(inner.max.x, inner.max.y), place(inner.min.x, inner.max.y)},
                    Painter::Corners{Vec2{part.min.x, part.max.y}, part.max, Vec2{part.max.x, part.min.y}, part.min});
    }
}
