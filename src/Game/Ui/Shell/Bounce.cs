namespace OrvelCore;

/// <summary>A button that nods before it acts.</summary>
internal static class Bounce
{
    private const float Seconds = 0.1f;
    private const float Depth = 10;

    /// <summary>The button can't be used until it is back in its place.</summary>
    public static void BounceThen(this Button button, Action action)
    {
        button.GreysOut = false;
        button.IsInteractable = false;
        button.Object.RunActions(
            new KKEaseSineOut(new KKMoveBy(Seconds, new(0, -Depth, 0))),
            new KKEaseSineInOut(new KKMoveBy(Seconds, new(0, 2 * Depth, 0))),
            new KKEaseSineIn(new KKMoveBy(Seconds, new(0, -Depth, 0))),
            new VaxoCallFunc(() =>
            {
                button.IsInteractable = true;
                action();
            }));
    }
}
