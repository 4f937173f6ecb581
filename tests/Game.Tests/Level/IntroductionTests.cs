/*
 * Checks the box that shows a recorded move before a level begins. The constructor opens the demo
 * and stops as soon as there is a level controller, which leaves each test to wait for the box, or
 * to set what the player has seen before it comes up. Time passes only through the driver's Until.
 */
namespace Game.Tests.Level;

public sealed class IntroductionTests : IDisposable
{
    private readonly World _world = new() { Log = { Rethrows = true } };
    private readonly WorldDriver _player;

    public IntroductionTests()
    {
        _player = new(_world);
        DemoSet.Open(nameof(IntroductionDemo), _world, FileAssetStore.Find());
        Assert.True(_player.Until(() => LevelController.Current != null));
    }

    /// <summary>
    /// Searched anew at each use, so it turns null once the box has closed.
    /// </summary>
    private static ObstaclesIntroducePanel? Box => World.Current.Scenes.FindComponent<ObstaclesIntroducePanel>();

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// With 0 as the last level shown the box holds the player for 3.85 s; with 5, this level's own
    /// number, it can be left at once.
    /// </summary>
    [Theory]
    [InlineData(0, 3.85)]
    [InlineData(5, 0)]
    public void The_first_viewing_must_be_sat_through_and_then_the_level_begins(int shownLast, double forced)
    {
        var party = (IIntroducesObstacles)ActivityManager.Instance.GetController(ActivityType.Summer_Event_A)!;
        // Must be set before the box opens, since it decides how long the viewing is forced.
        party.lastLevelShowVideoTutorial = shownLast;
        Assert.True(_player.Until(() => Box != null));
        var opened = _world.Clock.Now;
        Assert.True(_player.Until(() => Box!.CanEscape()));
        Assert.InRange(_world.Clock.Now - opened, forced - 0.1, forced + 0.1);
        Assert.Equal(LevelPlayStep.Start, LevelController.Current!.PlayStep);
        // Nothing is pressed here: the box goes by itself, and only then may the player swap.
        Assert.True(_player.Until(() => LevelController.Current!.IsOperatable(true)));
        Assert.Equal((null, 5), (Box, party.lastLevelShowVideoTutorial));
    }

    [Fact]
    public void A_recording_that_does_not_play_holds_nobody_up()
    {
        // No recording has this name, so the button to go on must be usable from the start.
        PopupPanelManager.Current!.ShowObstaclesIntroducePanel("nothing");
        Assert.True(_player.Until(() => Box != null));
        Assert.True(Box!.continueButton.IsInteractable);
    }

    [Fact]
    public void Every_recording_plays()
    {
        Assert.True(_player.Until(() => Box != null));
        foreach (var (name, move) in GameConfig.Instance.GetConfig("RecordedMoves")!.dict!)
        {
            Assert.True(Box!.videoPlayer.Prepare(name), name);
            var arts = Box.Object.GetComponentsInChildren<SkeletonRenderer>();
            // A recording may list its pieces under and over the board; one with neither is itself
            // the single piece, which DefaultIfEmpty supplies below.
            CustomJSONObject?[] layers = [.. move!.Get("under")?.list ?? [], .. move.Get("over")?.list ?? []];
            foreach (var piece in layers.DefaultIfEmpty(move).OfType<CustomJSONObject>())
            {
                var art = arts.First(art => art.Skeleton == piece.GetString("piece", ""));
                // A misspelt animation would otherwise only show as a piece that stands still.
                Assert.True(art.Has(piece.GetString("answer", "")), name);
                Assert.True(art.Data.FindSkin(art.Skin)?.Name == art.Skin, $"{name} shows nothing in the skin \"{art.Skin}\".");
            }
        }
    }
}
