// What the store says about one of its products.
#pragma once

#include <string>

struct CommodityInfo {
    int int_id = -1; // the game's own number of it, or none
    std::string productId;
    std::string price_currency_code;
    float price = 0; // in millionths

    float GetPrice() const { return price / 1000000; }
    std::string GetPriceInfo() const; // "USD 4.99", and "USD 4,99" where the language writes it so
};
