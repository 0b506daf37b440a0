// The array whose buffer may be taken.
#include <gmock/gmock.h>

#include "config/BetterList.hpp"

using namespace Kestrune;

namespace {

// Walks one list through adding, inserting, removing, sorting and clearing, and watches its public
// buffer, which can be longer than the list.
TEST(BetterListTest, AnArrayWhoseBufferMayBeTaken) {
    BetterList<int> list;
    for (const int number : {3, 1, 2}) list.Add(number);
    EXPECT_EQ(list.buffer.size(), 32u);
    list.Insert(0, 9);
    list.Insert(-1, 7);
    EXPECT_THAT(std::vector(list.begin(), list.end()), testing::ElementsAre(9, 3, 1, 2, 7));
    EXPECT_TRUE(list.Remove(1));
    EXPECT_FALSE(list.Remove(1));
    EXPECT_EQ(list.Pop(), 7);
    list.Sort([](int a, int b) { return a - b; });
    EXPECT_THAT(list.ToArray(), testing::ElementsAre(2, 3, 9));

    list.Clear();
    EXPECT_EQ(list.Pop(), 0);
    list.Add(5);
    // ToArray has cut the buffer from 32 to the three elements; Clear keeps them, so 5 overwrites
    // only the first.
    EXPECT_THAT(list.buffer, testing::ElementsAre(5, 3, 9)) << "the buffer stays";
}

}  // namespace
