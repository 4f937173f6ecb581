/*
 * Offers level numbers 1 to 2409 in a recycled list. A tap on a number the level map lacks does
 * nothing; any other goes to the level and hides the panel.
 */
namespace orvel.game;

/// <summary>Numbered buttons, whatever levels there are. Each enters its level at once.</summary>
public sealed class LevelSelect : Component
{
    private const int Count = 2409;

    public required RecycledList list { get; init; }

    public required SceneObject MainCanvas_ { get; init; }

    protected override void OnFirstFrame()
    {
        list.Fill = (index, entry) =>
        {
            entry.GetComponentInChildren<Label>()!.Text = $"Level {index + 1}";
            var button = entry.GetComponent<Button>()!;
            // An entry can be filled again for another number, so its old listener must go first.
            button.RemoveListeners();
            button.Clicked += () => Enter(index + 1);
        };
        list.Count = Count;
    }

    private void Enter(int level)
    {
        if (!GameConfig.Instance.GetLevelMap().ContainsKey(level)) return;
        GameManager.Instance.GotoLevelSceneDirect(level);
        MainCanvas_.SetActive(false);
    }
}
