namespace orvel.game;

/// <summary>Pieces that are served one after the other, by sub type: each takes as many as it has hit points.</summary>
internal sealed class TurnList
{
    private readonly List<(ElementModel Piece, int Left)> entries = [];

    public bool IsEmpty => entries.Count == 0;

    public void Add(ElementModel piece)
    {
        var place = entries.FindIndex(entry => entry.Piece.subType > piece.subType);
        entries.Insert(place < 0 ? entries.Count : place, (piece, piece.hp));
    }

    /// <summary>The piece whose turn it is, which then needs one less.</summary>
    public ElementModel? Take()
    {
        if (entries.Count == 0) return null;
        var (piece, left) = entries[0];
        if (left > 1) entries[0] = (piece, left - 1);
        else entries.RemoveAt(0);
        return piece;
    }

    public bool Remove(ElementModel piece)
    {
        var place = entries.FindIndex(entry => entry.Piece == piece);
        if (place < 0) return false;
        entries.RemoveAt(place);
        return true;
    }
}
