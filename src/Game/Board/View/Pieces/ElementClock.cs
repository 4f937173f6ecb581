namespace orvel.game;

/// <summary>An alarm clock. Its face shows the moves that are left on it; the digits flip when they change.</summary>
public sealed class ElementClock : Element, IClockView
{
    private const int OneTrack = 1, TensTrack = 2, UnitsTrack = 3;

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
        OnRecycled();
        grid!.RemoveFromMap(this);
        HideNumber(0);
        return Object;
    }

    protected override void InitView()
    {
        _shown = -1;
        base.InitView();
    }

    private void HideNumber(float delay) => Object.RunActions(new KDelayTime(delay), new VaxoCallFunc(() =>
    {
        for (var track = OneTrack; track <= UnitsTrack; track++) anim?.ClearTrack(track);
    }));

    private void ShowNumber(int number)
    {
        if (number == _shown || anim is not { } face) return;
        Flip(face, OneTrack, "one", _shown > 9 ? -1 : _shown, number > 9 ? -1 : number);
        Flip(face, TensTrack, "tens", _shown > 9 ? _shown / 10 : -1, number > 9 ? number / 10 : -1);
        Flip(face, UnitsTrack, "units", _shown > 9 ? _shown % 10 : -1, number > 9 ? number % 10 : -1);
        _shown = number;
    }

    private static void Flip(SkeletonRenderer face, int track, string place, int from, int to)
    {
        if (to < 0) face.ClearTrack(track);
        else if (from != to) face.Play($"{place}_{to}", track: track);
    }
}
