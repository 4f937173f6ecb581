using System.Numerics;

namespace Stage;

/// <summary>
/// Plays and draws a skeleton, in the world or on a canvas. What it plays starts from the pose at rest; notices come while
/// it updates, also when nothing is drawn.
/// </summary>
[RunsIn(UpdatePhase.Animation)]
public class SkeletonRenderer : Renderer
{
    private string _skeleton = "";
    private string _skin = "";
    private SkeletonData? _data;
    private SkeletonTracks? _tracks;
    private SkeletonStance? _stance;
    private SkeletonSkin? _worn;

    /// <summary>Raised when an animation begins, also one from the queue.</summary>
    public event Action<SkeletonPlay>? Started;

    /// <summary>Raised at the end of an animation, at every loop's end, and at once for one that the skeleton lacks.</summary>
    public event Action<SkeletonPlay>? Completed;

    /// <summary>Raised for the events that stand in the animation, with their names.</summary>
    public event Action<SkeletonPlay, string>? Happened;

    /// <summary>The name of the skeleton file. Another one begins afresh.</summary>
    public string Skeleton
    {
        get => _skeleton;
        set
        {
            if (_skeleton == value) return;
            _skeleton = value;
            _data = null;
            Forget();
        }
    }

    /// <summary>The name of the worn skin. At first it is the first one after "default".</summary>
    public string Skin
    {
        get => _worn?.Name ?? _skin;
        set
        {
            _skin = value;
            if (_tracks != null) Wear();
        }
    }

    /// <summary>What it plays from its first frame on, unless something else plays by then.</summary>
    public string FirstAnimation { get; set; } = "";

    public bool FirstLoops { get; set; } = true;

    /// <summary>How fast all tracks run.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>True lets it run on while the world's time stands still.</summary>
    public bool IsUnscaled { get; set; }

    /// <summary>Looks the other way.</summary>
    public bool FlipX { get; set; }

    /// <summary>Seconds in which one animation flows into the next.</summary>
    public float Mix { get; set; }

    public SkeletonData Data
    {
        get
        {
            Prepare();
            return _data!;
        }
    }

    public IReadOnlyList<SkeletonSkin> Skins => Data.Skins;

    private SkeletonPose Pose => _stance!.Pose;

    /// <summary>The name of what plays on track 0; empty for nothing.</summary>
    public string CurrentAnimation => Current()?.Animation ?? "";

    public bool Has(string animation) => Data.Animations.ContainsKey(animation);

    /// <summary>The length of an animation in seconds; 0 where the skeleton lacks it.</summary>
    public float Duration(string animation) => Data.Animations.TryGetValue(animation, out var found) ? found.Length : 0;

    /// <summary>What plays on a track.</summary>
    public SkeletonPlay? Current(int track = 0) => _tracks?[track];

    /// <summary>
    /// Plays an animation from its start, in place of what the track plays. One that the skeleton lacks is logged once and
    /// counts as complete in the next frame, while the old one goes on.
    /// </summary>
    public SkeletonPlay Play(string animation, bool loops = false, int track = 0) =>
        Prepare().Play(Find(animation), animation, loops, track);

    /// <summary>
    /// Plays an animation once all others of the track are through, and a pause is over. A loop ends with its current round.
    /// </summary>
    public SkeletonPlay Queue(string animation, bool loops = false, float pause = 0, int track = 0) =>
        Prepare().Queue(Find(animation), animation, loops, pause, track);

    /// <summary>Stops everything. The pose stays, or goes back to rest in so many seconds.</summary>
    public void ClearTracks(float mix = 0)
    {
        if (_tracks == null) return;
        if (mix > 0) _stance!.Flow(mix);
        else _stance!.Hold();
        _tracks.Clear();
    }

    /// <summary>Stops one track. The others go on without it; the pose of the last one stays.</summary>
    public void ClearTrack(int track)
    {
        if (_tracks?[track] == null) return;
        if (_tracks.IsAlone(track)) _stance!.Hold();
        else _stance!.Flow(0);
        _tracks.Clear(track);
    }

