namespace orvel.game;

/// <summary>How many collections of one kind and size a board keeps.</summary>
public sealed record CollectRandomConfigUnit(CollectionType type, int rowSpan, int colSpan, int numInConf)
{
    /// <summary>Reads a key such as ToyDuck_2_1. A span that is no number is 0.</summary>
    public static CollectRandomConfigUnit ParseConf(string key, int count) => key.Split('_') is [var kind, var rows, var cols, ..]
        ? new(RecordReading.MemberNamed<CollectionType>(kind), Span(rows), Span(cols), count)
        : throw new InvalidDataException($"\"{key}\" names no kind of collection with its two spans, as in ToyDuck_2_1.");

    private static int Span(string text) => int.TryParse(text, out var span) ? span : 0;
}
