// A count of the player of which the game server keeps a copy. It is used like an int; writing another value sends it.
#pragma once

class CloudCount {
public:
    using Listener = void (*)(int held, int written);

    explicit CloudCount(const char* field, Listener onChange = nullptr) : mField(field), mOnChange(onChange) {}
    CloudCount(const CloudCount&) = delete;

    operator int() const { return mValue; }
    CloudCount& operator=(int value);
    CloudCount& operator=(const CloudCount& other) { return *this = int(other); }
    CloudCount& operator+=(int more) { return *this = mValue + more; }
    CloudCount& operator-=(int less) { return *this = mValue - less; }

    void Restore(int value) { mValue = value; } // what comes from the store or the server needn't be sent
    void Upload(int value) const;
    const char* GetField() const { return mField; }

private:
    const char* mField; // on the server
    Listener mOnChange;
    int mValue = 0;
};
