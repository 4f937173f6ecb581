namespace orvel.game;

/// <summary>
/// The smallest panel that a map can have: the next level's number, and a way to play it. It knows no bonus levels.
/// </summary>
public sealed class MapMain : Component
{
    private int _level = 1;

    public required Label levelNum { get; init; }

    public void UpdateView() => levelNum.Text = $"{_level = GameManager.Instance?.User?.CurrMaxLevel + 1 ?? _level}";

    public void OnPlayClick()
    {
        if (TutorManager.isTutorAct) TutorManager.Instance.TutoDone();
        PopupPanelManager.Current?.ShowStartBox(_level, PopupPanelWayType.Normal, ShowStartBoxReason.fromMapButton);
    }

    protected override void OnCreated() => Subscriptions.Of(this).On(ModelPropKey.UserLevel, UpdateView);
}
