namespace orvel.game;

/// <summary>
/// The home. The map itself comes from the plan; here are its camera and the two canvases with all their panels.
/// </summary>
public sealed class AreaScene : GameScene
{
    public override SceneType Type => SceneType.AreaScene;

    /// <summary>What every map shows beside its rooms. Of the tasks that is the wishing tree, which invites neighbours.</summary>
    internal static string[] Shown =>
    [
        "boxes", "portraits/heads", "tasks/Bedroom", "people", "level", "shell",
        "skinEdit", "tutorials", "curtain", "avatars", "social", "bonus", "sales",
        "ui", "effects", "pieces", "events/eggs", "home/wishes", "LocalMailPhotos", "animals", "worldMap/clouds", ArtOfLanguage,
    ];

    protected override string[] Art => Shown;

    public override void Build()
    {
        var rig = new SceneObject("MapCamera");
        var camera = new Camera { IsMain = true, ClearColor = LoadingParts.Cloth };
        new SceneObject("Main Camera", rig).AddComponent(camera);
        var mapCamera = rig.AddComponent(new MapCamera { camera = camera });

        var ui = new SceneObject("UI").AddComponent<Canvas>();
        ui.Object.AddBox("Bubbles").AddComponent(new SquareFit { Needs = new(1500, 1080) });
        var hud = ui.Object.AddBox(nameof(UIHolderType.HUD));
        hud.GetUiRect().Stretch();
        hud.AddComponent(new SquareFit { Needs = new(TopBarTemplate.FullWidth, 1080) });
        foreach (var panel in MapPanelTemplates.All) World.Current.Templates.Create(panel, hud)!.Name = Path.GetFileName(panel);
        var overlay = new SceneObject("UI-Overlay").AddComponent(new Canvas { Order = UIOrder.Tutorials });
        StoryTemplates.AddSkipButton(overlay.Object);
        GuideTriggers.AddTo(overlay.Object);
        ui.Object.SetActive(false);
        overlay.Object.SetActive(false);

        var story = new SceneObject("Story");
        story.AddComponent(new CutsceneManager { _camera = mapCamera });
        story.AddComponent<EventCutsceneTrigger>();
        new SceneObject("Home")
            .AddComponent(new BrumeEnvController { mapCamera = mapCamera, uiRoot = ui, uiOverlayRoot = overlay });
    }
}
