namespace orvel.game.Tests.Foundation;

public sealed class EventTests : IDisposable
{
    private readonly World world = new() { Log = { Rethrows = true } };
    private readonly List<string> heard = [];

    public void Dispose() => world.Dispose();

    [Fact]
    public void Handlers_that_change_their_own_list_take_effect_with_the_next_firing()
    {
        void Late() => heard.Add("late");
        void Second() => heard.Add("second");
        void First()
        {
            heard.Add("first");
            EventManager.UnregisterEvent("open", Second);
            EventManager.RegisterEvent("open", Late);
        }

        EventManager.RegisterEvent("open", First);
        EventManager.RegisterEvent("open", Second);
        EventManager.RegisterEvent("open", Second);
        EventManager.ExecuteEvent("open");
        EventManager.ExecuteEvent("open");
        Assert.Equal(["first", "second", "first", "late"], heard);
    }

    [Fact]
    public void Only_the_exact_argument_types_are_heard()
    {
        void Hear(object value) => heard.Add($"{value}");
        EventManager.RegisterEvent<object>("coins", Hear);
        Assert.Throws<ArgumentException>(() => EventManager.RegisterEvent("coins", () => heard.Add("none")));
        EventManager.ExecuteEvent("coins");
        EventManager.ExecuteEvent("coins", "text");
        EventManager.ExecuteEvent("coins", 5);
        EventManager.ExecuteEvent<object>("coins", 6);
        Assert.Equal(["6"], heard);

        EventManager.UnregisterEvent<object>("coins", Hear);
        EventManager.RegisterEvent<int, string>("coins", (count, name) => heard.Add(name + count));
        EventManager.ExecuteEvent("coins", 7, "gold");
        Assert.Equal(["6", "gold7"], heard);
    }

    [Fact]
    public void A_failing_handler_ends_the_firing()
    {
        EventManager.RegisterEvent("open", () => heard.Add("first"));
        EventManager.RegisterEvent("open", () => throw new InvalidOperationException());
        EventManager.RegisterEvent("open", () => heard.Add("third"));
        Assert.Throws<InvalidOperationException>(() => EventManager.ExecuteEvent("open"));
        Assert.Equal(["first"], heard);
    }

    [Fact]
    public void An_owner_hears_a_handler_as_often_as_it_registered()
    {
        void Hear(int value) => heard.Add($"{value}");
        EventManager.RegisterEvent<int>(this, "tick", Hear);
        EventManager.RegisterEvent<int>(this, "tick", Hear);
        EventManager.ExecuteEvent(this, "tick", 1);
        EventManager.UnregisterEvent<int>(this, "tick", Hear);
        EventManager.ExecuteEvent(this, "tick", 2);
        EventManager.ExecuteEvent(new object(), "tick", 3);
        Assert.Equal(["1", "1", "2"], heard);
    }

    [Fact]
    public void Changes_arrive_at_once_or_after_their_delay()
    {
        void Hear(object? value) => heard.Add($"{value}");
        ModelBinder.BindProp("UserCash", Hear);
        ModelBinder.BindProp("UserCash", Hear);
        ModelBinder.UnbindProp("UserCash", Hear);
        ModelBinder.OnPropChanged("UserCash", 1, -1);
        ModelBinder.OnPropChanged("UserCash", 2, 0.5f);
        ModelBinder.OnPropChanged(new ModelPropChangedData("UserCash", 3, 0.5f));
        ModelBinder.OnPropChanged("UserCash", 4, 0.1f);
        world.Run(0.4);
        Assert.Equal(["1", "4"], heard);
        world.Clock.Scale = 0;
        world.Run(1);
        Assert.Equal(["1", "4"], heard);
        world.Clock.Scale = 1;
        world.Run(0.2);
        Assert.Equal(["1", "4", "3", "2"], heard);

        ModelBinder.Instance.Object.DestroyNow();
        ModelBinder.OnPropChanged("UserCash", 5);
        Assert.Equal(4, heard.Count);
    }

    [Fact]
    public void Channels_carry_typed_notices_and_report_enumeration_keys()
    {
        world.Log.Written += (level, text) => heard.Add($"{level} {text}");
        void Hear(int value) => heard.Add($"{value}");
        ModelBinder<string, int>.Bind("hide", Hear);
        ModelBinder<string, int>.Bind(3, Hear);
        ModelBinder<string, int>.Invoke("hide", 1);
        ModelBinder<string, int>.Invoke(3, 2);
        ModelBinder<string, int>.Unbind("hide", Hear);
        ModelBinder<string, int>.Invoke("hide", 4);
        ModelBinder<DayOfWeek>.Invoke(DayOfWeek.Monday);
        Assert.Equal(["1", "2", "Error 错误：不要使用枚举作为Key，请将其转化为 int：Monday"], heard);
    }
}
