namespace orvel.game;

/// <summary>Something that shakes with each step of its countdown, and looks the readier the less is left of it.</summary>
public abstract class ElementDispenser : Element
{
    private const float StrikeTime = 0.4f, LaunchTime = 0.74f;

    public override void ShowStillAnim()
    {
        var step = element!.triggerCD switch { > 1 => 0, 1 => 2, _ => 3 };
        ShowAnim("still_" + step, true);
    }

    public override void OnTriggerCDChange()
    {
        UpdateAnimSkin("strike");
        Object.RunActions(new KDelayTime(StrikeTime), new VaxoCallFunc(ShowStillAnim));
        base.OnTriggerCDChange();
    }

    public override void ShowTriggerAnim()
    {
        ShowAnim("launch");
        Object.RunActions(new KDelayTime(LaunchTime), new VaxoCallFunc(UpdateView));
    }
}
