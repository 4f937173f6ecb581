namespace Velkit.Utils;

/// <content>What is drawn by an object and all below it.</content>
public static partial class CustomExtension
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

    /// <summary>Fades skeletons, sprites and texts of the whole tree, and the topmost canvas group of each branch.</summary>
    public static void SetAlpha(this SceneObject? go, float alpha)
    {
        if (go.Exists()) SetAlpha(go, alpha, false);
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
    public static string GetSortingLayer(this SceneObject target) => target.GetComponentInChildren<SkeletonRenderer>()?.SortingLayer ?? "";

    /// <summary>Starts all particles, those of inactive objects included.</summary>
    public static void PlayParticle(this SceneObject target)
    {
        foreach (var particles in target.GetComponentsInChildren<ParticleSystem>(true))
        {
            particles.Emits = true;
            particles.Play();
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

    private static void SetAlpha(SceneObject go, float alpha, bool isInFadedGroup)
    {
        if (go.GetComponent<Renderer>() is SkeletonRenderer or SpriteRenderer or Label)
        {
            var renderer = go.GetComponent<Renderer>()!;
            renderer.Tint = renderer.Tint.WithAlpha(alpha);
        }

        if (!isInFadedGroup && go.GetComponent<CanvasGroup>() is { } group)
        {
            group.Alpha = alpha;
            isInFadedGroup = true;
        }

        for (var i = 0; i < go.Children.Count; i++) SetAlpha(go.Children[i], alpha, isInFadedGroup);
    }
}
