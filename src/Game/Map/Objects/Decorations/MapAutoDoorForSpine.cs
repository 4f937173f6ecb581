namespace orvel.game;

/// <summary>The leaves of a door, which swing anew whenever somebody comes or goes.</summary>
public sealed class MapAutoDoorForSpine : MapDoor
{
    /// <summary>None means whatever skeletons the thing's present look has.</summary>
    public SkeletonRenderer[]? doors { get; set; }

    public string closeAnimName { get; set; } = "still_1";

    public string openAnimName { get; set; } = "still_2";

    public string closeToOpenAnimName { get; set; } = "strike_3";

    public string openToCloseAnimName { get; set; } = "strike_2";

    /// <summary>Returns the play of the first leaf, if there is one.</summary>
    public SkeletonPlay? PlayAnim(string animName)
    {
        SkeletonPlay? first = null;
        foreach (var door in doors ?? [.. Object.GetComponentsInChildren<SkeletonRenderer>().Where(door => door.Has(animName))])
        {
            var play = door.Play(animName);
            first ??= play;
        }

        return first;
    }

    protected override void OnCountChanged(int count)
    {
        var (moving, still) = count > 0 ? (closeToOpenAnimName, openAnimName) : (openToCloseAnimName, closeAnimName);
        PlayAnim(moving)?.Completed += _ => PlayAnim(still);
    }
}
