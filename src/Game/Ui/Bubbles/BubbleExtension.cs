namespace orvel.game;

/// <summary>Hands out the bubbles that hang over things: one of a kind for each thing, used again once it is free.</summary>
public static class BubbleExtension
{
    internal static List<Bubble> All => Bubbles.All;

    internal static List<UiRect> Covers => Bubbles.Covers;

    private static BubbleSet Bubbles => World.Current.Single<BubbleSet>();

    /// <summary>Where bubbles are put from now on: something that fills its canvas. None switches them off.</summary>
    public static void SetBubbleParent(SceneObject? parent) => Bubbles.Parent = parent;

    /// <summary>Something that comes in from the right and lies over the bubbles pushes them aside from now on.</summary>
    public static void MakeWayFor(UiRect thing)
    {
        Covers.RemoveAll(cover => !cover.Exists());
        Covers.Add(thing);
    }

    /// <summary>Gives a kind of bubble another template than the one of its name below "Bubbles/".</summary>
    public static void RegisterBubbleResoucePath<T>(string path) where T : Bubble => Bubbles.Paths[typeof(T)] = path;

    public static string GetBubbleResoucePath<T>() where T : Bubble =>
        Bubbles.Paths.GetValueOrDefault(typeof(T), "Bubbles/" + typeof(T).Name);

    /// <summary>
    /// The bubble over this thing, behind all others; null while there is no place for bubbles, and without a template.
    /// </summary>
    public static T? Bubble<T>(this SceneObject target) where T : Bubble
    {
        var set = Bubbles;
        if (!set.Parent.Exists()) return null;
        set.All.RemoveAll(bubble => !bubble.Exists());
        var known = set.All.OfType<T>().ToList();
        var found = known.Find(bubble => bubble.target == target)
            ?? known.Find(bubble => !bubble.target.Exists())
            ?? set.Make<T>();
        if (found == null) return null;
        found.target = target;
        found.IsOnLeft = false;
        found.Object.SiblingIndex = 0;
        return found;
    }

    /// <summary>The bubbles that are showing over a thing.</summary>
    public static List<Bubble> BubblesOver(this SceneObject target) =>
        Bubbles.All.FindAll(bubble => bubble.Exists() && bubble.target == target && bubble.IsActive);

    /// <summary>Whoever speaks here falls silent.</summary>
    public static void StopBubbles(this SceneObject target)
    {
        foreach (var bubble in target.BubblesOver()) bubble.Stop();
    }

    private sealed class BubbleSet
    {
        public SceneObject? Parent { get; set; }

        public Dictionary<Type, string> Paths { get; } = [];

        public List<Bubble> All { get; } = [];

        public List<UiRect> Covers { get; } = [];

        public T? Make<T>() where T : Bubble
        {
            if (AssetUtility.LoadAsset(GetBubbleResoucePath<T>(), false)?.Copy(Parent).GetComponent<T>() is not { } made)
            {
                return null;
            }

            All.Add(made);
            return made;
        }
    }
}
