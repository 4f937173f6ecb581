namespace OrvelCore;

/// <content>The bars make way for whatever opens, and the gate for the list of chapters.</content>
public sealed partial class Window_LevelSelect
{
    private const float FoldSeconds = 0.35f;

    public void FoldControl() => MoveBars(true);

    public void UnfoldControl() => MoveBars(false);

    public void HideGate() => BTN_Gate.Object.SetActive(false);

    public void ShowGate() => BTN_Gate.Object.SetActive(true);

    private void MoveBars(bool fold)
    {
        if (_isToolBarFold == fold) return;
        _isToolBarFold = fold;
        var way = fold ? 1 : -1;
        Move(TopBar.Object, new(0, 200 * way, 0));
        Move(LeftBar.Object, new(200 * way, 0, 0));
        Move(BottomBar.Object, new(0, -300 * way, 0));
        Move(BTN_Play.Object.Parent!, new(0, -300 * way, 0));
    }

    private static void Move(SceneObject bar, Vector3 way) => bar.RunActions(new KKEaseBackOut(new KKMoveBy(FoldSeconds, way)));

    private void OpenChapters() => BTN_Gate.BounceThen(() =>
    {
        // Another button may have been quicker than the gate.
        if (!_isToolBarFold && UI_Manager.Instance.OpenPopUp<SceneObject>(PopUp_ShowLevel.NAME) != null) HideGate();
    });
}
