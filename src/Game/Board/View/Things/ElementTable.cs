namespace orvel.game;

/// <summary>A table with a plate for each hit point. Lost plates fly off one after the other while the others rattle.</summary>
public sealed class ElementTable : Element
{
    private const int PlateCount = 8;
    private const float ClearingTime = 1;

    /// <summary>The plates of one hit are gone after so many seconds, but never further apart than the second number.</summary>
    private const float DropTime = 0.4f, LongestGap = 0.08f;

    public override void OnHPChange()
    {
        if (element is not { } table || table.hp >= table.lastHp)
        {
            base.OnHPChange();
            return;
        }

        var lost = Math.Min(table.lastHp, PlateCount) - table.hp;
        var gap = Math.Min(DropTime / Math.Max(lost, 1), LongestGap);
        ShowAnim("strike", setUpPose: false);
        grid?.scene?.effects.PlayElimElementEffect(this);
        for (var i = 0; i < lost; i++)
        {
            var plate = table.hp + lost - i;
            Object.RunActions(new KDelayTime(gap * (i + 1)), new VaxoCallFunc(() => anim?.Play("drop" + plate, track: plate)));
        }

        if (!table.isDead) return;
        Object.RunActions(
            new KDelayTime((gap * lost) + 0.15f),
            new VaxoCallFunc(() => ShowAnim("eliminate", setUpPose: false)),
            new KDelayTime(ClearingTime),
            new VaxoCallFunc(DestroySelf));
    }

    protected override void InitView()
    {
        base.InitView();
        for (var plate = Math.Max(model!.hp, 0) + 1; plate <= PlateCount; plate++) anim?.Play("gone" + plate, track: plate);
    }
}
