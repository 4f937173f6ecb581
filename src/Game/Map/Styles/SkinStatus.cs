namespace orvel.game;

/// <summary>Which styles of one piece of furniture a player has chosen, owns and may choose.</summary>
public sealed class SkinStatus(UserModel user, string id) : SavedSection
{
    private readonly HashSet<int> _newUnlockSkins = [];
    private int _currSkin = -1;

    public string Id { get; } = id;

    public HashSet<int> OwnSkins { get; } = [];

    /// <summary>May be chosen; what is owned always is.</summary>
    public HashSet<int> UnlockSkins { get; } = [];

    /// <summary>Some that may be chosen have not been looked at yet.</summary>
    public bool HasNewSkins => _newUnlockSkins.Count > 0;

    /// <summary>The chosen style. Before any choice the first one that the group offers, or -1.</summary>
    public int CurrSkin
    {
        get
        {
            if (_currSkin != -1) return _currSkin;
            if (Offer is not { } offer) return -1;
            return offer.UnlockSkins.Count > 0 ? offer.UnlockSkins.Min() : int.MaxValue;
        }

        set
        {
            if (value < 0) return;
            _currSkin = value;
            _newUnlockSkins.Remove(value);
            user.MarkSync();
        }
    }

    public bool HasChosen => _currSkin != -1;

    private SkinGroupStatus? Offer => user.GetSkinGroupStatus(SkinConfig.Current.GetGroupIdBySkinId(Id));

    public bool IsOwnSkin(int index) => OwnSkins.Contains(index);

    public bool IsNewUnlockSkin(int index) => _newUnlockSkins.Contains(index);

    public void RemoveNewUnlockSkin(int index) => _newUnlockSkins.Remove(index);

    /// <summary>Whether the player has none of the offered styles yet, and so gets a free one.</summary>
    public bool IsInitFree() => Offer is { } offer && !offer.UnlockSkins.Overlaps(OwnSkins);

    /// <summary>Returns whether it could not be chosen before.</summary>
    public bool UnlockSkin(int index, TrackGotSource source, bool newSkin)
    {
        var isNew = UnlockSkins.Add(index);
        if (isNew && newSkin) _newUnlockSkins.Add(index);
        if (isNew && user.CurrUser) Tracker.Instance?.TrackUnlockSkin(source, Id, index);
        return isNew;
    }

    /// <summary>Gives a style to the player. Returns whether it was not owned before.</summary>
    public bool GotSkin(int index, TrackGotSource source, bool newSkin)
    {
        UnlockSkin(index, source, newSkin);
        if (!SkinConfig.Current.CanEdit(Id)) CurrSkin = index;
        return OwnSkins.Add(index);
    }

    public override void Reset()
    {
        _currSkin = -1;
        OwnSkins.Clear();
        UnlockSkins.Clear();
        _newUnlockSkins.Clear();
    }

    public override string ToString() =>
        $"[SkinStatus: Id={Id}, CurrSkin={CurrSkin}, OwnSkin = {Listed(OwnSkins)}, UnlockSkins = {Listed(UnlockSkins)}]";

    internal static string Listed(IEnumerable<int> indexes) => string.Concat(indexes.Select(index => $"{index};"));

    protected override void ReadNothing() => Reset();

    protected override void KeepFields(SavedFields saved)
    {
        saved.Keep("ownSkins", OwnSkins);
        saved.Keep("unlockedSkins", UnlockSkins);
        _currSkin = saved.Keep("currSkin", _currSkin, missing: -1);
        if (saved.IsLocal) saved.Keep("newUnlockSkins", _newUnlockSkins);
        if (saved.IsWriting) return;
        if (!saved.IsLocal) _newUnlockSkins.Clear();
        UnlockSkins.UnionWith(OwnSkins);
        if (_currSkin != -1) UnlockSkins.Add(_currSkin);
    }
}
