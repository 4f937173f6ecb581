namespace orvel.game;

/// <summary>The end of the toy train's line. Its arch lights up when the train has made it.</summary>
public sealed class ElementTrainStation : Element
{
    private bool _isLit;

    public override void ShowStillAnim() => ShowAnim(_isLit ? "in_1" : "still", _isLit);

    protected override void OnUpdate(float delta)
    {
        if (_isLit || grid?.model?.trainModel.win != true) return;
        _isLit = true;
        ShowAnim("in_2");
        AddAnim("in_1", true);
    }
}
