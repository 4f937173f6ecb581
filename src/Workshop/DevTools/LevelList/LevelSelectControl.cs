/*
 * Gathers the ids from the level map, the side levels and the bonus levels into one sorted array
 * and shows it in a recycled list. Fill() reads the configuration when called, so it has to come
 * after the game's start. A tap resets the level status, shows the start box and lets it bounce
 * in.
 */
namespace orvel.game;

/// <summary>A list of every level there is, of all kinds, by rising id. An entry opens its start box.</summary>
public sealed class LevelSelectControl : Component
{
    private int[] _ids = [];

    public required RecycledList ListView_ { get; init; }

    public void Fill()
    {
        var config = GameConfig.Instance;
        _ids = [.. config.GetLevelMap().Values.Concat(config.GetSideLevelMap()?.Values ?? []).Concat(config.GetBonusLevelList())
            .Select(level => level.id).Distinct().Order()];
        ListView_.Fill = (index, entry) =>
        {
            var id = _ids[index];
            entry.Name = entry.GetComponentInChildren<Label>()!.Text = $"Level {id}";
            var button = entry.GetComponent<Button>()!;
            button.RemoveListeners();
            button.Clicked += () => Open(id);
        };
        ListView_.Count = _ids.Length;
    }

    private static IEnumerator<Wait?> Bounce()
    {
        // The box may not be there right after the call, so it gets one frame to appear; without
        // it the bounce is dropped.
        if (SingleObject.Get<LevelStart>() == null) yield return null;
        if (SingleObject.Get<LevelStart>()?.Object is not { } box) yield break;
        box.LocalScale = Vector3.Zero;
        box.RunAction(new KKEaseBounceOut(new KKScaleTo(0.5f, 1, 1, 1)));
    }

    private void Open(int level)
    {
        GameManager.Instance.User!.LevelStatus.Reset(level + 1);
        PopupPanelManager.Current?.ShowStartBox(level, PopupPanelWayType.Normal, default);
        StartRoutine(Bounce());
    }
}
