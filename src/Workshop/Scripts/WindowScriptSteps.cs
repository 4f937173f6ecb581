/*
 * Drives windows and boxes from a script by sending touches and the back key. AddTo gives each
 * word an iterator that yields waits, so nothing in a step runs before the iterator is first moved
 * on. Press and Escape begin with AtRest, and Escape ends with Gone. Both kinds of waiting go
 * through Within, which turns a timeout into an ArgumentException.
 */
namespace orvel.game;

/// <summary>What scripts may do with windows and boxes.</summary>
public sealed class WindowScriptSteps : ScriptStepBook
{
    private const double LongestWait = 30;
    private const int FramesAtRest = 6;

    protected override string Help => """
          press TARGET             wait until it stands still, and click it
          escape TARGET            wait until it stands still, press the back key, and fail unless it goes
          gone TARGET              fail unless it goes
          open NAME                a box or window by the name of its demo, such as boxes/confirm or windows/Shop
        """;

    protected override void AddTo(ScriptSteps steps)
    {
        steps.Add("open", words => Open(Only(words)));
        steps.Add("press", words => Press(Only(words)));
        steps.Add("escape", words => Escape(Only(words)));
        steps.Add("gone", words => Gone(Only(words)));
    }

    /// <summary>
    /// Boxes are looked up first, so a box hides a window demo of the same name.
    /// </summary>
    private static IEnumerator<Wait?> Open(string demo)
    {
        if (BoxShelf.All.TryGetValue(demo, out var open)) open(PopupPanelManager.Current!);
        else if (WindowDemo.Names.Contains(demo)) WindowDemo.Open(demo);
        else throw new ArgumentException($"Known are: {string.Join(", ", BoxShelf.All.Keys.Concat(WindowDemo.Names))}.");
        yield return null;
    }

    internal static IEnumerator<Wait?> Press(string target)
    {
        var driver = new WorldDriver(World.Current);
        yield return AtRest(driver, target);
        var place = driver.Locate(target);
        // The place is taken once, so the finger goes up where it came down; the yield between
        // keeps the two apart.
        driver.World.Input.TouchDown(0, place);
        yield return null;
        driver.World.Input.TouchUp(0, place);
        yield return null;
    }

    private static IEnumerator<Wait?> Escape(string target)
    {
        yield return AtRest(new(World.Current), target);
        World.Current.Input.ReleaseKey(Key.Escape);
        for (var gone = Gone(target); gone.MoveNext();) yield return gone.Current;
    }

    private static IEnumerator<Wait?> Gone(string target)
    {
        var driver = new WorldDriver(World.Current);
        yield return Within(() => !driver.IsThere(target), "It is still there.");
    }

    /// <summary>What still moves in may slip away between the finger's coming down and going up.</summary>
    private static Wait AtRest(WorldDriver driver, string target)
    {
        var last = Vector2.Zero;
        var frames = 0;
        return Within(
            () =>
            {
                // What can't be tapped gives NaN. A distance to NaN is NaN and fails the
                // comparison, so the count is 0 now and at the next check too.
                var place = driver.CanTap(target) ? driver.Locate(target) : new(float.NaN);
                frames = Vector2.Distance(place, last) < 0.1f ? frames + 1 : 0;
                last = place;
                return frames >= FramesAtRest;
            },
            "It did not come to rest where it can be pressed.");
    }

    private static Wait Within(Func<bool> condition, string failure)
    {
        // The clock starts here, so each wait has its own 30 seconds. The condition is asked
        // first, so success at the last check still counts.
        var end = Wait.UnscaledSeconds(LongestWait);
        return Wait.Until(() => condition() || (end.IsOver ? throw new ArgumentException(failure) : false));
    }
}
