namespace orvel.game;

/// <summary>Every box, opened over a garden as the game opens it.</summary>
internal sealed class BoxDemo(string name) : Demo
{
    public const int Level = 5;

    /// <summary>A player who has come far enough to see something.</summary>
    public static void PreparePlayer()
    {
        var user = GameManager.Instance.User = UserModel.Create(true);
        user.LevelStatus.Reset(Level);
        user.EnergyStatus.FullEnergy();
        user.AddStartProp(StartPropType.Square, 3, TrackGotSource.none);
    }

    public override void Build() => new SceneObject("Start").AddComponent(new Starter { box = name });

    private sealed class Starter : Component
    {
        public required string box { get; init; }

        protected override void OnFirstFrame()
        {
            LevelGarden.Build(Camera.Main!.Object);
            GameConfig.Instance.LoadNow();
            PreparePlayer();
            BoxShelf.All[box](PopupPanelManager.Current!);
        }
    }
}
