namespace orvel.game;

/// <summary>A demo that is put together in the first frame, when scenes may be changed and the game started.</summary>
internal sealed class ToolDemo(Action build) : Demo
{
    public override void Build() => new SceneObject("Start").AddComponent(new Starter { build = build });

    private sealed class Starter : Component
    {
        public required Action build { get; init; }

        protected override void OnFirstFrame() => build();
    }
}
