namespace orvel.game;

/// <summary>
/// Shows what a level that was started from the home has brought, one panel after the other, and then leads home.
/// </summary>
public sealed class RewardPanelController(LevelController levelController)
{
    private readonly Queue<Action> _panelTypeActions = new();
    private bool _running;

    public void StartShowRewardPanel()
    {
        _panelTypeActions.Enqueue(ShowNormalPanel);
        Run();
    }

    /// <summary>The panel that was showing has gone.</summary>
    public void FinishOnePanel()
    {
        _running = false;
        Run();
    }

    private void Run()
    {
        if (_running) return;
        if (!_panelTypeActions.TryDequeue(out var action))
        {
            FinishAll();
            return;
        }

        _running = true;
        action();
    }

    private void ShowNormalPanel()
    {
        if (levelController.Exists()) UILevelReward.Show(levelController.StartDelayInfo, levelController.GoldDelayInfo);
        else FinishOnePanel();
    }

    /// <summary>Where a server has another game, the player chooses before the home is built from this one.</summary>
    private static void FinishAll()
    {
        if (!UserSyncChooseBox.CanShowUserSyncChooseBox(static _ => GameManager.Instance.GotoMapScene()))
        {
            GameManager.Instance.GotoMapScene();
        }
    }
}
