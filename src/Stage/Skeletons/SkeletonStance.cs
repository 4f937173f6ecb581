namespace Stage;

/// <summary>
/// Keeps the pose of a skeleton up to date, but works it out only when somebody looks. Without anything playing, the last
/// pose stays until it is put to rest.
/// </summary>
internal sealed class SkeletonStance
{
    private readonly SkeletonData _data;
    private readonly SkeletonTracks _tracks;
    private readonly SkeletonPose _pose;
    private readonly string?[] _shows;
    private SkeletonPose? _mixedFrom;
    private float _mixAge = float.MaxValue, _mixLength;
    private bool _isFresh, _isHeld, _wasSeen;

    public SkeletonStance(SkeletonData data, SkeletonTracks tracks)
    {
        _data = data;
        _tracks = tracks;
        _pose = new(data);
        _shows = new string?[data.Slots.Count];
        Rest();
    }

    public SkeletonPose Pose
    {
        get
        {
            if (!_isFresh && !_isHeld) Work();
            _isFresh = _wasSeen = true;
            return _pose;
        }
    }

    /// <summary>Everything goes back to how it stands in the data; what plays moves it from there.</summary>
    public void Rest()
    {
        for (var i = 0; i < _shows.Length; i++) _shows[i] = _data.Slots[i].Shows;
        _mixAge = float.MaxValue;
        _isHeld = _isFresh = _wasSeen = false;
    }

    public void Show(int slot, string? picture)
    {
        _shows[slot] = picture;
        if (_isHeld) _pose.Show(slot, picture);
        _isFresh = false;
    }

    /// <summary>Time went by or was set.</summary>
    public void Age(float seconds)
    {
        _mixAge += seconds;
        _isFresh = false;
    }

    /// <summary>
    /// To be called before what plays changes: the pose flows from how it is now, in so many seconds. A pose at rest that nobody
    /// has seen is left at once, or it would show for a moment.
    /// </summary>
    public void Flow(float seconds)
    {
        _mixAge = float.MaxValue;
        if (seconds > 0 && _wasSeen)
        {
            var from = Pose;
            _mixedFrom ??= new(_data);
            _mixedFrom.CopyFrom(from);
            _mixAge = 0;
            _mixLength = seconds;
        }

        _isHeld = _isFresh = false;
    }

    /// <summary>To be called before the tracks are emptied: the pose stays as it is.</summary>
    public void Hold()
    {
        _ = Pose;
        _isHeld = true;
    }

    private void Work()
    {
        _pose.Rest(_shows);
        for (var track = 0; track < _tracks.Count; track++)
        {
            if (_tracks[track] is { } play) _pose.Apply(play.Data!, play.Place);
        }

        if (_mixAge < _mixLength) _pose.LeanTo(_mixedFrom!, 1 - Ease.InOutSine.At(_mixAge / _mixLength));
        _pose.PlaceBones();
    }
}
