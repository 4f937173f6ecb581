using Stage;

namespace Benchmarks;

/// <summary>What a screen full of new things costs when it appears. The figures are for one copy, without its end.</summary>
internal sealed class CopyBenchmark : Benchmark
{
    private readonly List<SceneObject> _copies = [];

    public override string Name => "copying a template of 50 objects";

    public override int Rounds => 1000;

    public override void SetUp(World world) => world.Templates.Register("Tree", root =>
    {
        for (var i = 0; i < 7; i++)
        {
            var branch = new SceneObject($"branch {i}", root);
            branch.AddComponent(new SpriteRenderer(Sprite.White));
            for (var j = 0; j < 6; j++) new SceneObject($"leaf {j}", branch).AddComponent(new BoneFollower { Bone = "tip" });
        }
    });

    public override void Run(World world)
    {
        _copies.Add(world.Templates.Create("Tree")!);
        if (_copies.Count < Rounds) return;
        foreach (var copy in _copies) copy.DestroyNow();
        _copies.Clear();
    }
}
