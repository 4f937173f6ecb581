namespace orvel.game;

/// <summary>Shows a hit on a piece and keeps its cells closed while it breaks.</summary>
public class ElimElementCmd : BaseCommand
{
    /// <param name="targetIndex">The level target that the piece counted for, or -1.</param>
    public ElimElementCmd(ElementModel element, int targetIndex)
    {
        this.element = element;
        this.targetIndex = targetIndex;
        isLastHit = element.isDead;
        view = engine.currGridView.GetElement(element);
    }

    protected ElementModel element { get; }

    protected int targetIndex { get; }

    /// <summary>This hit ended the piece. The piece itself can't tell: a later hit may have ended it since.</summary>
    protected bool isLastHit { get; }

    protected IElementView? view { get; }

    public override string ToString() => "ElimElementCmd";

    public override void Start()
    {
        SpecifyCellRecvDelay();
        ShowHit();
    }

    public override void Update(float deltaTime) => Done();

    protected void ShowHit()
    {
        if (element.isTrigger) view?.OnTriggerCDChange();
        if (element.lastHp != element.hp) view?.OnHPChange();
    }

    private void SpecifyCellRecvDelay() =>
        engine.SetCellRecvDelayTime(element.range, ElementRules.Of(element.type).HitDelay);
}
