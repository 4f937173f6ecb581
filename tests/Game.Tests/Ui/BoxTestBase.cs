/*
 * Builds a small world for tests of the interface: the real assets and templates, but scenes with
 * nothing except a camera. A derived test calls AddBox to register a template, Wish to describe
 * how it should open, and the manager in Boxes to show it; Open does all three and waits. Each
 * test gets its own world and data folder, and Dispose removes both.
 */
namespace Game.Tests.Ui;

/// <summary>An empty scene with the whole interface of the game, in which boxes can be opened.</summary>
public abstract class BoxTestBase : IDisposable
{
    protected const double Frame = 1 / 60.0;

    private static readonly FileAssetStore Assets = FileAssetStore.Find();

    protected BoxTestBase()
    {
        // This has to come first, since the steps below reach the game through static entry points
        // that take no world. World and _data are already set, as initializers run before this
        // body.
        World.MakeCurrent();
        World.Folders.Data = _data;
        AssetStore.Use(Assets);
        WorkshopStart.Join(World);
        TemplateBook.RegisterAll(World);
        // Two alike scenes, so that a test can leave "One" for "Two" and see what survives the
        // change.
        foreach (var scene in (string[])["One", "Two"])
            World.Scenes.Register(
                scene, static () => new SceneObject("Main Camera").AddComponent(new Camera { IsMain = true, Size = 5.4f }));
        _ = UIManager.Instance;
        GameConfig.Instance.LoadNow();
        World.Scenes.Load("One");
        World.Step(Frame);
    }

    protected World World { get; } = new() { Log = { Rethrows = true } };

    protected static PopupPanelManager Boxes => PopupPanelManager.Current!;

    protected static SceneObject Holder => UIManager.Instance.GetHolderByType(UIHolderType.Box);

    private readonly string _data = Directory.CreateTempSubdirectory("kestrand-boxes-").FullName;

    public void Dispose()
    {
        World.Dispose();
        Directory.Delete(_data, true);
        GC.SuppressFinalize(this);
    }

    /// <summary>A box without anything in it, made by a template of its own.</summary>
    protected void AddBox(string name, Action<SceneObject>? build = null) => World.Templates.Register("Popup/" + name, root =>
    {
        root.GetUiRect().Stretch();
        // Runs before the panel is added, so a build that throws leaves no PlainBox behind.
        build?.Invoke(root);
        root.AddComponent<PlainBox>();
    });

    protected static PopupPanelAnimInfo Wish(string name, PopupPanelWayType way = PopupPanelWayType.Normal) =>
        new() { popupPanelType = typeof(PlainBox), url = "Popup/" + name, wayType = way };

    /// <summary>Opens a box and waits until it stands.</summary>
    protected PlainBox Open(string name, PopupPanelWayType way = PopupPanelWayType.Normal)
    {
        AddBox(name);
        Boxes.ShowBox(Wish(name, way));
        // One second outlasts the longest way in, 0.85 seconds.
        World.Run(1);
        return Holder.Find(name)!.GetComponent<PlainBox>()!;
    }

    protected sealed class PlainBox : PopupPanel
    {
        public bool TakesKey { get; set; } = true;

        /// <summary>
        /// True means that the key is used up, and the box then closes itself. False leaves the key
        /// to the next box behind.
        /// </summary>
        public override bool CanEscape()
        {
            if (TakesKey) HidePopupPanel(new() { popupPanelType = typeof(PlainBox) });
            return TakesKey;
        }
    }
}
