namespace Velkit.Utils;

/// <summary>Changes what is drawn by an object and all below it.</summary>
public static class CustomExtension
{
    /// <summary>Puts every skeleton into a skin and an animation; an empty name leaves what is there.</summary>
    public static void InitSpineAnim(this SceneObject go, string skinName, string animName, bool loop)
    {
        foreach (var skeleton in go.GetComponentsInChildren<SkeletonRenderer>())
        {
            if (skinName.Length > 0) skeleton.Skin = skinName;
            if (animName.Length > 0) skeleton.Play(animName, loop);
        }
    }

    /// <summary>Lets every skeleton play an animation afresh, from a time in it.</summary>
    public static void ShowSpineAnim(this SceneObject go, string animName, bool loop = false, float startTime = 0)
    {
        foreach (var skeleton in go.GetComponentsInChildren<SkeletonRenderer>())
        {
            skeleton.ClearTracks();
            skeleton.ToSetupPose();
            skeleton.Play(animName, loop);
            if (startTime > 0) skeleton.Advance(startTime);
        }
    }

    /// <summary>Fades skeletons, sprites and texts of the whole tree. A canvas group fades for all that it holds.</summary>
    public static void SetAlpha(this SceneObject? go, float alpha)
    {
        if (!go.Exists()) return;
        if (go.GetComponent<CanvasGroup>() is { } group)
        {
            group.Alpha = alpha;
            return;
        }

        if (go.GetComponent<Renderer>() is { } renderer and (SkeletonRenderer or SpriteRenderer or Label))
            renderer.Tint = renderer.Tint.WithAlpha(alpha);
        for (var i = 0; i < go.Children.Count; i++) go.Children[i].SetAlpha(alpha);
    }

    /// <summary>Moves the first skeleton and the first sprite to a sorting layer.</summary>
    public static void SetSortingLayer(this SceneObject target, string sName)
    {
        if (target.GetComponentInChildren<SkeletonRenderer>() is { } skeleton) skeleton.SortingLayer = sName;
        if (target.GetComponentInChildren<SpriteRenderer>() is { } sprite) sprite.SortingLayer = sName;
    }

    public static void SetSortingLayer(this Component target, string sName) => target.Object.SetSortingLayer(sName);

    /// <summary>Changes the order of the first skeleton only.</summary>
    public static void SetSortingOrder(this SceneObject target, int order)
    {
        if (target.GetComponentInChildren<SkeletonRenderer>() is { } skeleton) skeleton.Order = order;
    }

    public static void SetSortingOrder(this Component target, int order) => target.Object.SetSortingOrder(order);

    /// <summary>The layer of the first skeleton, or an empty text.</summary>
    public static string GetSortingLayer(this SceneObject target) =>
        target.GetComponentInChildren<SkeletonRenderer>()?.SortingLayer ?? "";

    /// <summary>Starts all particles and lets them emit, those of inactive objects included.</summary>
    public static void PlayParticle(this SceneObject target)
    {
        foreach (var particles in target.GetComponentsInChildren<ParticleSystem>(true))
        {
            particles.Play();
            particles.Emits = true;
            Log.Info("Warning;CustomExtension PlayParticle");
        }
    }

    public static void StopParticle(this SceneObject target)
    {
        foreach (var particles in target.GetComponentsInChildren<ParticleSystem>(true))
        {
            particles.Emits = false;
            particles.Stop();
        }
    }

    /// <summary>A number from 0 up to, but without, the count of calls so far.</summary>
    public static int GetRandomInt() => World.Current.Chance.Int(0, ++World.Current.Single<Calls>().Count);

    private sealed class Calls
    {
        public int Count { get; set; }
    }
}
