/*
 * Sets a tiled floor in the world and, on a canvas, a masked bar that fills up while a black
 * screen zooms in and out. The parts run by themselves once Build has started them.
 */
namespace orvel.game;

/// <summary>A hole closes on a tiled floor and a bar, and opens again.</summary>
public sealed class BlackScreenDemo : Demo
{
    public override void Build()
    {
        var floor = new SceneObject("Floor") { LocalScale = new(8.5f, 4.5f, 1) };
        floor.AddComponent(new SpriteRenderer(AssetStore.Current.Sprite("pieces/green")));
        floor.AddComponent(new SpriteTile { Offset = new(0.25f, 0) });

        var canvas = new SceneObject("UI");
        canvas.AddComponent<Canvas>();
        var track = canvas.AddImage("Bar", HouseStyle.Art("bar_back"), 0, -200, 600, 60).Object;
        track.AddComponent<Mask>();
        var fill = track.AddImage("Fill", HouseStyle.Art("bar_fill_green"), 0, 0, 600, 48);
        var bar = new MaskedProgressBar { FillImage = fill, progressSpeed = 0.8f };
        track.AddComponent(bar);
        bar.SetValueTween(1);

        var screen = AssetUtility.InstantiatePrefab("Widgets/BlackScreen")!;
        screen.SetParent(canvas, false);
        // A zoom begins after the first 0.1 seconds, and then about every 3.1, since both waits
        // are part of the loop.
        screen.RepeatForever(
            new KDelayTime(0.1f), new VaxoCallFunc(screen.GetComponent<BlackScreen>()!.ZoomInOut), new KDelayTime(3));
    }
}
