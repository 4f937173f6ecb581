namespace orvel.game;

/// <summary>A place in a file of animals: [x, z, height], or { "at": […] } with more to say.</summary>
public sealed class AnimalSpot
{
    /// <summary>Heights count as in the drawings, which make them so much taller.</summary>
    private const float Taller = 1.2247f;

    internal AnimalSpot(DataNode node, Vector2 corner)
    {
        var more = node.IsObject ? node.Only("at", "radius", "kinds", "stays") : null;
        if ((more?["at"] ?? node).Items is not ([var x, var z, ..] and { Count: <= 3 } at))
        {
            throw node.Error("Write a place as [x, z] or [x, z, height].");
        }

        Position = Ground.At(corner.X + x.Number, corner.Y + z.Number, at.Count > 2 ? at[2].Number * Taller : 0);
        Radius = more?["radius"]?.Number * Ground.Metre;
        Stays = more?["stays"]?.Flag == true;
        Kinds = more?["kinds"] switch
        {
            null => MapAnimalArea.defaultBirdTypes,
            { IsText: true, Text: "all" } => Enum.GetValues<BirdType>(),
            var kinds => [
                .. kinds.Items.Select(
                    kind => Enum.TryParse<BirdType>(kind.Text, out var type)
                        ? type
                        : throw kind.Error($"No bird is called {kind.Text}."))],
        };
    }

    public Vector3 Position { get; }

    /// <summary>World units; none where the file says nothing.</summary>
    public float? Radius { get; }

    /// <summary>A bee sits down here, and a walking animal may idle.</summary>
    public bool Stays { get; }

    public IReadOnlyList<BirdType> Kinds { get; }
}
