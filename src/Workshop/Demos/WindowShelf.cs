namespace orvel.game;

/// <summary>The windows of the shell.</summary>
public sealed class WindowShelf : DemoShelf
{
    public override IEnumerable<string> Names => WindowDemo.Names;

    public override Demo Create(string name) => new WindowDemo(name);
}
