/*
 * Measures a frame of 2,000 sprites that change their angle each time. SetUp lays them out once;
 * Run turns them, steps the world and collects the drawing, without drawing it to a screen.
 */
using Stage;

namespace Benchmarks;

/// <summary>Turning sprites, drawn through five changes of the stencil.</summary>
internal sealed class SpriteBenchmark : Benchmark
{
    private const int Sprites = 2000, Textures = 10, Stencils = 6;

    private readonly List<SceneObject> _things = [];

    public override string Name => "2,000 turning sprites, 10 textures, 6 stencils";

    public override int Rounds => 500;

    public override void SetUp(World world)
    {
        var sprites = Enumerable.Range(0, Textures)
            .Select(
                number => new Sprite(
                    $"{number}", new Texture($"{number}", 64, 64, () => new byte[64 * 64 * 4]), new(0, 0, 64, 64), new(0.5f)))
            .ToArray();
        for (var i = 0; i < Sprites; i++)
        {
            var thing = new SceneObject("sprite")
            {
                LocalPosition = new((i % 50 * 0.3f) - 7.5f, (i / 50 * 0.2f) - 4, -i * 0.00001f),
            };
            // Neighbours differ in texture, while the stencil value changes slowly: whole division
            // gives 0 for sprites 0 to 333, 1 from 334, and 5 from 1667 to the end.
            thing.AddComponent(
                new SpriteRenderer(sprites[i % Textures])
                {
                    Stencil = new(StencilUse.Mode.OnlyWhereEqual, i * Stencils / Sprites),
                });
            _things.Add(thing);
        }
    }

    public override void Run(World world)
    {
        // A quarter turn for each second of the world's clock, which the step below moves on.
        foreach (var thing in _things) thing.LocalAngle = (float)world.Clock.Now * 90;
        world.Step(1 / 60.0);
        world.Drawing.Collect();
    }
}
