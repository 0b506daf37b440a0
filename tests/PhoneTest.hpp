// A phone that writes down what is asked of it, for tests of what the game asks of phones.
#pragma once
#include <gtest/gtest.h>

#include <memory>
#include <stdexcept>
#include <string>
#include <utility>

#include "engine/core/Log.hpp"
#include "engine/platform/Platform.hpp"
#include "engine/platform/Settings.hpp"
#include "engine/scene/Scene.hpp"

// Puts a recording phone in place of the platform's own while a test runs. What the tested code
// asks of it is appended to one string, which Calls() hands over and empties, so each check sees
// just what came since the one before. The phone's public fields set how it answers, and a test
// may change them midway.
class PhoneTest : public testing::Test {
protected:
    class Phone : public Engine::PhoneBridge {
    public:
        void Vibrate(int32_t milliseconds, int32_t strength) override {
            if (isBroken) throw std::runtime_error("no motor");
            calls += std::to_string(milliseconds) + '/' + std::to_string(strength) + ' ';
        }
        // Goes through Vibrate(), so pulses of 10 ms at 50 and 20 ms at 80 read "10/50 20/80 ",
        // and a broken phone throws at the first pulse. An empty pattern leaves no trace.
        void VibratePattern(std::span<const Pulse> pattern) override {
            for (const Pulse& pulse : pattern) Vibrate(pulse.milliseconds, pulse.strength);
        }
        std::string OperatingSystem() override { return "Android OS 9 / API-" + std::to_string(apiLevel) + " (PPR1-2)"; }
        bool IsInstalled(std::string_view) override { return hasStores; }
        bool OpenStorePage(std::string_view store, std::string_view page) override {
            if (hasStores) calls.append(store).append(" ").append(page);
            return hasStores;
        }

        int32_t apiLevel = 30;
        bool hasStores = true, isBroken = false;
        std::string calls;
    };

    PhoneTest() { Engine::Platform::ReplacePhone(phone); }
    ~PhoneTest() override {
        Engine::Platform::ReplacePhone(nullptr);
        Engine::Settings::Reload();
        Engine::Scene::UnloadAll();
    }
    std::string Calls() { return std::exchange(phone->calls, {}); }

    std::shared_ptr<Phone> phone = std::make_shared<Phone>();
    Engine::LogCapture log;
};
