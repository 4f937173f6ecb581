namespace orvel.game;

/// <summary>A whole level, played by the robot.</summary>
public class LevelDemo : Demo
{
    /// <summary>What the player has already passed decides which boosters are open.</summary>
    protected virtual int Level => 2;

    protected virtual bool Teaches => false;

    public override void Build() => new SceneObject("Start").AddComponent(new Starter { level = Level, demo = this });

    /// <summary>Goes on once the level is open.</summary>
    protected virtual void Play(LevelController play) => LevelRobot.Switch(true);

    private sealed class Starter : Component
    {
        public required int level { get; init; }

        public required LevelDemo demo { get; init; }

        protected override void OnFirstFrame()
        {
            var world = World;
            GameConfig.Instance.LoadNow();
            GameConfig.Instance.enableTutor = demo.Teaches;
            var game = GameManager.Instance;
            game.User = UserModel.Create(true);
            game.User.LevelStatus.Reset(level);
            game.CurrLevelStatus = game.User.LevelStatus;
            TutorManager.Instance.Init();
            GameScene.RegisterAll(world);
            world.Scenes.Load(nameof(SceneType.PlayScene));
            demo.Play(LevelController.Current!);
        }
    }
}
