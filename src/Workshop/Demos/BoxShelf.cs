namespace orvel.game;

/// <summary>The boxes of one feature, each with the call that opens it. Each becomes a demo, and scripts can "open" it.</summary>
public abstract class BoxShelf : DemoShelf
{
    /// <summary>The boxes of all shelves.</summary>
    public static IReadOnlyDictionary<string, Action<PopupPanelManager>> All { get; } =
        ReflectionUtils.OneOfEach<BoxShelf>(typeof(BoxShelf).Assembly).SelectMany(shelf => shelf.Boxes).ToDictionary();

    public override IEnumerable<string> Names => Boxes.Keys;

    protected abstract Dictionary<string, Action<PopupPanelManager>> Boxes { get; }

    public override Demo Create(string name) => new BoxDemo(name);
}
