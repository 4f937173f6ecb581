namespace orvel.game;

/// <summary>Starts the game behind the developers' lists of levels, and shows them when it runs.</summary>
public sealed class QX_ScriptObject : Component
{
    public required SceneObject PlayButton_ { get; init; }

    public required LevelSelectControl levels { get; init; }

    public void GoToSceneLevelSelect()
    {
        PlayButton_.SetActive(false);
        StartRoutine(Launch());
    }

    /// <summary>The whole start, since no level can be entered without a player.</summary>
    private IEnumerator<Wait?> Launch()
    {
        GameManager.Instance.Launch();
        yield return Wait.Until(() => GameManager.Instance.isLaunched);
        levels.Object.SetActive(true);
        levels.Fill();
    }
}
