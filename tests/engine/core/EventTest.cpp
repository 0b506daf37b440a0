#include "engine/core/Event.hpp"

#include <gmock/gmock.h>

using namespace Engine;

namespace {

struct First {
    virtual ~First() = default;
    virtual void OnFirst(int) { heard += "1"; }
    std::string heard;
};

struct Listener : Tracked, First {
    Event<int>* event = nullptr;
    std::unique_ptr<Listener> victim;

    void OnFirst(int) override { heard += "L"; }
    void A(int value) { heard += "a" + std::to_string(value); }
    void B(int) { heard += "b"; }
    void Throws(int) { throw std::runtime_error("bad listener"); }
    void AddsAnother(int) { event->AddListener(this, &Listener::A); }
    void RemovesB(int) { event->RemoveListener(this, &Listener::B); }
    void Kills(int) { victim.reset(); }
    void DestroysEvent(int) { delete event; }
};

TEST(Event, TakesAnInterfaceOfAListener) {
    Event<int> event;
    auto listener = std::make_unique<Listener>();
    First* first = listener.get();
    event.AddListener(first, &First::OnFirst);
    event.Invoke(1);
    EXPECT_EQ(listener->heard, "L");
    listener.reset();
    event.Invoke(1);
    EXPECT_EQ(event.ListenerCount(), 0u);
}

TEST(Event, RefusesAListenerThatCouldNeverBeCalled) {
    const auto complaint = [](auto&& add) -> std::string {
        try {
            add();
        } catch (const std::exception& problem) {
            return problem.what();
        }
        return "";
    };
    Event<int> event;
    First plain;
    First* missing = nullptr;
    EXPECT_THAT(complaint([&] { event.AddListener(&plain, &First::OnFirst); }), testing::HasSubstr("First can't be referred to or listen"));
    EXPECT_THAT(complaint([&] { Callback<int>(&plain, &First::OnFirst); }), testing::HasSubstr("First can't be referred to or listen"));
    EXPECT_THAT(complaint([&] { event.AddListener(missing, &First::OnFirst); }), testing::HasSubstr("null reference"));
    event.RemoveListener(missing, &First::OnFirst);
    EXPECT_EQ(event.ListenerCount(), 0u);
}

struct Judge : Tracked {
    int limit = 3;
    bool Allows(int value) const { return value < limit; }
    std::string Name(int value) { return "judge " + std::to_string(value); }
};

TEST(Question, AnswersTheDefaultWhenNobodyDoes) {
    Question<bool, int> allowed;
    EXPECT_FALSE(allowed(1));
    auto judge = std::make_unique<Judge>();
    allowed = {judge.get(), &Judge::Allows};
    const Question<std::string, int> name(judge.get(), &Judge::Name);
    EXPECT_TRUE(allowed(1));
    EXPECT_FALSE(allowed(3));
    EXPECT_EQ(name(2), "judge 2");
    judge.reset();
    EXPECT_FALSE(allowed(1));
    EXPECT_EQ(name(2), "");
    EXPECT_TRUE(name && name.IsGone());
    allowed = [](int value) { return value > 5; };
    EXPECT_TRUE(allowed(6));
}

TEST(Event, KeepsTheOrderOfAddingAndRemovesByObjectAndFunction) {
    Event<int> event;
    Listener listener;
    event.AddListener(&listener, &Listener::A);
    event.AddListener(&listener, &Listener::B);
    event.RemoveListener(&listener, &Listener::A);
    event.AddListener(&listener, &Listener::A);
    event.AddListener(&listener, &Listener::OnFirst);
    event.Invoke(3);
    EXPECT_EQ(listener.heard, "ba3L");
    event.RemoveListener(&listener, &Listener::OnFirst);
    EXPECT_EQ(event.ListenerCount(), 2u);
}

TEST(Event, ListenersMayChangeTheListWhileItRuns) {
    LogCapture log;
    Event<int> event;
    Listener listener;
    listener.event = &event;
    listener.victim = std::make_unique<Listener>();
    Listener& victim = *listener.victim;
    std::string victimHeard = "alive";
    event.AddListener(&listener, &Listener::Throws);
    event.AddListener(&listener, &Listener::AddsAnother);
    event.AddListener(&listener, &Listener::RemovesB);
    event.AddListener(&listener, &Listener::B);
    event.AddListener(&listener, &Listener::Kills);
    event.AddListener(&victim, &Listener::A);
    event.Invoke(1);
    EXPECT_EQ(listener.heard, "") << "what was added waits for the next time, what was removed or destroyed is skipped";
    EXPECT_EQ(log.errors(), "event listener: bad listener\n");
}

TEST(Event, MayBeDestroyedByItsListener) {
    Listener listener;
    listener.event = new Event<int>;
    listener.event->AddListener(&listener, &Listener::DestroysEvent);
    listener.event->AddListener(&listener, &Listener::B);
    listener.event->Invoke(1);
    EXPECT_EQ(listener.heard, "b");
}

TEST(Event, RemovesClosuresByTheirToken) {
    Event<> event;
    int calls = 0;
    const ListenerToken token = event.AddListener([&] { ++calls; });
    event.AddListener([&] { calls += 10; });
    event.Invoke();
    event.RemoveListener(token);
    event.Invoke();
    EXPECT_EQ(calls, 21);
}

struct Receiver : Tracked {
    std::string heard;
    void Plain() { heard += "plain "; }
    void WithText(std::string text) { heard += text + " "; }
    void WithNumber(int number) { heard += std::to_string(number) + " "; }
    MESSAGES(Plain, WithText, WithNumber)
};

TEST(Event, TemplateListenersComeFirstAndStayWhenOthersAreRemoved) {
    const MessageList messages = ClassAccess::Messages<Receiver>();
    ASSERT_EQ(messages.size(), 3u);
    EXPECT_EQ(messages[1].name, "WithText");
    Receiver receiver;
    Event<int> event;
    event.AddListener([&](int) { receiver.heard += "code "; });
    event.Bound() = {{&receiver, &messages[2], {}}, {&receiver, &messages[1], std::string("said")}, {&receiver, &messages[0], {}}};
    event.Invoke(7);
    EXPECT_EQ(receiver.heard, "7 said plain code ");
    event.RemoveAllListeners();
    receiver.heard.clear();
    event.Invoke(8);
    EXPECT_EQ(receiver.heard, "8 said plain ");
}

}  // namespace
