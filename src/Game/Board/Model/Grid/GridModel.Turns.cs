namespace orvel.game;

/// <summary>Doors wait for keys, lawnmowers for pieces of their colour, and of the telephones one rings at a time.</summary>
public sealed partial class GridModel
{
    private readonly TurnList _doors = new();
    private readonly SortedDictionary<ElementColor, TurnList> _lawnmowers = [];
    private readonly List<ElementModel> _telephones = [];

    /// <summary>The telephone that can be hit now.</summary>
    public ElementModel? telephoneCurrent { get; private set; }

    /// <summary>There is another telephone to pass the call on to.</summary>
    public bool HasNextTelephone => _telephones.Count > 1;

    /// <summary>A key still has somewhere to go.</summary>
    public bool HasDoor => !_doors.IsEmpty;

    /// <summary>The door that the next key flies to.</summary>
    public ElementModel? GetDoor() => _doors.Take();

    public void UseSpoonOnDoor(ElementModel door) => _doors.Remove(door);

    /// <summary>The lawnmower that collects the next piece of a colour.</summary>
    public ElementModel? GetLawnmower(ElementColor color)
    {
        if (!_lawnmowers.TryGetValue(color, out var waiting)) return null;
        var mower = waiting.Take();
        if (waiting.IsEmpty) _lawnmowers.Remove(color);
        return mower;
    }

    public void UseSpoonOnLawnmower(ElementModel mower)
    {
        foreach (var (color, waiting) in _lawnmowers)
        {
            if (!waiting.Remove(mower)) continue;
            if (waiting.IsEmpty) _lawnmowers.Remove(color);
            return;
        }
    }

    public bool HasSpecifiedLawnmower(ElementColor color) => _lawnmowers.ContainsKey(color);

    public bool IsCurrentTelephone(ElementModel? element) => element != null && element == telephoneCurrent;

    /// <summary>The next telephone rings. A dead one leaves the row.</summary>
    public void NextTelephone()
    {
        if (telephoneCurrent is not { } current) return;
        if (_telephones.Count > 1)
        {
            if (!current.isDead) current.isInvincible = true;
            telephoneCurrent = _telephones[(_telephones.IndexOf(current) + 1) % _telephones.Count];
            telephoneCurrent.isInvincible = false;
        }

        if (current.isDead) _telephones.Remove(current);
    }

    private void AddLawnmower(ElementModel element)
    {
        if (!_lawnmowers.TryGetValue(element.color, out var waiting)) _lawnmowers[element.color] = waiting = new TurnList();
        waiting.Add(element);
    }

    private void AddTelephone(ElementModel element)
    {
        element.isInvincible = true;
        var place = _telephones.FindIndex(other => other.subType > element.subType);
        _telephones.Insert(place < 0 ? _telephones.Count : place, element);
    }

    private void StartTelephones()
    {
        if (_telephones.Count == 0) return;
        telephoneCurrent = _telephones[0];
        telephoneCurrent.isInvincible = false;
    }
}
