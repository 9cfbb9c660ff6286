// The networks that a player can log in to.
#pragma once

enum class LoginType { facebook, ios };
