/*
 * Blocking means no bit outside Block: Task | Tutor is, Point isn't.
 */
namespace orvel.game;

public static class CutsceneStartTypeExtension
{
    /// <summary>None counts as well.</summary>
    public static bool IsBlocking(this CutsceneStartType type) => (type & ~CutsceneStartType.Block) == 0;
}
