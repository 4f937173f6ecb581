/*
 * Walks a pooled copy and its template side by side and writes the template's values over the
 * copy's, down through the children. PooledObj.Get runs it at each taking, before the copy is
 * woken, so the root's own active flag is left to that caller. Components and children are paired
 * by index, and what the copy has beyond the template's count stays untouched.
 */
namespace orvel.game;

/// <summary>Undoes what a use has changed in a copy of a template: places, sizes, colours, and what its skeletons play.</summary>
internal static class FreshLook
{
    public static void Restore(SceneObject copy, SceneObject template)
    {
        copy.LocalPosition = template.LocalPosition;
        copy.LocalRotation = template.LocalRotation;
        copy.LocalScale = template.LocalScale;
        if (template.UiRect is { } rect && copy.UiRect is { } own)
        {
            own.Pivot = rect.Pivot;
            own.AnchorMin = rect.AnchorMin;
            own.AnchorMax = rect.AnchorMax;
            own.SizeDelta = rect.SizeDelta;
            own.AnchoredPosition = rect.AnchoredPosition;
        }

        for (var i = 0; i < copy.Components.Count && i < template.Components.Count; i++)
        {
            // Equal types make the casts in the component overload hold; a slot that differs is
            // skipped and the next one still tried.
            if (copy.Components[i].GetType() == template.Components[i].GetType())
                Restore(copy.Components[i], template.Components[i]);
        }

        // What a user has hung into it since stands behind the template's own children.
        for (var i = 0; i < copy.Children.Count && i < template.Children.Count; i++)
        {
            // The first differing name ends the pass: with A, B in the template and A, X, B in the
            // copy, only A is restored.
            if (copy.Children[i].Name != template.Children[i].Name) break;
            copy.Children[i].SetActive(template.Children[i].ActiveSelf);
            Restore(copy.Children[i], template.Children[i]);
        }
    }

    private static void Restore(Component copy, Component template)
    {
        copy.Enabled = template.Enabled;
        if (copy is CanvasGroup group) group.Alpha = ((CanvasGroup)template).Alpha;
        if (copy is CurveTemplate flight) flight.Restore((CurveTemplate)template);
        if (copy is Layered layered)
        {
            layered.SortingLayer = ((Layered)template).SortingLayer;
            layered.Order = ((Layered)template).Order;
        }

        if (copy is not Renderer renderer) return;
        var look = (Renderer)template;
        renderer.Tint = look.Tint;
        renderer.Grey = look.Grey;
        renderer.Highlight = look.Highlight;
        renderer.Stencil = look.Stencil;
        renderer.Clip = look.Clip;
        if (copy is ParticleSystem particles) Restore(particles, (ParticleSystem)template);
        if (copy is SkeletonRenderer skeleton) Restore(skeleton, (SkeletonRenderer)template);
    }

    private static void Restore(ParticleSystem copy, ParticleSystem template)
    {
        copy.Emits = template.Emits;
        copy.Speed = template.Speed;
        copy.Length = template.Length;
        copy.StartColor = template.StartColor;
        // With an empty Effect the copy keeps the start size it has.
        if (copy.Effect.Length > 0) copy.StartSize = template.StartSize;
    }

    private static void Restore(SkeletonRenderer copy, SkeletonRenderer template)
    {
        // Handlers go first, so those of the last use don't hear the restart below.
        copy.ClearHandlers();
        copy.Speed = template.Speed;
        copy.FlipX = template.FlipX;
        if (copy.Skeleton.Length == 0) return;
        copy.Skin = template.Skin;
        // Old tracks are dropped before the pose is reset, so that the first animation starts from
        // the setup pose.
        copy.ClearTracks();
        copy.ToSetupPose();
        if (copy.FirstAnimation.Length > 0) copy.Play(copy.FirstAnimation, copy.FirstLoops);
    }
}
