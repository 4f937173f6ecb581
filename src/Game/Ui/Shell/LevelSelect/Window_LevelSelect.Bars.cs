namespace OrvelCore;

/// <content>The bars make way for whatever opens, and the gate for the list of chapters.</content>
public sealed partial class Window_LevelSelect
{
    private const float FoldSeconds = 0.35f;
    private const float HopSeconds = 0.1f;

    public void FoldControl() => MoveBars(true);

    public void UnfoldControl() => MoveBars(false);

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

    private void OpenChapters()
    {
        BTN_Gate.IsInteractable = false;
        BTN_Gate.Object.RunActions(
            new KKEaseSineOut(new KKMoveBy(HopSeconds, new(0, -10, 0))),
            new KKEaseSineInOut(new KKMoveBy(HopSeconds, new(0, 20, 0))),
            new KKEaseSineIn(new KKMoveBy(HopSeconds, new(0, -10, 0))),
            new VaxoCallFunc(() =>
            {
                BTN_Gate.IsInteractable = true;
                if (UI_Manager.Instance.OpenPopUp<SceneObject>(PopUp_ShowLevel.NAME) != null) BTN_Gate.Object.SetActive(false);
            }));
    }
}
