namespace orvel.game;

/// <summary>
/// A card beside a race's side button. The player's vehicle goes as far on it as a won level has brought it towards the next
/// present. Then the card leaves by itself.
/// </summary>
public sealed class GainTrip : Component
{
    private const float Pop = 0.25f;
    private const float Departs = 0.6f;
    private const float Arrives = 2.2f;
    private const float Leaves = 3.8f;

    private MapButtonEntryGroup? _row;
    private float _time;
    private int _from;
    private int _gain;
    private int _goal;

    /// <summary>A card is there, or comes in with its row.</summary>
    public static bool IsShowing =>
        World.Current.TryGetSingle<GainTrip>(out var card) && card.Exists() && card._row is not { IsAway: true };

    public required SceneObject Vehicle { get; init; }

    public required Label Count { get; init; }

    /// <summary>Waits at the end of the way, if there is one to be had.</summary>
    public required SkeletonRenderer Present { get; init; }

    /// <summary>Where the vehicle starts, and where the present waits.</summary>
    public required (Vector2 Start, Vector2 End) Way { get; init; }

    /// <summary>How high it hops on its way.</summary>
    public float Hop { get; init; }

    /// <param name="goal">The total that the next present asks for; 0 for none.</param>
    public void Begin(int total, int gain, int goal)
    {
        _from = total - gain;
        _gain = gain;
        _goal = goal;
        Present.Object.SetActive(goal > 0);
        _row = Object.GetComponentInParent<MapButtonEntryGroup>();
        Place();
    }

    protected override void OnCreated() => World.SetSingle(this);

    /// <summary>It waits until its row has come into the window, and goes with it.</summary>
    protected override void OnUpdate(float delta)
    {
        if (_row is { state: not MapButtonEntryGroup.State.Stay } row)
        {
            if (row.IsAway && _time > 0) Object.Destroy();
            return;
        }

        _time += delta;
        if (_time > Leaves) Object.Destroy();
        else Place();
    }

    private void Place()
    {
        var size = Math.Clamp(Math.Min(_time, Leaves - _time) / Pop, 0, 1);
        Object.LocalScale = new(size, size, 1);
        var part = Math.Clamp((_time - Departs) / (Arrives - Departs), 0, 1);
        var done = part * part * (3 - (2 * part));
        var count = _from + (int)MathF.Round(_gain * done);
        Count.Text = _goal > 0 ? $"{count}/{_goal}" : StringUtil.FormatNum(count);

        // Behind the last present there is only the gain to show.
        var at = _goal > 0 ? Math.Min(float.Lerp(_from, _from + _gain, done) / _goal, 1) : float.Lerp(0.2f, 0.8f, done);
        var hop = Hop * MathF.Abs(MathF.Sin(part * 4 * MathF.PI));
        Vehicle.LocalPosition = new(Vector2.Lerp(Way.Start, Way.End, at) + new Vector2(0, hop), 0);
    }
}