    /// <summary>Puts bones, colours and pictures back to where they rest. What plays goes on from there.</summary>
    public void ToSetupPose()
    {
        Prepare();
        _stance!.Rest();
    }

    /// <summary>
    /// Shows another picture of the skin in a slot, or none, until the pose is reset or an animation changes it.
    /// </summary>
    public void Show(string slot, string? picture)
    {
        var index = Data.FindSlot(slot);
        if (index >= 0) _stance!.Show(index, picture);
    }

    /// <summary>Runs all tracks by so many seconds at once.</summary>
    public void Advance(float seconds)
    {
        Prepare().Advance(seconds * Speed);
        _stance!.Age(seconds);
    }

    /// <summary>Jumps to a time of what track 0 plays, without notices.</summary>
    public void Seek(float seconds)
    {
        if (Current() is not { } play) return;
        play.Time = seconds;
        _stance!.Age(0);
    }

    /// <summary>Forgets everybody who listens: for things that come back from a pool.</summary>
    public void ClearHandlers()
    {
        Started = Completed = null;
        Happened = null;
    }

    /// <summary>Where a bone stands in the world. Its x axis is the bone's; false where there is no such bone.</summary>
    public bool TryGetBone(string name, out Matrix4x4 toWorld)
    {
        var index = Data.FindBone(name);
        toWorld = index < 0 ? ToWorld() : new Matrix4x4(Pose.Places[index]) * ToWorld();
        return index >= 0;
    }

    /// <summary>How a bone stands on its parent.</summary>
    public BonePose LocalBone(string name)
    {
        var index = Data.FindBone(name);
        return index < 0 ? new() { ScaleX = 1, ScaleY = 1 } : Pose.Bones[index];
    }

    public override void Draw(DrawBrush brush)
    {
        if (_skeleton.Length > 0) SkeletonMesh.Draw(brush, Data, _worn!, Pose, ToWorld());
    }

    internal void RaiseStarted(SkeletonPlay play) => Started?.Invoke(play);

    internal void RaiseEvent(SkeletonPlay play, string name) => Happened?.Invoke(play, name);

    internal void RaiseCompleted(SkeletonPlay play)
    {
        play.HasCompleted = true;
        play.RaiseCompleted();
        Completed?.Invoke(play);
    }

    internal void FlowOn() => _stance!.Flow(Mix);

    protected override void OnCreated()
    {
        if (FirstAnimation.Length > 0 && _skeleton.Length > 0 && Current() == null) Play(FirstAnimation, FirstLoops);
    }

    protected override void OnUpdate(float delta)
    {
        if (_skeleton.Length > 0) Advance(IsUnscaled ? World.Clock.UnscaledDelta : delta);
    }

    protected override void OnCopied()
    {
        if (Current() is { } playing)
        {
            FirstAnimation = playing.Animation;
            FirstLoops = playing.Loops;
        }

        Forget();
    }

    private SkeletonTracks Prepare()
    {
        if (_tracks != null) return _tracks;
        _data ??= AssetStore.Current.Skeleton(_skeleton);
        _tracks = new(this);
        _stance = new(_data, _tracks);
        Wear();
        return _tracks;
    }

    private void Forget()
    {
        _tracks = null;
        _stance = null;
    }

    private void Wear()
    {
        _worn = _data!.FindSkin(_skin);
        if (_worn == null && _skin.Length > 0) Log.ErrorOnce($"The skeleton {_data.Name} has no skin \"{_skin}\".");
        _worn ??= _data.Skins[Math.Min(1, _data.Skins.Count - 1)];
    }

    private SkeletonAnimation? Find(string animation)
    {
        if (_data!.Animations.TryGetValue(animation, out var found)) return found;
        Log.ErrorOnce($"The skeleton {_data.Name} has no animation \"{animation}\".");
        return null;
    }

    private Matrix4x4 ToWorld() =>
        Matrix4x4.CreateScale(FlipX ? -UnitsPerPixel : UnitsPerPixel, UnitsPerPixel, 1) * Object.ToWorld;
}
