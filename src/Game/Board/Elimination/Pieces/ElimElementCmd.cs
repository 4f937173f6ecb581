namespace orvel.game;

/// <summary>Shows a hit on a piece and keeps its cells closed while it breaks.</summary>
public class ElimElementCmd : BaseCommand
{
    /// <param name="targetIndex">The level target that the piece counted for, or -1.</param>
    public ElimElementCmd(ElementModel element, int targetIndex)
    {
        this.element = element;
        this.targetIndex = targetIndex;
        view = engine.currGridView.GetElement(element);
    }

    protected ElementModel element { get; }

    protected int targetIndex { get; }

    protected IElementView? view { get; }

    public override string ToString() => "ElimElementCmd";

    public override void Start()
    {
        engine.SetCellRecvDelayTime(element.range, RecvDelay(element.type));
        ShowHit();
    }

    public override void Update(float deltaTime) => Done();

    protected void ShowHit()
    {
        if (element.isTrigger) view?.OnTriggerCDChange();
        if (element.lastHp != element.hp) view?.OnHPChange();
    }

    /// <summary>Seconds for which the cells of a piece stay closed.</summary>
    private static float RecvDelay(ElementType type) => type switch
    {
        ElementType.AntiqueBox or ElementType.FlyMob => 0.35f,
        ElementType.MiceBox => 0.5f,
        ElementType.FireWork => 1.25f,
        _ => 0.334f,
    };
}
