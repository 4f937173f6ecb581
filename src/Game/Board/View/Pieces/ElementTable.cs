namespace orvel.game;

/// <summary>A table with a plate for each hit point. Lost plates fly off one after the other while the others rattle.</summary>
public sealed class ElementTable : Element
{
    private const int PlateCount = 8;
    private const float ClearingTime = 1;

    /// <summary>The plates of one hit are gone after so many seconds, but never further apart than the second number.</summary>
    private const float DropTime = 0.4f, LongestGap = 0.08f;

    /// <summary>Plates that are still seen on it; those above its hit points wait to drop, the highest first.</summary>
    private int _plates;
    private float _gap, _untilDrop;

    protected override CollectFlight Flight => new(
        EffectController.CURVE_TABLE_FLY, "show", "flying", Delay: 0.52f, Hold: 0.833f, Trail: CollectFlight.Sparks);

    public override Burst? BurstOf(ElementModel piece) =>
        piece.isDead ? new("Effects/Particle/table/table_clear", 1.4f, Delay: 0.4f) : null;

    public override void OnHPChange()
    {
        if (element is not { } table || table.hp >= table.lastHp) return;
        if (table.isDead)
        {
            while (_plates > 0) Drop();
            ShowAnim("eliminate", setUpPose: false);
            grid?.scene?.effects.PlayElimElementEffect(this);
            SoundManager.Instance?.PlayTableSound(SoundManager.TableSoundType.Collected, 0.12f);
            UpdateLater(ClearingTime);
            return;
        }

        _gap = Math.Min(DropTime / (table.lastHp - table.hp), LongestGap);
        if (_plates <= table.lastHp) _untilDrop = _gap;
        ShowAnim("strike", setUpPose: false);
        SoundManager.Instance?.PlayTableSound(SoundManager.TableSoundType.Match);
    }

    public override void ShowClickAnim() => ShowAnim("click", setUpPose: false);

    public override void PlayAffectedAni()
    {
        if (CurrentAnim is "still" or "affected" or "idle") base.PlayAffectedAni();
    }

    public override void ShowJump(bool toLeft, float jumpHeightScale)
    {
        if (Jump(0.02f, 1.02f)) PlayAffectedAni();
    }

    protected override void InitView()
    {
        base.InitView();
        _plates = Math.Clamp(model!.hp, 0, PlateCount);
        for (var plate = _plates + 1; plate <= PlateCount; plate++) anim?.Play("gone" + plate, track: plate);
    }

    protected override void OnUpdate(float delta)
    {
        if (model == null || _plates <= model.hp) return;
        for (_untilDrop -= delta; _untilDrop < 0 && _plates > model.hp; _untilDrop += _gap) Drop();
    }

    protected override void OnAnimCompleteDelegate(SkeletonPlay play)
    {
        if (play.Animation is "strike" or "click" or "affected") ShowStillAnim();
    }

    private void Drop()
    {
        anim?.Play("drop" + _plates, track: _plates);
        _plates--;
    }
}
