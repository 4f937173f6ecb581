namespace orvel.game;

/// <summary>Demos of one kind, with names like "boxes/start". Write a subclass; the viewer and the tests find it.</summary>
public abstract class DemoShelf
{
    public abstract IEnumerable<string> Names { get; }

    public abstract Demo Create(string name);
}
