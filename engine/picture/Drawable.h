// What can be seen of an object: a picture, a text, particles. Derive from it and paint.
//
//     void Spot::Draw(Painter& painter) const {
//         painter.Add(mTexture, GetObject().GetRect(), {{0, 0}, {1, 1}});
//     }
//
// Within the nearest Camera or Canvas above, the lowest sorting order is drawn first, then what lies deepest, then what
// comes first in the tree.
#pragma once

#include "engine/base/Geometry.h"
#include "engine/scene/Component.h"

class Painter;

class Drawable : public Component {
public:
    Color color; // tints, and its alpha fades
    int sortingOrder = 0;
    bool masked = false;       // seen only inside the nearest Mask, if there is one
    float grey = 0, flash = 0; // how far it goes to grey, or flashes white

    // Called for every frame in which it is shown. The painter has already taken the members above into account.
    virtual void Draw(Painter& painter) const = 0;

protected:
    void Read(Element& element) override;  // the members above, by their names
    void SetColors(const Drawable& other); // takes over all members above
    void AddLook(Look& look) const override;
};
