using System.Numerics;

namespace Game.Tests.Map;

/// <summary>The whole game, with a player who has seen the opening and stands at home.</summary>
public sealed class HomeGame : IDisposable
{
    public HomeGame(params string[] finishedTasks)
    {
        World.Log.Written += (level, text) => Complaints.AddRange(level == LogLevel.Error ? [text] : []);
        World.Chance.Seed(3);
        Driver = new(World);
        WorkshopStart.Run(World, FileAssetStore.Find());
        Assert.True(Driver.Until("Btn_Play", 60));
        EventCutsceneTrigger.SpareGreetings(User);
        foreach (var task in finishedTasks) User.GetTaskInfo(task).SetStatus(orvel.game.TaskStatus.Finish, false);
        Driver.Wait(1);
        Driver.Tap("Btn_Play");
        Driver.Wait(2);
    }

    public static UserModel User => GameManager.Instance.User!;

    public static BrumeEnvController Home => BrumeEnvController.Current!;

    public static MapManager Map => MapManager.Current!;

    public World World { get; } = new() { Log = { Rethrows = true } };

    public WorldDriver Driver { get; }

    public List<string> Complaints { get; } = [];

    /// <summary>The names of these events, as they come.</summary>
    public static List<string> Listen(params string[] events)
    {
        var heard = new List<string>();
        foreach (var name in events) EventManager.RegisterEvent(name, () => heard.Add(name));
        return heard;
    }

    /// <summary>From pixel to pixel; with the same one twice, a long press.</summary>
    public void Drag(Vector2 from, Vector2 to, double seconds)
    {
        for (var steps = Driver.Dragging(from, to, seconds); steps.MoveNext();) World.Step(1 / 60.0);
    }

    public void Dispose() => World.Dispose();
}
