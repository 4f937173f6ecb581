namespace orvel.game;

/// <summary>Moves, things and features, each on a small board.</summary>
public sealed class BoardShelf : DemoShelf
{
    public override IEnumerable<string> Names => [.. MoveDemo.Names, .. ThingsDemo.Names, .. FeatureDemo.Names];

    public override Demo Create(string name) =>
        MoveDemo.Names.Contains(name)
            ? new MoveDemo(name)
            : ThingsDemo.Names.Contains(name)
            ? new ThingsDemo(name)
            : new FeatureDemo(name);
}
