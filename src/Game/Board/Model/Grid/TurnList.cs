namespace orvel.game;

/// <summary>Pieces that are served one after the other, by sub type: each takes as many as it has hit points.</summary>
internal sealed class TurnList
{
    private readonly List<(ElementModel Piece, int Left)> _entries = [];

    public bool IsEmpty => _entries.Count == 0;

    public void Add(ElementModel piece)
    {
        var place = _entries.FindIndex(entry => entry.Piece.subType > piece.subType);
        _entries.Insert(place < 0 ? _entries.Count : place, (piece, piece.hp));
    }

    /// <summary>The piece whose turn it is, which then needs one less.</summary>
    public ElementModel? Take()
    {
        if (_entries.Count == 0) return null;
        var (piece, left) = _entries[0];
        if (left > 1) _entries[0] = (piece, left - 1);
        else _entries.RemoveAt(0);
        return piece;
    }

    public bool Remove(ElementModel piece)
    {
        var place = _entries.FindIndex(entry => entry.Piece == piece);
        if (place < 0) return false;
        _entries.RemoveAt(place);
        return true;
    }
}
