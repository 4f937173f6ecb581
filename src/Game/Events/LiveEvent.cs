namespace orvel.game;

/// <summary>How an event joins the game. Write one subclass in the event's folder; the program finds it by itself.</summary>
public abstract class LiveEvent
{
    public static IReadOnlyList<LiveEvent> All { get; } =
        [.. ReflectionUtils.OneOfEach<LiveEvent>(typeof(LiveEvent).Assembly).OrderBy(each => each.Type)];

    public abstract ActivityType Type { get; }

    /// <summary>The local mail that comes on the day after a run; empty for none.</summary>
    public virtual string ClosingMail => "";

    /// <summary>
    /// Pictures, or folders of them, that it shows at home. They are brought along while it runs, or its boxes would stutter.
    /// </summary>
    public virtual string[] Art => [];

    /// <summary>It belongs to the small events, which have a row of their own in the side bar.</summary>
    public virtual bool IsSmall => false;

    /// <summary>
    /// False for one that no server's list starts. Whoever does so admits it first: <see cref="ActivityManager.Admit"/>.
    /// </summary>
    public virtual bool IsAdmitted => true;

    public abstract IActivityController CreateController();

    public virtual MapButtonEntry? CreateSideButton() => null;

    public virtual ActivityMapPlayBtnDeco? CreateDecoration() => null;
}
