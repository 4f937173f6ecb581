/*
 * Sends a chest to and fro without end and hangs a speaking notice on it; the canvas is named as
 * the parent of bubbles before the bubble is made.
 */
namespace orvel.game;

/// <summary>A notice hangs over a thing that wanders about, and stays on the screen.</summary>
public sealed class BubbleDemo : Demo
{
    public override void Build()
    {
        var canvas = new SceneObject("UI");
        canvas.AddComponent<Canvas>();
        var chest = Place("chest", -4, -1.5f);
        chest.AddComponent(new SpriteRenderer(AssetStore.Current.Sprite("shell/chest")));
        // The two moves cancel out (12 - 12 and 2 - 2), so the chest is back at (-4, -1.5) after 8
        // seconds and does not drift.
        chest.RepeatForever(
            new KKEaseSineInOut(new KKMoveBy(4, new(12, 2, 0))), new KKEaseSineInOut(new KKMoveBy(4, new(-12, -2, 0))));

        BubbleExtension.SetBubbleParent(canvas);
        chest.RunActions(new VaxoCallFunc(() =>
        {
            var bubble = chest.Bubble<NoticeBubble>()!;
            bubble.offset = new(40, 60);
            bubble.Speak(0.3f, "Twelve more stars, and this chest opens by itself.", false, true);
        }));
    }
}
