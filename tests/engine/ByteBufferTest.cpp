// Binary files are the same on every machine, and never longer than they claim.
#include "engine/base/ByteBuffer.h"

#include <gtest/gtest.h>

TEST(ByteBuffer, KeepsNumbersAndTextsLittleEndian) {
    ByteBuffer buffer;
    buffer.Allocate(12);
    buffer.WriteInt(-1);
    buffer.WriteString("\u00e9");
    buffer.WriteFloat(0.76f);
    EXPECT_EQ(buffer.ToBytes().substr(0, 8), std::string("\xff\xff\xff\xff\x02\x00\xc3\xa9", 8));
    EXPECT_FALSE(buffer.HasFailed());
    buffer.WriteByte(1);
    EXPECT_TRUE(buffer.HasFailed());

    buffer.SetBytes(buffer.ToBytes());
    int number;
    std::string text;
    float fraction;
    EXPECT_TRUE(buffer.ReadInt(number) && buffer.ReadString(text) && buffer.ReadFloat(fraction));
    EXPECT_EQ(number, -1);
    EXPECT_EQ(text, "\u00e9");
    EXPECT_EQ(fraction, 0.76f);
    EXPECT_FALSE(buffer.ReadInt(number));
    EXPECT_EQ(number, 0);
}
