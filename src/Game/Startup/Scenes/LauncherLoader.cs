namespace orvel.game;

/// <summary>Leads from the first scene to the title.</summary>
public sealed class LauncherLoader : Component
{
    protected override void OnCreated()
    {
        foreach (var folder in (string[])["curtain", "title", "ui", "pieces", "effects"]) AssetStore.Current.Prepare(folder);
    }

    protected override void OnFirstFrame() => World.Scenes.LoadInBackground(nameof(SceneType.MenuScene));
}
