/*
 * Brings a script to the home and lets it inspect or change what stands there. PressOnTo is the
 * core: it looks at the screen again and again, taps the first button that leads on, and ends when
 * the map has stayed calm with the target button within reach. GoHome and GoSelect are built on it
 * and on WorldDriver's taps, so they go the way of a player's input. The other steps act directly
 * on the current map, and ShowJump makes such sudden changes visible, also for the step books of
 * events and of the player.
 */
namespace orvel.game;

/// <summary>What scripts may do in the home.</summary>
public sealed class HomeScriptSteps : ScriptStepBook
{
    private const string ToSelect = "MapUINormal/Content/LevelSelect/Content";

    /// <summary>
    /// In seconds. PressOnTo measures it in unscaled time, so a changed game speed doesn't stretch
    /// or shorten it.
    /// </summary>
    private const double LongestWay = 90;

    /// <summary>What leads on towards the home at rest, in the order in which it is tried.</summary>
    public static readonly string[] WaysOn =
        ["Alert_OK/Content/buttonEnsure", "Btn_Play", "buttonOk", "buttonConfirm", "buttonSkip", "continueWord",
            "continueView", "btn_ok", "BTN_Collect", "BTN_Home", "Back/Content", "CloseButton",
            "PropClaimBox/Content/buttonClaim", "MailLetterPaper/Content/buttonClaim"];

    protected override string Help => """
          go-home                  by clicks from anywhere to the home at rest, without its tutorials
          go-select                the same, and on to the level select
          go-map NAME              from the home to another of its maps, open or not
          look THING [SIZE]        put the home's camera on a thing, and zoom
          set styles N             let everything on the map show this style, if it has one
          style THING N            fail unless the thing shows that style
        """;

    /// <summary>
    /// For tests and benchmarks, which run the world themselves: from the title to the level select, without the opening.
    /// </summary>
    public static void PressThroughToSelect(WorldDriver driver)
    {
        // The player is read right after this with no null check, so the wait for the title's
        // button has to come first.
        driver.Until("Btn_Play", LongestWay);
        EventCutsceneTrigger.SpareGreetings(GameManager.Instance.User!);
        driver.Tap("Btn_Play");
        driver.Wait(2);
        driver.Until(ToSelect);
        driver.Tap(ToSelect);
    }

    /// <summary>For a player who knows the way: the tutorials of the first tasks stay away from now on.</summary>
    public static void SendGuideAway()
    {
        // Does nothing while player or tutorial are not there yet, so it can be called at any time
        // and as often as needed.
        GameManager.Instance.User?.AddCompletedTutorialId(GuideTriggers.SawCouch);
        TutorialManager.Current?.Tutorial?.Stop();
    }

    /// <summary>Lets the home show at once what a step has changed, as no player can.</summary>
    internal static void ShowJump()
    {
        // The map is refreshed only if there is one. Callers change their data first and call this
        // last, since what is changed later would not be covered.
        HiddenFrames.Current.Jump();
        MapManager.Current?.UpdateViews();
        MapManager.Current?.BringArtAtOnce();
    }

    /// <summary>
    /// Ends with the level select button in reach but not pressed; GoSelect adds that press.
    /// </summary>
    internal static IEnumerator<Wait?> GoHome() => PressOnTo(ToSelect);

