namespace orvel.game;

/// <summary>Leads from the first scene to the title.</summary>
public sealed class LauncherLoader : Component
{
    protected override void OnCreated()
    {
        AssetStore.Current.Prepare("ui");
        AssetStore.Current.Prepare("title");
    }

    protected override void OnFirstFrame() => World.Scenes.LoadInBackground(nameof(SceneType.MenuScene));
}
