// Starts every test program. Tests run without a window and without a sound device.
#include <gmock/gmock.h>

#include <cstdlib>

int main(int count, char** arguments) {
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    testing::InitGoogleMock(&count, arguments);
    return RUN_ALL_TESTS();
}
