namespace Stage;

/// <summary>
/// Keeps the pose of a skeleton up to date, but works it out only when somebody looks. Without anything playing, the last
/// pose stays until it is put to rest.
/// </summary>
internal sealed class SkeletonStance
{
    private readonly SkeletonData data;
    private readonly SkeletonTracks tracks;
    private readonly SkeletonPose pose;
    private readonly string?[] shows;
    private SkeletonPose? mixedFrom;
    private float mixAge = float.MaxValue, mixLength;
    private bool isFresh, isHeld;

    public SkeletonStance(SkeletonData data, SkeletonTracks tracks)
    {
        this.data = data;
        this.tracks = tracks;
        pose = new(data);
        shows = new string?[data.Slots.Count];
        Rest();
    }

    public SkeletonPose Pose
    {
        get
        {
            if (!isFresh && !isHeld) Work();
            isFresh = true;
            return pose;
        }
    }

    /// <summary>Everything goes back to how it stands in the data; what plays moves it from there.</summary>
    public void Rest()
    {
        for (var i = 0; i < shows.Length; i++) shows[i] = data.Slots[i].Shows;
        mixAge = float.MaxValue;
        isHeld = isFresh = false;
    }

    public void Show(int slot, string? picture)
    {
        shows[slot] = picture;
        if (isHeld) pose.Show(slot, picture);
        isFresh = false;
    }

    /// <summary>Time went by or was set.</summary>
    public void Age(float seconds)
    {
        mixAge += seconds;
        isFresh = false;
    }

    /// <summary>To be called before what plays changes: the pose flows from how it is now, in so many seconds.</summary>
    public void Flow(float seconds)
    {
        mixAge = float.MaxValue;
        if (seconds > 0)
        {
            var from = Pose;
            mixedFrom ??= new(data);
            mixedFrom.CopyFrom(from);
            mixAge = 0;
            mixLength = seconds;
        }

        isHeld = isFresh = false;
    }

    /// <summary>To be called before the tracks are emptied: the pose stays as it is.</summary>
    public void Hold()
    {
        _ = Pose;
        isHeld = true;
    }

    private void Work()
    {
        pose.Rest(shows);
        for (var track = 0; track < tracks.Count; track++)
        {
            if (tracks[track] is { } play) pose.Apply(play.Data!, play.Place);
        }

        if (mixAge < mixLength) pose.LeanTo(mixedFrom!, 1 - Ease.InOutSine.At(mixAge / mixLength));
        pose.PlaceBones();
    }
}
