/*
 * Each plate has its own animation track and passes from standing to lost to gone. A hit that the
 * table survives marks plates as lost in LosePlates, and OnUpdate drops each when its wait is
 * over. A fatal hit drops all that remain at once. The strike, click and affected animations lead
 * back to the still one when they complete.
 */
namespace orvel.game;

/// <summary>A table with a plate for each hit point. Lost plates fly off one after the other while the others rattle.</summary>
public sealed class ElementTable : Element
{
    private const int PlateCount = 8;
    private const float ClearingTime = 1;

    /// <summary>The plates of one hit are gone after so many seconds, but never further apart than the second number.</summary>
    private const float DropTime = 0.4f, LongestGap = 0.08f;

    /// <summary>
    /// Index 0 is the lowest plate, and those with an index below the hit points stand. Plate i
    /// plays on track i + 1.
    /// </summary>
    private readonly Plate[] _plates = [.. Enumerable.Range(0, PlateCount).Select(_ => new Plate())];

    internal override ElementLook Look => new(Pool: PoolGroup.Table, Flying: static _ => new(ElementType.Table, hp: 0));

    protected override CollectFlight WayToCounter => new(
        EffectController.CURVE_TABLE_FLY, "show", "flying", Delay: 0.52f, Hold: 0.833f, Trail: CollectFlight.Sparks);

    public override Burst? BurstOf(ElementModel piece) =>
        piece.isDead ? new("Effects/Particle/table/table_clear", 1.4f, Delay: 0.4f) : null;

    public override void OnHPChange()
    {
        // Only a loss of hit points is shown; a rise or no change does nothing.
        if (element is not { } table || table.hp >= table.lastHp) return;
        if (table.isDead)
        {
            // Plates still rattling from an earlier hit drop now too, and Drop passes over those
            // already gone.
            for (var i = 0; i < PlateCount; i++) Drop(i);
            ShowAnim("eliminate", setUpPose: false);
            grid?.scene?.effects.PlayElimElementEffect(this);
            SoundManager.Instance?.PlayTableSound(SoundManager.TableSoundType.Collected, 0.12f);
            UpdateLater(ClearingTime);
            return;
        }

        LosePlates(table.hp);
        ShowAnim("strike", setUpPose: false);
        SoundManager.Instance?.PlayTableSound(SoundManager.TableSoundType.Match);
    }

    public override void ShowClickAnim() => ShowAnim("click", setUpPose: false);

    public override void PlayAffectedAni()
    {
        // A strike, a click or the clearing is not interrupted.
        if (CurrentAnim is "still" or "affected" or "idle") base.PlayAffectedAni();
    }

    public override void ShowJump(bool toLeft, float jumpHeightScale)
    {
        if (Jump(0.02f, 1.02f)) PlayAffectedAni();
    }

    protected override void InitView()
    {
        base.InitView();
        // A table that starts with 5 hit points has plates 5 to 7 gone from the outset, without a
        // drop.
        for (var i = Math.Max(model!.hp, 0); i < PlateCount; i++)
        {
            _plates[i].IsGone = true;
            anim?.Play("gone" + (i + 1), track: i + 1);
        }
    }

    protected override void OnUpdate(float delta)
    {
        for (var i = PlateCount - 1; i >= 0; i--)
        {
            var plate = _plates[i];
            if (!plate.IsLost) continue;
            plate.Waited += delta;
            if (plate.Waited > plate.Wait) Drop(i);
        }
    }

    protected override void OnAnimCompleteDelegate(SkeletonPlay play)
    {
        if (play.Animation is "strike" or "click" or "affected") ShowStillAnim();
    }

    /// <summary>Those above the hit points drop from the highest on. What an earlier hit has loosened goes first.</summary>
    private void LosePlates(int hp)
    {
        // Plates that an earlier hit has loosened are not counted, since they already have their
        // time.
        var lost = _plates.Skip(hp).Count(plate => plate is { IsLost: false, IsGone: false });
        // Up to five plates drop 0.08 seconds apart; six drop about 0.067 apart, to fit into 0.4.
        var gap = Math.Min(DropTime / Math.Max(lost, 1), LongestGap);
        var time = 0f;
        for (var i = PlateCount - 1; i >= hp; i--)
        {
            var plate = _plates[i];
            if (plate.IsGone) continue;
            // From 8 to 5, plates 7, 6 and 5 get waits of 0.08, 0.16 and 0.24. If a hit to 3 comes
            // once plate 7 is gone, plate 6 keeps 0.16, plate 5 gets 0.24 again, and plates 4 and
            // 3 get 0.32 and 0.40.
            time = time == 0 && plate.IsLost ? plate.Wait : time + gap;
            plate.Wait = time;
            plate.IsLost = true;
        }
    }

    private void Drop(int index)
    {
        var plate = _plates[index];
        // The check keeps a plate from playing its drop twice.
        if (plate.IsGone) return;
        anim?.Play("drop" + (index + 1), track: index + 1);
        plate.IsLost = false;
        plate.IsGone = true;
    }

    /// <summary>A lost plate rattles for a while before it drops.</summary>
    private sealed class Plate
    {
        public bool IsLost { get; set; }

        public bool IsGone { get; set; }

        public float Wait { get; set; }

        /// <summary>
        /// Counts from the moment the plate is lost, so a later hit does not restart it.
        /// </summary>
        public float Waited { get; set; }
    }
}
