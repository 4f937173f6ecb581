/*
 * Checks how the static EventManager and the ModelBinder types deliver notices to their handlers.
 * The tests share one pattern: register or bind local functions that append to _heard, fire, then
 * compare the list with the expected texts in order. xUnit makes a new instance for each test, so
 * each starts with a fresh World and an empty list, and Dispose ends that World afterwards.
 * Delayed changes need the test to move the world on with Run.
 */
namespace Game.Tests.Foundation;

public sealed class EventTests : IDisposable
{
    private readonly World _world = new() { Log = { Rethrows = true } };
    private readonly List<string> _heard = [];

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Handlers_that_change_their_own_list_take_effect_with_the_next_firing()
    {
        void Late() => _heard.Add("late");
        void Second() => _heard.Add("second");
        void First()
        {
            _heard.Add("first");
            // Second is removed while the first firing still runs, yet it is heard in it, and Late
            // waits for the second firing. That gives first, second and then first, late.
            EventManager.UnregisterEvent("open", Second);
            EventManager.RegisterEvent("open", Late);
        }

        EventManager.RegisterEvent("open", First);
        EventManager.RegisterEvent("open", Second);
        // Registering the same handler again adds nothing: the first firing hears Second once, and
        // a single unregistration is enough to silence it.
        EventManager.RegisterEvent("open", Second);
        EventManager.ExecuteEvent("open");
        EventManager.ExecuteEvent("open");
        Assert.Equal(["first", "second", "first", "late"], _heard);
    }

    [Fact]
    public void Only_the_exact_argument_types_are_heard()
    {
        void Hear(object value) => _heard.Add($"{value}");
        EventManager.RegisterEvent<object>("coins", Hear);
        // The name is held by a handler with one object argument, so a handler without arguments
        // is refused with an exception.
        Assert.Throws<ArgumentException>(() => EventManager.RegisterEvent("coins", () => _heard.Add("none")));
        EventManager.ExecuteEvent("coins");
        // The type argument is inferred from the value, here string and on the next line int.
        // Neither is exactly object, so Hear stays silent until the call that names object itself.
        EventManager.ExecuteEvent("coins", "text");
        EventManager.ExecuteEvent("coins", 5);
        EventManager.ExecuteEvent<object>("coins", 6);
        Assert.Equal(["6"], _heard);

        EventManager.UnregisterEvent<object>("coins", Hear);
        // Once its last handler is gone, the name can take another set of argument types.
        EventManager.RegisterEvent<int, string>("coins", (count, name) => _heard.Add(name + count));
        EventManager.ExecuteEvent("coins", 7, "gold");
        Assert.Equal(["6", "gold7"], _heard);
    }

    [Fact]
    public void A_failing_handler_ends_the_firing()
    {
        EventManager.RegisterEvent("open", () => _heard.Add("first"));
        EventManager.RegisterEvent("open", () => throw new InvalidOperationException());
        EventManager.RegisterEvent("open", () => _heard.Add("third"));
        Assert.Throws<InvalidOperationException>(() => EventManager.ExecuteEvent("open"));
        Assert.Equal(["first"], _heard);
    }

    [Fact]
    public void Changes_arrive_at_once_or_after_their_delay()
    {
        void Hear(object? value) => _heard.Add($"{value}");
        ModelBinder.BindProp("UserCash", Hear);
        ModelBinder.BindProp("UserCash", Hear);
        // Bindings are counted, unlike registrations without an owner: two less one leaves one, so
        // the values below are heard once each.
        ModelBinder.UnbindProp("UserCash", Hear);
        // A negative delay delivers at once. The values 2 and 3 wait 0.5 seconds and 4 waits 0.1,
        // so after 0.4 seconds the list holds 1 and 4.
        ModelBinder.OnPropChanged("UserCash", 1, -1);
        ModelBinder.OnPropChanged("UserCash", 2, 0.5f);
        ModelBinder.OnPropChanged(new ModelPropChangedData("UserCash", 3, 0.5f));
        ModelBinder.OnPropChanged("UserCash", 4, 0.1f);
        _world.Run(0.4);
        Assert.Equal(["1", "4"], _heard);
        // With the clock's scale at 0 the delays stand still. The last 0.2 seconds bring the
        // scaled time to 0.6, and 3 arrives before 2, the later request first.
        _world.Clock.Scale = 0;
        _world.Run(1);
        Assert.Equal(["1", "4"], _heard);
        _world.Clock.Scale = 1;
        _world.Run(0.2);
        Assert.Equal(["1", "4", "3", "2"], _heard);

        ModelBinder.Instance.Object.DestroyNow();
        // With the binder's object destroyed, a change is dropped without an exception.
        ModelBinder.OnPropChanged("UserCash", 5);
        Assert.Equal(4, _heard.Count);
    }

    [Fact]
    public void An_owner_hears_a_handler_as_often_as_it_registered()
    {
        void Hear(int value) => _heard.Add($"{value}");
        EventManager.RegisterEvent<int>(this, "tick", Hear);
        EventManager.RegisterEvent<int>(this, "tick", Hear);
        EventManager.ExecuteEvent(this, "tick", 1);
        EventManager.UnregisterEvent<int>(this, "tick", Hear);
        EventManager.ExecuteEvent(this, "tick", 2);
        // The owner is part of the address: another object firing the same name does not reach
        // Hear.
        EventManager.ExecuteEvent(new object(), "tick", 3);
        Assert.Equal(["1", "1", "2"], _heard);
    }

    [Fact]
    public void Channels_carry_typed_notices_and_report_enumeration_keys()
    {
        _world.Log.Written += (level, text) => _heard.Add($"{level} {text}");
        void Hear(int value) => _heard.Add($"{value}");
        ModelBinder<string, int>.Bind("hide", Hear);
        ModelBinder<string, int>.Bind(3, Hear);
        ModelBinder<string, int>.Invoke("hide", 1);
        ModelBinder<string, int>.Invoke(3, 2);
        ModelBinder<string, int>.Unbind("hide", Hear);
        ModelBinder<string, int>.Invoke("hide", 4);
        // An enumeration key is reported as an error in the log instead of being thrown.
        ModelBinder<DayOfWeek>.Invoke(DayOfWeek.Monday);
        Assert.Equal(["1", "2", "Error 错误：不要使用枚举作为Key，请将其转化为 int：Monday"], _heard);
    }

    [Fact]
    public void A_channel_hands_on_all_that_a_notice_carries()
    {
        void Two(int a, string b) => _heard.Add($"{a}{b}");
        void Three(int a, string b, bool c) => _heard.Add($"{a}{b}{c}");
        void Four(int a, string b, bool c, char d) => _heard.Add($"{a}{b}{c}{d}");
        ModelBinder<string, int, string>.Bind("won", Two);
        ModelBinder<string, int, string, bool>.Bind("won", Three);
        ModelBinder<string, int, string, bool, char>.Bind(3, Four);
        // The second round fires after the unbinding, so any handler still bound would add its
        // text a second time.
        for (var round = 0; round < 2; round++)
        {
            ModelBinder<string, int, string>.Invoke("won", 1, "a");
            ModelBinder<string, int, string, bool>.Invoke("won", 2, "b", true);
            ModelBinder<string, int, string, bool, char>.Invoke(3, 3, "c", false, '!');
            ModelBinder<string, int, string>.Unbind("won", Two);
            ModelBinder<string, int, string, bool>.Unbind("won", Three);
            ModelBinder<string, int, string, bool, char>.Unbind(3, Four);
        }

        Assert.Equal(["1a", "2bTrue", "3cFalse!"], _heard);
    }
}
