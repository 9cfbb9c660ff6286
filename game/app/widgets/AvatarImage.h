// The portrait of a player of the social network. Until it has come, and for whoever has none, its own picture is
// shown. Where there is no network to ask, each player has one of the nine figures.
//
//     <AvatarImage as="mIcon" picture="avatar_1" size="96 96"/>
//     mIcon->ShowUser(friendScore.UserId);
#pragma once

#include "engine/device/Http.h"
#include "engine/picture/Image.h"

class AvatarImage : public Image {
public:
    void ShowUser(const std::string& id); // an empty one for the picture of its own

private:
    void OnHidden() override { Http::GetInstance().Cancel(mDownload); }
    void OnDownloaded(const std::string& address, const HttpAnswer& answer);

    std::string mUser;
    Http::Request mDownload = 0;
};
