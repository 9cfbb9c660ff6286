#include "engine/base/ByteBuffer.h"

#include "engine/base/Log.h"

#include <bit>
#include <cstring>
#include <utility>

void ByteBuffer::Allocate(int capacity) {
    *this = ByteBuffer();
    mBytes.resize(std::size_t(capacity));
}

void ByteBuffer::Write(const void* bytes, std::size_t count) {
    if (mHasFailed || std::size_t(mLength) + count > mBytes.size()) {
        if (!std::exchange(mHasFailed, true)) LogError("the data doesn't fit in {} bytes", mBytes.size());
        return;
    }
    std::memcpy(mBytes.data() + mLength, bytes, count);
    mLength += int(count);
}

void ByteBuffer::WriteFloat(float value) { WriteNumber(std::bit_cast<std::uint32_t>(value)); }

void ByteBuffer::WriteString(std::string_view text) {
    if (text.size() > 0xffff) {
        mHasFailed = true;
        LogError("a text of {} bytes is too long to be saved", text.size());
        return;
    }
    WriteUShort(std::uint16_t(text.size()));
    Write(text.data(), text.size());
}

void ByteBuffer::SetBytes(std::string bytes) {
    mBytes = std::move(bytes);
    mLength = int(mBytes.size());
    mReadPos = 0;
}

bool ByteBuffer::ReadFloat(float& value) {
    std::uint32_t bits;
    const bool isThere = Read(bits, "ReadFloat error");
    value = std::bit_cast<float>(bits);
    return isThere;
}

bool ByteBuffer::ReadString(std::string& text) {
    text.clear();
    std::uint16_t count;
    if (!Read(count, "ReadString error 1")) return false;
    if (GetBytesLeft() < count) return Complain("ReadString error 2");
    text.assign(mBytes, std::size_t(mReadPos), count);
    mReadPos += count;
    return true;
}

bool ByteBuffer::Complain(std::string_view fault) {
    LogWarning("{}", fault);
    return false;
}
