/*
 * Gives RectState a reader and a writer for SizeDelta and leaves the stepping to it; asking for a
 * reverse logs an error and returns null.
 */
namespace Velkit.Actions;

/// <summary>Changes the size delta of an interface rectangle.</summary>
public sealed class KKUISizeChangeTo(float duration, Vector2 size) : KKFiniteTimeAction(duration)
{
    public Vector2 SizeEnd { get; } = size;

    public override CustomActionState StartAction(SceneObject? target) => new RectState(
        this, target, SizeEnd, rect => rect.SizeDelta, (rect, value) => rect.SizeDelta = value);

    public override KKFiniteTimeAction Reverse() => RectState.NoReverse();
}
