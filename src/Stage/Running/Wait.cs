namespace Stage;

/// <summary>What a routine can wait for. Yielding null waits for the next frame.</summary>
public abstract class Wait
{
    /// <summary>Waits until everything of this frame has run.</summary>
    public static Wait EndOfFrame { get; } = new Condition(() => true);

    public abstract bool IsOver { get; }

    public static Wait Seconds(double seconds)
    {
        var clock = World.Current.Clock;
        var due = clock.Now + seconds;
        return new Condition(() => clock.Now >= due);
    }

    public static Wait UnscaledSeconds(double seconds)
    {
        var clock = World.Current.Clock;
        var due = clock.Unscaled + seconds;
        return new Condition(() => clock.Unscaled >= due);
    }

    /// <summary>For what goes on at its own pace however slow the frames are, as music does.</summary>
    public static Wait RealSeconds(double seconds)
    {
        var clock = World.Current.Clock;
        var due = clock.Real + seconds;
        return new Condition(() => clock.Real >= due);
    }

    public static Wait Until(Func<bool> condition) => new Condition(condition);

    private sealed class Condition(Func<bool> test) : Wait
    {
        public override bool IsOver => test();
    }
}
