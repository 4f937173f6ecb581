/*
 * Draws a number from 0 to 99 on three animation tracks: one for a lone digit, two for tens and
 * units. Every way in clamps the number and ends in ShowNumber, which compares it with the last
 * one shown, so that only digits that differ flip.
 */
namespace orvel.game;

/// <summary>An alarm clock. Its face shows the moves that are left on it; the digits flip when they change.</summary>
public sealed class ElementClock : Element
{
    private const int OneTrack = 1, TensTrack = 2, UnitsTrack = 3;

    private int shown = -1;

    public override void UpdateAnimSkin(string? animName = null, bool loop = false, float startTime = 0)
    {
        base.UpdateAnimSkin(animName, loop, startTime);
        if (element is { } clock) ShowNumber(Math.Clamp(clock.subType, 0, 99));
    }

    /// <summary>Shows a number of moves.</summary>
    public override void SetState(int state) => ShowNumber(Math.Clamp(state, 0, 99));

    protected override void InitView()
    {
        // Forgetting the old number first makes the next one draw in full, even if it is the same.
        shown = -1;
        base.InitView();
    }

    private void ShowNumber(int number)
    {
        // Without a skeleton the number is not remembered, so a later call can still draw it.
        if (number == shown || anim is not { } face) return;
        // A place that is not in use counts as -1. From 10 to 9 this plays "one_9" and clears the
        // other two tracks; from 12 to 11 only "units_1" plays, as the tens stay 1.
        Flip(face, OneTrack, "one", shown > 9 ? -1 : shown, number > 9 ? -1 : number);
        Flip(face, TensTrack, "tens", shown > 9 ? shown / 10 : -1, number > 9 ? number / 10 : -1);
        Flip(face, UnitsTrack, "units", shown > 9 ? shown % 10 : -1, number > 9 ? number % 10 : -1);
        shown = number;
    }

    private static void Flip(SkeletonRenderer face, int track, string place, int from, int to)
    {
        if (to < 0) face.ClearTrack(track);
        else if (from != to) face.Play($"{place}_{to}", track: track);
    }
}
