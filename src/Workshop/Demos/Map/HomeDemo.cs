namespace orvel.game;

/// <summary>The home by itself, without title or opening, for a player who is so far as the demo's name says.</summary>
internal sealed class HomeDemo(bool isFinished, Action? then = null) : Demo
{
    public override void Build()
    {
        var game = GameManager.Instance;
        GameConfig.Instance.LoadNow();
        var user = game.User = UserModel.Create(true);
        foreach (var task in isFinished ? TaskConfig.Current.items.Keys.ToList() : [])
        {
            user.GetTaskInfo(task).SetStatus(TaskStatus.Finish, false);
        }

        user.EnergyStatus.FullEnergy();
        EventCutsceneTrigger.SpareGreetings(user);
        GameScene.RegisterAll(World.Current);
        if (then != null)
        {
            EventManager.RegisterEvent(BrumeEnvController.InitFinishedEvent, () => BrumeEnvController.Current!.After(0.5, then));
        }

        game.ChangeScene(SceneType.AreaScene, false);
    }
}
