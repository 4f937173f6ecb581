namespace orvel.game;

/// <summary>How many collections of one kind and size a board keeps.</summary>
public sealed class CollectRandomConfigUnit
{
    /// <summary>Reads a key such as ToyDuck_2_1.</summary>
    public CollectRandomConfigUnit(string key, int numInConf)
    {
        var parts = key.Split('_');
        if (parts.Length < 3 || !Enum.TryParse<CollectionType>(parts[0], true, out var kind))
        {
            throw new InvalidDataException($"\"{key}\" names no kind of collection with its two spans, as in ToyDuck_2_1.");
        }

        type = kind;
        _ = int.TryParse(parts[1], out rowSpan);
        _ = int.TryParse(parts[2], out colSpan);
        this.numInConf = numInConf;
    }

    public readonly CollectionType type;
    public readonly int rowSpan;
    public readonly int colSpan;
    public readonly int numInConf;
}
