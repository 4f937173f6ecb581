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
}
