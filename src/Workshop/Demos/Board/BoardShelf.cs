namespace orvel.game;

/// <summary>Moves, things and features, each on a small board.</summary>
public sealed class BoardShelf : DemoShelf
{
    public override IEnumerable<string> Names => [.. MoveDemo.Names, .. ThingsDemo.Names, .. FeatureDemo.Names];

    public override Demo Create(string name)
    {
        if (MoveDemo.Names.Contains(name)) return new MoveDemo(name);
        if (ThingsDemo.Names.Contains(name)) return new ThingsDemo(name);
        return new FeatureDemo(name);
    }
}
