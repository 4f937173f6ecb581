/*
 * Walks from an object up through its parents: alphas multiply, one cleared flag is enough to
 * clear the result, and masks narrow the clip.
 */
namespace Stage;

/// <summary>What the groups and masks round an object do to it.</summary>
internal readonly record struct Surroundings(float Alpha, Rect? Clip, bool IsInteractable, bool CatchesPointer)
{
    public static Surroundings Of(SceneObject thing)
    {
        var alpha = 1f;
        Rect? clip = null;
        bool isInteractable = true, catchesPointer = true, hearsGroups = true;
        for (var at = thing; at != null; at = at.Parent)
        {
            // An object's own mask clips only what lies below it.
            if (at.Mask is { IsLive: true } mask && at != thing) clip = clip?.Cut(mask.WorldRect) ?? mask.WorldRect;
            if (!hearsGroups || at.CanvasGroup is not { IsLive: true } group) continue;
            alpha *= group.Alpha;
            isInteractable &= group.IsInteractable;
            catchesPointer &= group.CatchesPointer;
            // Groups higher up no longer count, but the walk goes on because masks there still
            // clip.
            hearsGroups = !group.IgnoresParents;
        }

        return new(alpha, clip, isInteractable, catchesPointer);
    }
}
