// Knows in which countries a video gives more moves.
#pragma once

#include <string>

class ReliveAdManager {
public:
    static ReliveAdManager& GetInstance();

    void Init();
    bool IsCountryEnabled() const;

private:
    std::string mCountries, mCountry; // the remote parameter, and the device's own
};
