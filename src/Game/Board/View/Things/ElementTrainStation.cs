namespace orvel.game;

/// <summary>The end of the toy train's line. Its arch lights up when the train has made it.</summary>
public sealed class ElementTrainStation : Element
{
    private bool isLit;

    public override void ShowStillAnim() => ShowAnim(isLit ? "in_1" : "still", isLit);

    protected override void OnUpdate(float delta)
    {
        if (isLit || grid?.model?.trainModel.win != true) return;
        isLit = true;
        ShowAnim("in_2");
        AddAnim("in_1", true);
    }
}
