// Remembers whether a rewarded video was ready when it was last asked for, so that buttons needn't ask every time.
#pragma once

#include <map>
#include <string>

class VideoReadyCache {
public:
    static VideoReadyCache& GetInstance();

    bool CheckVideoReady(const std::string& placement);
    bool GetCachedVideoReady(const std::string& placement) const;

private:
    std::map<std::string, bool> mAnswers;
};
