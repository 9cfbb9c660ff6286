// The pages of the shop.
#pragma once

enum class ShopTab { shop, monthSign };
