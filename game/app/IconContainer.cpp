// Keeps what it is given.
#include "game/app/IconContainer.h"

#include "engine/File.h"
#include "engine/Log.h"
#include "engine/Pictures.h"
#include "engine/Png.h"
#include "game/app/Only.h"

IconContainer& IconContainer::GetInstance() { return Only<IconContainer>(); }

void IconContainer::SetSprite(const std::string& name, Pixels pixels) {
    if (!name.empty()) mPictures[name] = Pictures::GetInstance().Add(name, std::move(pixels));
}

bool IconContainer::LoadPictureFile(const std::string& path) {
    std::optional<Pixels> pixels = DecodePicture(ReadFile(path).value_or(""));
    if (!pixels) return LogError("{} is no picture", path), false;
    SetSprite(std::filesystem::path(path).stem(), std::move(*pixels));
    return true;
}
