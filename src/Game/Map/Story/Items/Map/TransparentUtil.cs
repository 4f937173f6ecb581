namespace orvel.game;

public static class TransparentUtil
{
    /// <summary>Gives everything that is drawn on an object and below it one alpha.</summary>
    public static void SetTransparent(SceneObject thing, float alpha)
    {
        var parts = thing.Components;
        for (var i = 0; i < parts.Count; i++)
        {
            if (parts[i] is Renderer drawn) drawn.Tint = drawn.Tint.WithAlpha(alpha);
        }

        for (var i = 0; i < thing.Children.Count; i++) SetTransparent(thing.Children[i], alpha);
    }
}
