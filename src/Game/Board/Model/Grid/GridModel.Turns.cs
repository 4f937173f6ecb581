namespace orvel.game;

/// <summary>Doors wait for keys, lawnmowers for pieces of their colour, and of the telephones one rings at a time.</summary>
public sealed partial class GridModel
{
    private readonly TurnList _doorsSorted = new();
    private readonly SortedDictionary<ElementColor, TurnList> _lawnmowersSorted = [];
    private readonly List<ElementModel> _telephoneSorted = [];

    /// <summary>The telephone that can be hit now.</summary>
    public ElementModel? telephoneCurrent { get; private set; }

    /// <summary>There is another telephone to pass the call on to.</summary>
    public bool HasNextTelephone => _telephoneSorted.Count > 1;

    /// <summary>A key still has somewhere to go.</summary>
    public bool HasDoor => !_doorsSorted.IsEmpty;

    /// <summary>The door that the next key flies to.</summary>
    public ElementModel? GetDoor() => _doorsSorted.Take();

    public void UseSpoonOnDoor(ElementModel door) => _doorsSorted.Remove(door);

    /// <summary>The lawnmower that collects the next piece of a colour.</summary>
    public ElementModel? GetLawnmower(ElementColor color)
    {
        if (!_lawnmowersSorted.TryGetValue(color, out var waiting)) return null;
        var mower = waiting.Take();
        if (waiting.IsEmpty) _lawnmowersSorted.Remove(color);
        return mower;
    }

    public void UseSpoonOnLawnmower(ElementModel mower)
    {
        foreach (var (color, waiting) in _lawnmowersSorted)
        {
            if (!waiting.Remove(mower)) continue;
            if (waiting.IsEmpty) _lawnmowersSorted.Remove(color);
            return;
        }
    }

    public bool HasSpecifiedLawnmower(ElementColor color) => _lawnmowersSorted.ContainsKey(color);

    public bool IsCurrentTelephone(ElementModel? element) => element != null && element == telephoneCurrent;

    /// <summary>A silent telephone that is gone loses its turn. The one that rings leaves when it passes the call on.</summary>
    public void OnTelephoneGone(ElementModel telephone)
    {
        if (telephone != telephoneCurrent) _telephoneSorted.Remove(telephone);
    }

    /// <summary>The next telephone rings. A dead one leaves the row.</summary>
    public void NextTelephone()
    {
        if (telephoneCurrent is not { } current) return;
        if (_telephoneSorted.Count > 1)
        {
            if (!current.isDead) current.isInvincible = true;
            telephoneCurrent = _telephoneSorted[(_telephoneSorted.IndexOf(current) + 1) % _telephoneSorted.Count];
            telephoneCurrent.isInvincible = false;
        }

        if (current.isDead) _telephoneSorted.Remove(current);
    }

    private void TryAddDoorToList(ElementModel element)
    {
        if (element.type == ElementType.Door) _doorsSorted.Add(element);
    }

    private void TryAddLawnmowerToList(ElementModel element)
    {
        if (element.type != ElementType.Lawnmower) return;
        if (!_lawnmowersSorted.TryGetValue(element.color, out var waiting)) _lawnmowersSorted[element.color] = waiting = new();
        waiting.Add(element);
    }

    private void TryAddTelephoneToList(ElementModel element)
    {
        if (element.type != ElementType.Telephone) return;
        element.isInvincible = true;
        var place = _telephoneSorted.FindIndex(other => other.subType > element.subType);
        _telephoneSorted.Insert(place < 0 ? _telephoneSorted.Count : place, element);
    }

    private void StartTelephones()
    {
        if (_telephoneSorted.Count == 0) return;
        telephoneCurrent = _telephoneSorted[0];
        telephoneCurrent.isInvincible = false;
    }
}
