namespace orvel.game;

/// <summary>Offers the back key to everything that is open, from the front to the back.</summary>
public static class EscapeTraverse
{
    /// <summary>True where something took the key.</summary>
    public static bool CanEscape()
    {
        var handlers = World.Current.Scenes.All
            .SelectMany(scene => scene.Roots).SelectMany(root => root.GetComponentsInChildren<IEscape>())
            .OrderBy(handler => LayerOf((Component)handler)).ToList();
        for (var i = handlers.Count - 1; i >= 0; i--)
        {
            if (((Component)handlers[i]).IsLive && handlers[i].CanEscape()) return true;
        }

        return false;
    }

    /// <summary>Inside one canvas, what comes later in the tree lies in front.</summary>
    private static int LayerOf(Component handler)
    {
        var order = 0;
        for (var at = handler.Object; at != null; at = at.Parent)
        {
            if (at.GetComponent<Canvas>() is not { } canvas) continue;
            order = canvas.Order;
            if (canvas.StandsAlone) break;
        }

        return order;
    }
}
