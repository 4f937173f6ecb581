/*
 * Plays the story from start to end through the user interface and checks what it leaves behind.
 * In each round the test taps the first button of a ranked list that takes a tap, or opens the
 * task list when the home is at rest, and then moves the clock and the world on. The loop ends
 * when all tasks are finished or the rounds run out; the checks on errors, stars, gifts, events
 * and map objects follow.
 */
namespace Game.Tests.Map;

/// <summary>The whole story, task after task, by the buttons that a player has.</summary>
public sealed class StoryTests : IDisposable
{
    private const string ToTasks = "MapUINormal/Content/Home/Content";

    private readonly World _world = new() { Log = { Rethrows = true } };
    private readonly List<string> _complaints = [];
    private readonly WorldDriver _driver;

    public StoryTests()
    {
        _world.Log.Written += (level, text) => _complaints.AddRange(level == LogLevel.Error ? [text] : []);
        _world.Chance.Seed(3);
        _driver = new(_world);
        WorkshopStart.Run(_world, FileAssetStore.Find());
    }

    private static UserModel User => GameManager.Instance.User!;

    public void Dispose() => _world.Dispose();

    [Theory]
    [InlineData("ModalOverlay")]
    [InlineData("buttonSkip")]
    public void Watched_or_skipped_it_ends_with_everything_built_and_paid_once(string onwards)
    {
        Assert.True(_driver.Until("Btn_Play", 60));
        var tasks = TaskConfig.Current.items;
        var stars = tasks.Values.Sum(task => task.starCost);
        // Exactly the sum of all costs, so the zero at the end fails if a task was paid twice or
        // not at all.
        User.StarInfo.Base = stars;
        // Evaluated anew in each round, because the active tasks change. The order is the
        // priority: general buttons come before those of a task card.
        IEnumerable<string> Buttons() =>
        [
            "Btn_Play", "buttonOk", "buttonConfirm", "continueView", "btn_ok", "buttonFinish",
            "Casino/content", onwards, "T_EntranceMendFloor/Content/Card/buildingButton",
            .. User.GetTasks(TaskStatus.Active, TaskStatus.Build)
                .SelectMany(
                    task => ((string[])["buildfinishButton", "activeFreeButton", "activeButton"])
                        .Select(button => $"{task}/Content/Card/{button}")),
        ];
        bool IsAtRest() =>
            BrumeEnvController.Current is { IsAtRest: true } && !CutsceneManager.IsBlocking && _driver.CanTap(ToTasks);
        bool IsOver() => User.GetTasks(TaskStatus.Finish).Count == tasks.Count && IsAtRest();
        for (var round = 0; round < 200 * tasks.Count && !IsOver(); round++)
        {
            if (Buttons().FirstOrDefault(_driver.CanTap) is { } button) _driver.Tap(button);
            else if (IsAtRest()) _driver.Tap(ToTasks);
            // Builds go by the clock and animations by the steps of the world, so each round has
            // to move both.
            _world.Clock.UtcNow = _world.Clock.UtcNow.AddSeconds(5);
            _driver.Wait(0.4);
        }

        Assert.Empty(_complaints);
        var left = string.Join(", ", User.GetTasks(TaskStatus.Active, TaskStatus.Build));
        Assert.True(IsOver(), $"It stands at {left}, {BrumeEnvController.Current?.Status}.");
        Assert.Equal(0, User.StarInfo.Star);
        Assert.All(["KitchenRoomKettle", "IsDoorwayParasol"],
            thing => Assert.True(User.GetSkinStatus(thing).IsOwnSkin(4), $"No gift brought a {thing}."));
        Assert.All(EventConfig.Current.Items, story => Assert.True(User.IsEventPlayed(story.id), story.id));
        Assert.All(MapManager.Current!.MapObjects.Values.OfType<MapEnviromentObject>(),
            thing => Assert.True(thing.MapObjectItem!.Skin(User) >= 0));
    }
}
