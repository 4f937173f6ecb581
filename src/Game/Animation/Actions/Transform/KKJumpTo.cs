/*
 * Turns the end place into a distance once, as the run starts, and leaves the hops to KKJumpBy.
 */
namespace Velkit.Actions;

/// <summary>Jumps to a local place.</summary>
public sealed class KKJumpTo(float duration, Vector3 position, float height, uint jumps)
    : KKJumpBy(duration, position, height, jumps)
{
    protected override Vector3 DeltaFrom(Vector3 start) => Position - start;
}
