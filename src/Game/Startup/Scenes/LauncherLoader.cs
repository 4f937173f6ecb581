namespace orvel.game;

/// <summary>Leads from the first scene to the title.</summary>
public sealed class LauncherLoader : Component
{
    protected override void OnCreated()
    {
        foreach (var folder in (string[])["curtain", "title", "ui", "pieces", "effects"]) AssetStore.Current.Prepare(folder);
    }

    protected override void OnFirstFrame() => StartRoutine(Launch());

    private IEnumerator<Wait?> Launch()
    {
        yield return Wait.Seconds(0.1);
        yield return null;
        World.Scenes.LoadInBackground(nameof(SceneType.MenuScene));
    }
}
