/*
 * Plays the start of the game from an empty data folder, ending the program in each new step and
 * starting it again. PlayUntilSomethingNew is one such run: it builds a World on the same folder,
 * taps what is offered and returns false when it quits early. The test repeats it until it returns
 * true, then compares the steps cut short with those expected. Only the folder and _cutShort
 * outlast a run.
 */
namespace Game.Tests.Map;

/// <summary>A new player who only clicks what he is shown, and whose program keeps ending.</summary>
public sealed class FirstStepsTests : IDisposable
{
    private readonly string _data = Directory.CreateTempSubdirectory("kestrand-first-").FullName;

    /// <summary>The steps in whose middle the program has been ended.</summary>
    private readonly List<string> _cutShort = [];

    private static UserModel User => GameManager.Instance.User!;

    public void Dispose() => Directory.Delete(_data, true);

    /// <summary>
    /// The argument is what he taps to get on in a scene: the overlay, or the button that skips it.
    /// </summary>
    [Theory]
    [InlineData("ModalOverlay")]
    [InlineData("buttonSkip")]
    public void He_is_picked_up_in_every_step_and_ends_with_a_named_cat_and_a_couch(string onwards)
    {
        // The bound stops a player who never gets through; the message then lists the steps
        // reached so far.
        for (var runs = 0; !PlayUntilSomethingNew(onwards); runs++) Assert.True(runs < 30, string.Join(", ", _cutShort));
        Assert.Superset(
            new HashSet<string>
            {
                "Opening", "Opening InputNameBox", GuideTemplates.Play, GuideTemplates.Tasks,
                GuideTemplates.Pay("T_EntranceSweep"), "Sweep", "Sweep InputNameBox",
                GuideTemplates.PlayAgain, GuideTemplates.TasksAgain, GuideTemplates.Pay("T_EntranceMendCouch"),
                "MendCouch", GuideTemplates.Style, GuideTemplates.Brush,
            },
            _cutShort.ToHashSet());
    }

    /// <summary>
    /// A lesson goes before a scene. A scene with a box gives both names, as "Opening
    /// InputNameBox", and so counts as a step apart from "Opening". With none of them the result is
    /// empty, which is no step.
    /// </summary>
    private static string Step()
    {
        if (TutorialManager.Current?.Tutorial is { } lesson) return lesson.Object.Name;
        var scene = CutsceneManager.Current?.Get(CutsceneStartType.Block);
        return $"{scene?.Object.Name} {UIBoxOverlay.Current?.lastUIBoxOverlayInfo?.Object.Name}".Trim();
    }

    /// <summary>True once he is through.</summary>
    private bool PlayUntilSomethingNew(string onwards)
    {
        using var world = new World { Log = { Rethrows = true } };
        world.Folders.Data = _data;
        world.Log.Written += (level, text) => Assert.True(level != LogLevel.Error, text);
        var driver = new WorldDriver(world);
        WorkshopStart.Run(world, FileAssetStore.Find());
        // Allows 400 times 0.4, or 160 seconds of the world's time. The order of the branches
        // matters: a new step ends the run before anything in it is tapped, and only a step
        // already cut short is played on.
        for (var round = 0; round < 400; round++)
        {
            driver.Wait(0.4);
            if (GameManager.Instance is not { isMapScene: true })
            {
                if (driver.CanTap("Btn_Play")) driver.Tap("Btn_Play");
            }
            else if (Step() is { Length: > 0 } step && !_cutShort.Contains(step))
            {
                _cutShort.Add(step);
                world.Quit();
                return false;
            }
            else if (User.IsCompletedTutorialId(GuideTriggers.SawCouch))
            {
                Assert.True(User.HasObjectName("P0")
                    && User.HasObjectName("C4")
                    && User.GetSkinStatus("EntranceCouch").OwnSkins.Count == 1);
                Assert.Equal((0, 2), (User.StarInfo.Star, User.StarInfo.StarSpent));
                return true;
            }
            else if (driver.CanTap("buttonPlay"))
            {
                // The level itself is other tests' business.
                User.StarInfo.AddStar(1, TrackGotSource.PassLevel);
                // This ends a run without a new entry in _cutShort, so there are more runs than
                // steps. The next one starts with the star earned here.
                world.Quit();
                return false;
            }
            else if (TutorialManager.Current!.Tutorial?.ClickTarget is { IsActive: true } target)
            {
                if (driver.CanTap(target.Path)) driver.Tap(target.Path);
            }
            else if (Array.Find(["buttonOk", onwards, "Casino/content"], driver.CanTap) is { } button)
            {
                // The first name that can be tapped wins, so a box is confirmed before the scene
                // is moved on.
                driver.Tap(button);
            }
        }

        throw new InvalidOperationException($"He is lost at \"{Step()}\", after {string.Join(", ", _cutShort)}.");
    }
}
