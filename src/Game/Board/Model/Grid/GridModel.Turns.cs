namespace orvel.game;

/// <summary>Doors wait for keys, lawnmowers for pieces of their colour, and of the telephones one rings at a time.</summary>
public sealed partial class GridModel
{
    private readonly TurnList doors = new();
    private readonly SortedDictionary<ElementColor, TurnList> lawnmowers = [];
    private readonly List<ElementModel> telephones = [];

    /// <summary>The telephone that can be hit now.</summary>
    public ElementModel? telephoneCurrent { get; private set; }

    /// <summary>There is another telephone to pass the call on to.</summary>
    public bool HasNextTelephone => telephones.Count > 1;

    /// <summary>A key still has somewhere to go.</summary>
    public bool HasDoor => !doors.IsEmpty;

    /// <summary>The door that the next key flies to.</summary>
    public ElementModel? GetDoor() => doors.Take();

    public void UseSpoonOnDoor(ElementModel door) => doors.Remove(door);

    /// <summary>The lawnmower that collects the next piece of a colour.</summary>
    public ElementModel? GetLawnmower(ElementColor color)
    {
        if (!lawnmowers.TryGetValue(color, out var waiting)) return null;
        var mower = waiting.Take();
        if (waiting.IsEmpty) lawnmowers.Remove(color);
        return mower;
    }

    public void UseSpoonOnLawnmower(ElementModel mower)
    {
        foreach (var (color, waiting) in lawnmowers)
        {
            if (!waiting.Remove(mower)) continue;
            if (waiting.IsEmpty) lawnmowers.Remove(color);
            return;
        }
    }

    public bool HasSpecifiedLawnmower(ElementColor color) => lawnmowers.ContainsKey(color);

    public bool IsCurrentTelephone(ElementModel? element) => element != null && element == telephoneCurrent;

    /// <summary>The next telephone rings. A dead one leaves the row.</summary>
    public void NextTelephone()
    {
        if (telephoneCurrent is not { } current) return;
        if (telephones.Count > 1)
        {
            if (!current.isDead) current.isInvincible = true;
            telephoneCurrent = telephones[(telephones.IndexOf(current) + 1) % telephones.Count];
            telephoneCurrent.isInvincible = false;
        }

        if (current.isDead) telephones.Remove(current);
    }

    private void AddLawnmower(ElementModel element)
    {
        if (!lawnmowers.TryGetValue(element.color, out var waiting)) lawnmowers[element.color] = waiting = new TurnList();
        waiting.Add(element);
    }

    private void AddTelephone(ElementModel element)
    {
        element.isInvincible = true;
        var place = telephones.FindIndex(other => other.subType > element.subType);
        telephones.Insert(place < 0 ? telephones.Count : place, element);
    }

    private void StartTelephones()
    {
        if (telephones.Count == 0) return;
        telephoneCurrent = telephones[0];
        telephoneCurrent.isInvincible = false;
    }
}
