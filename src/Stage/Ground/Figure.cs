namespace Stage;

/// <summary>
/// Shows a walker by a skeleton that is drawn looking right, from the front and (in animations that end in "_back") from behind.
/// It is always in one state. "Stand", "Sit" and those in <see cref="Loops"/> go on; every other plays once and ends in "Stand",
/// or in "Sit" where its name begins so.
/// </summary>
public sealed class Figure : Component
{
    public const string Stand = "Stand", Sit = "Sit", StandUp = "StandUp";

    private const string SitDown = "SitDown";

    /// <summary>Seconds in which one state flows into the next, unless the caller says otherwise.</summary>
    private const float Flow = 0.12f;

    private bool _looksAway;
    private bool _showsBack;

    public required SkeletonRenderer Skeleton { get; init; }

    public required Walker Walker { get; init; }

    public IReadOnlyCollection<string> Loops { get; set; } = [];

    /// <summary>World units by which it is lifted onto a seat.</summary>
    public float SeatLift { get; set; }

    public string State { get; private set; } = Stand;

    public void Play(string state, float flow = Flow)
    {
        if (state == State && IsLooping(state) && Skeleton.Current() != null) return;
        Show(state == Sit && (State == SitDown || !IsSeated(State)) ? SitDown : state, 0, flow);
    }

    /// <summary>Whether it is in a state, or on its way into it.</summary>
    public bool Is(string state) => State == state || (state == Sit && IsSeated(State));

    protected override void OnEnabled() => Show(State, 0, 0);

    protected override void OnLateUpdate(float delta)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Walker.Facing));

        // Straight up or down the screen either side would do, and the figure keeps the one it has.
        if (Math.Abs(sin - cos) > 0.05f) Skeleton.FlipX = sin < cos;
        if (Math.Abs(sin + cos) > 0.05f && _looksAway != sin + cos > 0)
        {
            _looksAway = !_looksAway;
            Show(State, Skeleton.Current()?.Time ?? 0, 0);
        }

        var height = Skeleton.Object.LocalPosition.Y;
        Skeleton.Object.LocalPosition = new(0, height + (((Is(Sit) ? SeatLift : 0) - height) * Math.Min(1, 8 * delta)), 0);
    }

    private static bool IsSeated(string state) => state.StartsWith(Sit, StringComparison.Ordinal);

    private bool IsLooping(string state) => state is Stand or Sit || Loops.Contains(state);

    private void Show(string state, float from, float flow)
    {
        // Front and back have their shoulders mirrored, and can't flow into each other.
        var showsBack = _looksAway && Skeleton.Has(state + "_back");
        Skeleton.Mix = showsBack == _showsBack ? flow : 0;
        State = state;
        _showsBack = showsBack;
        var play = Skeleton.Play(showsBack ? state + "_back" : state, IsLooping(state));
        if (!IsLooping(state)) play.Completed += _ => Show(IsSeated(state) ? Sit : Stand, 0, Flow);
        Skeleton.Seek(from);
    }
}