    /// <summary>Presses whatever leads on, until the map rests with this button on it.</summary>
    internal static IEnumerator<Wait?> PressOnTo(string target)
    {
        var driver = new WorldDriver(World.Current);
        var end = Wait.UnscaledSeconds(LongestWay);
        // Three calm looks in a row are needed, because the home can seem at rest for a moment
        // between two windows. One failed look sets the count back to 0. With 0.2 s after each
        // look, the earliest end is about 0.6 s after the first calm one.
        for (var calm = 0; calm < 3;)
        {
            if (end.IsOver)
            {
                // Names the open window in the message, as a box that no entry of WaysOn closes is
                // a likely reason for getting stuck.
                var box = UIBoxOverlay.Current?.lastUIBoxOverlayInfo?.Object.Name ?? "No box";
                throw new ArgumentException($"The home did not come to rest. {box} is open.");
            }

            // Repeated in each round, because player and tutorial may appear only while the loop
            // is under way.
            SendGuideAway();
            calm = BrumeEnvController.Current is { IsAtRest: true } && !CutsceneManager.IsBlocking && driver.CanTap(target)
                ? calm + 1
                : 0;
            // Nothing is pressed once a look was calm, or a button that is still visible could
            // lead away from the home again. Array.Find takes the first match, so the order of
            // WaysOn decides when several buttons can be tapped.
            if (calm == 0 && Array.Find(WaysOn, driver.CanTap) is { } button)
            {
                // The tap is a routine itself and needs several frames, so its waits are handed on
                // one by one.
                for (var tap = driver.Tapping(driver.Locate(button)); tap.MoveNext();) yield return tap.Current;
            }

            yield return Wait.UnscaledSeconds(0.2f);
        }
    }

    private static IEnumerator<Wait?> GoSelect()
    {
        for (var way = GoHome(); way.MoveNext();) yield return way.Current;
        for (var press = WindowScriptSteps.Press(ToSelect); press.MoveNext();) yield return press.Current;
    }

    protected override void AddTo(ScriptSteps steps)
    {
        steps.Add("go-home", _ => GoHome());
        steps.Add("go-select", _ => GoSelect());
        steps.Add("go-map", words => GoMap(words[0]));
        steps.Add("look", Look);
        steps.Add("style", Style);
        steps.AddSwitch("styles", static value => SetStyles(int.Parse(value, System.Globalization.CultureInfo.InvariantCulture)));
    }

    private static void SetStyles(int index)
    {
        // Things with fewer prices than the index keep the style they have: with 3, a thing with
        // two prices is passed over. An index of 0 reaches each thing of the plan.
        foreach (var thing in HomePlan.Current.Areas.SelectMany(area => area.Things).Where(thing => thing.Prices.Count >= index))
            GameManager.Instance.User!.GetSkinStatus(thing.Id).CurrSkin = index;
        ShowJump();
    }

    private static IEnumerator<Wait?> Look(IReadOnlyList<string> words)
    {
        // A missing map and an unknown name end in the same message. As this is an iterator, it
        // throws when the step first runs, not when it is created.
        if (MapManager.Current is not { } map || map.GetMapEnviromentObject(words[0]) is not { } thing)
        {
            throw new ArgumentException($"The map has no {words[0]}.");
        }

        if (words.Count > 1)
        {
            map.mapCamera.SetOrthographicSize(float.Parse(words[1], System.Globalization.CultureInfo.InvariantCulture));
        }

        map.mapCamera.ViewPosition(thing.Middle, 0);
        yield return null;
    }

    private static IEnumerator<Wait?> Style(IReadOnlyList<string> words)
    {
        // Without a map, a thing or a style this is null, which equals no wanted word, so the step
        // fails then too. It also fails unless exactly two words are given.
        var shown = MapManager.Current?.GetMapEnviromentObject(words[0])?.CurrSkin?.Name;
        if (words is not [_, var wanted] || shown != wanted)
        {
            throw new ArgumentException($"{words[0]} shows the style \"{shown}\".");
        }

        yield break;
    }

    private static IEnumerator<Wait?> GoMap(string name)
    {
        var isThere = false;
        // The change of map is handed over as a callback to the loading screen. Its own callback
        // sets the flag that the wait below looks at, so the step ends only once the map has
        // reported its arrival.
        LoadingTips.Instance.Show(
            true, () => BrumeEnvController.Current!.ChangeMap(name, () => isThere = true), LoadingAnimType.MapSwitchAnim);
        yield return Wait.Until(() => isThere);
    }
}
