// Reads and writes the game's binary files: little-endian numbers, and texts with their length in front.
//
// A read past the end gives 0 or an empty text, and returns false. A write past the capacity writes nothing, and
// HasFailed tells of it afterwards: then there is no file to save.
#pragma once

#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>

class ByteBuffer {
public:
    static constexpr int LargestFile = 102400; // bytes, for files that come with the game

    void Allocate(int capacity);
    void WriteByte(std::uint8_t value) { Write(&value, 1); }
    void WriteInt(std::int32_t value) { WriteNumber(std::uint32_t(value)); }
    void WriteUShort(std::uint16_t value) { WriteNumber(value); }
    void WriteZaze(std::int64_t value) { WriteNumber(std::uint64_t(value)); }
    void WriteFloat(float value);
    void WriteString(std::string_view text);
    bool HasFailed() const { return mHasFailed; }
    std::string ToBytes() const { return mBytes.substr(0, std::size_t(mLength)); }

    void SetBytes(std::string bytes);
    bool ReadByte(std::uint8_t& value) { return Read(value, "ReadByte error"); }
    bool ReadInt(std::int32_t& value) { return Read(value, "ReadInt error"); }
    bool ReadUShort(std::uint16_t& value) { return Read(value, "ReadUShort error"); }
    bool ReadUInt(std::uint32_t& value) { return Read(value, "ReadUInt error"); }
    bool ReadZaze(std::int64_t& value) { return Read(value, "ReadZaze error"); }
    bool ReadFloat(float& value);
    bool ReadString(std::string& text);
    int GetBytesLeft() const { return mLength - mReadPos; }

private:
    void Write(const void* bytes, std::size_t count);

    template <class Number>
    void WriteNumber(Number value) {
        unsigned char bytes[sizeof value];
        for (std::size_t i = 0; i < sizeof value; ++i) bytes[i] = static_cast<unsigned char>(value >> 8 * i);
        Write(bytes, sizeof value);
    }

    template <class Number>
    bool Read(Number& value, std::string_view fault) {
        value = 0;
        if (GetBytesLeft() < int(sizeof value)) return Complain(fault);
        std::uint64_t number = 0;
        for (std::size_t i = 0; i < sizeof value; ++i)
            number |= std::uint64_t(static_cast<unsigned char>(mBytes[std::size_t(mReadPos++)])) << 8 * i;
        value = Number(number);
        return true;
    }
    static bool Complain(std::string_view fault);

    std::string mBytes;
    int mLength = 0, mReadPos = 0;
    bool mHasFailed = false;
};
