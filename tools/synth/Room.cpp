// Eight delay lines feed each other, behind a few allpasses that blur the first echoes.
#include "Room.h"

#include "Filter.h"

#include <array>

// A ring of cells: Get reads what was Put a full length ago, and Put overwrites that cell and
// moves on. Get must therefore come before Put for each sample.
class DelayLine {
public:
    explicit DelayLine(int length) : mCells(std::size_t(length)) {}

    float Get() const { return mCells[mPlace]; }
    void Put(float sample) {
        mCells[mPlace] = sample;
        mPlace = (mPlace + 1) % mCells.size();
    }
    float Blur(float input) { // as an allpass
        const float delayed = Get(), kept = input - 0.6f * delayed;
        Put(kept);
        return delayed + 0.6f * kept;
    }

private:
    std::vector<float> mCells;
    std::size_t mPlace = 0;
};

// Both channels must be at least as long as sent. The lines and filters outlive the rounds, which
// is how the end of a loop reaches its beginning.
void AddRoom(Sound& sound, const std::vector<float>& sent, bool loops) {
    constexpr float seconds = 1.1f; // until it has faded by 60 dB
    // Lengths without a common factor keep the echoes from falling together.
    constexpr std::array lengths{1031, 1327, 1523, 1811, 1973, 2309, 2503, 2843};
    std::vector<DelayLine> lines(lengths.begin(), lengths.end()), blurs{DelayLine(701), DelayLine(467), DelayLine(223)};
    std::array<float, 8> duller{}, keeps;
    // A longer line loses more on each pass, so that all fade equally fast.
    for (int i = 0; i < 8; ++i) keeps[i] = std::pow(0.001f, float(lengths[i]) / (seconds * Rate));
    Filter noRumble;
    noRumble.Set(Filter::High, 250, 0.7f);

    for (int round = loops ? 0 : 1; round < 2; ++round) { // the first round only fills the room
        for (std::size_t i = 0; i < sent.size(); ++i) {
            float input = noRumble(sent[i]);
            for (auto& blur : blurs) input = blur.Blur(input);
            std::array<float, 8> out;
            float sum = 0;
            for (int k = 0; k < 8; ++k) {
                duller[k] += 0.55f * (lines[k].Get() - duller[k]);
                out[k] = duller[k] * keeps[k];
                sum += out[k];
            }
            // Taking a quarter of the sum from each of eight mixes the lines without adding
            // energy: eight times 1 becomes eight times -1.
            for (int k = 0; k < 8; ++k) lines[k].Put(input + out[k] - sum / 4);
            if (round == 0) continue;
            sound.left[i] += 0.5f * (out[0] - out[2] + out[4] - out[6]);
            sound.right[i] += 0.5f * (out[1] - out[3] + out[5] - out[7]);
        }
    }
}
