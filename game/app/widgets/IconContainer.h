// Keeps pictures that the game gets while it runs: jigsaws under the names of their files, and the portraits of players
// under their addresses. An Image shows one by that name. They stay until the game ends.
#pragma once

#include "engine/render/Renderer.h"

#include <map>
#include <memory>
#include <string>

struct Picture;

class IconContainer {
public:
    static IconContainer& GetInstance();

    // In place of the one that had the name, whose memory goes when nobody shows it any more.
    void SetSprite(const std::string& name, Pixels pixels);
    bool LoadPictureFile(const std::string& path); // called like the file, without its ending

    bool Has(const std::string& name) const { return mPictures.contains(name); }

private:
    std::map<std::string, std::shared_ptr<const Picture>> mPictures;
};
