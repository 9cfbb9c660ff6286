// A texture holds its picture, and smaller ones for where it is drawn small: each is half of the one before, down to a
// single pixel. They lie behind each other in the same memory.
#pragma once

#include "engine/render/Renderer.h"

struct Mipmap {
    int width = 0, height = 0;
    int top = 0;           // its first row, among those of all
    std::size_t begin = 0; // its first byte
};

std::vector<Mipmap> GetMipmaps(int width, int height);
int CountRows(const Pixels& pixels); // of all sizes together
void AddMipmaps(Pixels& pixels);     // to a picture that has none yet
