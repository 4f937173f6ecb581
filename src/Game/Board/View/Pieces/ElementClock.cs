/*
 * Shows a number from 0 to 99 with digit animations on three tracks: one for numbers below 10, the
 * other two for tens and units. SetNumber, UpdateAnimSkin and PlayCountDownAnim all go through
 * ShowNumber, which remembers the number in _shown and skips a repeat. A countdown sets the new
 * number first and then plays the turning digits over it.
 */
namespace orvel.game;

/// <summary>An alarm clock. Its face shows the moves that are left on it; the digits turn as it runs down.</summary>
public sealed class ElementClock : Element, IClockView
{
    private const int OneTrack = 1, TensTrack = 2, UnitsTrack = 3;

    /// <summary>
    /// -1 lies outside the clamped range, so it matches no number that can be asked for.
    /// </summary>
    private int _shown = -1;

    internal override ElementLook Look => new("Level/Elements/SpineAlarmClock");

    protected override CollectFlight WayToCounter => new(
        EffectController.CURVE_COLLECTION, "show", Hold: 0.84f, HasBurst: true, Trail: CollectFlight.Sparks);

    public override void ShowClickAnim() => ShowAnim("click");

    public override void UpdateAnimSkin(string? animName = null, bool loop = false, float startTime = 0)
    {
        base.UpdateAnimSkin(animName, loop, startTime);
        if (element is { } clock) ShowNumber(Math.Clamp(clock.subType, 0, 99));
    }

    /// <summary>Shows a number of moves.</summary>
    public void SetNumber(int number) => ShowNumber(Math.Clamp(number, 0, 99));

    public void PlayCountDownAnim(int fromNumber, int toNumber)
    {
        // This clears the tracks the new number doesn't use. From 10 to 9 the tens and units go,
        // and then one_10_9 plays on the first track.
        ShowNumber(Math.Clamp(toNumber, 0, 99));
        if (anim is not { } face || toNumber is < 0 or > 98) return;
        if (toNumber < 10)
        {
            face.Play($"one_{fromNumber}_{toNumber}", track: OneTrack);
            return;
        }

        // The tens turn only when they change: 30 to 29 plays tens_3_2 and units_0_9, but 25 to 24
        // just units_5_4.
        if (fromNumber / 10 != toNumber / 10) face.Play($"tens_{fromNumber / 10}_{toNumber / 10}", track: TensTrack);
        face.Play($"units_{fromNumber % 10}_{toNumber % 10}", track: UnitsTrack);
    }

    /// <summary>It goes before its neighbours.</summary>
    public void ShowClockElimAnim(string name)
    {
        QuickChangeZ(-0.01f);
        ShowAnim(name);
        HideNumber(0.4f);
    }

    protected override string SkinOf(ElementModel piece) => "AlarmClock_" + (int)piece.color;

    protected override float ReactToHit(ElementModel piece)
    {
        ShowClockElimAnim("eliminate");
        return 0.57f;
    }

    /// <summary>A clock flies itself.</summary>
    protected override SceneObject MakeFlyingView(ElementModel piece, LevelBoard scene, int index)
    {
        // The clock's own object is handed over instead of a copy, so it must leave the grid's
        // map, and grid must be set.
        OnRecycled();
        grid!.RemoveFromMap(this);
        HideNumber(0);
        return Object;
    }

    protected override void InitView()
    {
        // Reset before the base call, or a number drawn during it could be skipped as already
        // shown.
        _shown = -1;
        base.InitView();
    }

    /// <summary>
    /// Clears the three digit tracks after the delay but leaves _shown alone, so the same number
    /// isn't drawn again until InitView has run.
    /// </summary>
    private void HideNumber(float delay) => Object.RunActions(new KDelayTime(delay), new VaxoCallFunc(() =>
    {
        for (var track = OneTrack; track <= UnitsTrack; track++) anim?.ClearTrack(track);
    }));

    private void ShowNumber(int number)
    {
        // Without a skeleton _shown stays as it was, so a later call can still draw the number.
        if (number == _shown || anim is not { } face) return;
        _shown = number;
        Play(face, OneTrack, number > 9 ? null : $"one_{number}");
        Play(face, TensTrack, number > 9 ? $"tens_{number / 10}" : null);
        Play(face, UnitsTrack, number > 9 ? $"units_{number % 10}" : null);
    }

    private static void Play(SkeletonRenderer face, int track, string? digit)
    {
        if (digit == null) face.ClearTrack(track);
        else face.Play(digit, track: track);
    }
}
