namespace Velkit.Actions;

/// <content>
/// What actions read and write of an object's look. A missing object or part reads as nothing and takes nothing.
/// </content>
public static partial class CustomActionExtension
{
    public static bool getVisible(this SceneObject? target) => RendererOf(target) is { Enabled: true };

    public static void setVisible(this SceneObject? target, bool curVis)
    {
        if (RendererOf(target) is { } renderer) renderer.Enabled = curVis;
    }

    /// <summary>The alpha of its canvas group, else of what it draws.</summary>
    public static float getOpacity(this SceneObject? target) =>
        target.Exists() && target.GetComponent<CanvasGroup>() is { } group ? group.Alpha : RendererOf(target)?.Tint.A ?? 0;

    public static float getOpacity(this Label? target) => target.Exists() ? target.Tint.A : 0;

    /// <summary>
    /// Fades its canvas group, or else its picture and all below it. An interface image keeps its children as they are.
    /// </summary>
    public static void setOpacity(this SceneObject? target, float curA)
    {
        if (!target.Exists()) return;
        if (target.GetComponent<CanvasGroup>() is { } group)
        {
            group.Alpha = curA;
            return;
        }

        var renderer = RendererOf(target);
        if (renderer != null) renderer.Tint = renderer.Tint.WithAlpha(curA);
        if (renderer is Image) return;
        for (var i = 0; i < target.Children.Count; i++) target.Children[i].setOpacity(curA);
    }

    public static void setTextOpacity(this Label? target, float curA)
    {
        if (target.Exists()) target.Tint = target.Tint.WithAlpha(curA);
    }

    public static void setTextOpacity(this SceneObject? target, float curA) =>
        (RendererOf(target) as Label).setTextOpacity(curA);

    public static Color getColor(this SceneObject? target) => RendererOf(target)?.Tint ?? default;

    public static void setColor(this SceneObject? target, Color curColor)
    {
        if (RendererOf(target) is { } renderer) renderer.Tint = curColor;
    }

    /// <summary>Makes what it and everything below it draws transparent.</summary>
    public static void Hide(this SceneObject? target)
    {
        if (RendererOf(target) is { } renderer) renderer.Tint = renderer.Tint.WithAlpha(0);
        for (var i = 0; i < target?.Children.Count; i++) target.Children[i].Hide();
    }

    /// <summary>The start size of the first particles found in the tree; -1 without any.</summary>
    public static float GetParticleStartSize(this SceneObject target)
    {
        if (target.GetComponent<ParticleSystem>() is { } particles) return particles.StartSize;
        for (var i = 0; i < target.Children.Count; i++)
        {
            if (target.Children[i].GetParticleStartSize() is > 0 and var size) return size;
        }

        return -1;
    }

    public static void SetParticleSize(this SceneObject target, float size)
    {
        if (target.GetComponent<ParticleSystem>() is { } particles) particles.StartSize = size;
        for (var i = 0; i < target.Children.Count; i++) target.Children[i].SetParticleSize(size);
    }

    private static Renderer? RendererOf(SceneObject? target) => target.Exists() ? target.GetComponent<Renderer>() : null;
}
