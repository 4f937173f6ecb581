/*
 * Checks the number of living particles over time, layers that depend on other layers, copying,
 * and the life of a trail. The constructor puts two effects into an in-memory asset store, and
 * Play finds them by name under "particles/". Counts follow from rate, bursts and life, so the
 * expected numbers change with the JSON. Where a birth or an end falls near the measured moment, a
 * test accepts a range.
 */
using Stage.Tests.Assets;

namespace Stage.Tests.Particles;

public sealed class ParticleTests : IDisposable
{
    private readonly World _world = new() { Log = { Rethrows = true } };

    /// <summary>
    /// Field initializers run before the constructor body, so the world exists by the time the
    /// store is put in use.
    /// </summary>
    public ParticleTests() => AssetStore.Use(new MemoryAssetStore
    {
        ["particles/rain.json"] =
            """{ "sprite": "drop", "rate": 20, "duration": 1, "life": 0.5, "bursts": [[0, 3]], "size": 50 }""",
        ["particles/rocket.json"] = """
            {
              "space": "world",
              "layers": {
                "rocket": { "sprite": "a", "bursts": [[0, 2]], "life": 0.5, "direction": 90, "speed": 100 },
                "tail": { "sprite": "a", "along": "rocket", "rate": 10, "life": 0.1 },
                "stars": { "sprite": "a", "after": "rocket", "bursts": [[0, 5]], "life": 0.3 },
              },
            }
            """,
    });

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Particles_are_born_live_and_end_on_time()
    {
        var rain = Play("rain");
        // A step of no length still fires the burst at time 0.
        _world.Step(0);
        Assert.Equal(3, rain.Count);
        Run(0.4);
        // 20 a second for 0.4 seconds gives 8 more, and nothing has reached its life of 0.5 yet.
        Assert.Equal(3 + 8, rain.Count);
        Run(0.5);
        // At 0.9 seconds the burst is gone and only births of the last 0.5 seconds remain, about
        // 20 * 0.5 = 10.
        Assert.InRange(rain.Count, 9, 10);
        rain.Emits = false;
        Run(0.6);
        Assert.Equal((0, false), (rain.Count, rain.IsPlaying));

        rain.Emits = true;
        rain.Play();
        Assert.True(ParticleSystem.IsAnyPlaying(rain.Object));
        // A second run ends by itself: the last birth comes at 1 second and lives 0.5, which is
        // less than 1.7.
        Run(1.7);
        Assert.False(ParticleSystem.IsAnyPlaying(rain.Object));
    }

    [Fact]
    public void Layers_are_born_along_others_and_after_them()
    {
        var rocket = Play("rocket");
        Run(0.3);
        // Two rockets, each with about 10 * 0.1 = 1 living tail particle.
        Assert.InRange(rocket.Count, 3, 4);
        Run(0.25);
        // Both rockets ended at 0.5 and left 5 stars each; their tails are gone as well. The stars
        // end at 0.8, before the last check.
        Assert.Equal(10, rocket.Count);
        Run(0.3);
        Assert.False(rocket.IsPlaying);
    }

    [Fact]
    public void The_start_size_speaks_for_all_and_a_copy_begins_afresh()
    {
        var rain = Play("rain");
        // The "size" of 50 in the file reads back as 0.5 here.
        Assert.Equal(0.5f, rain.StartSize);
        rain.StartSize = 1;
        Run(0.2);
        var copy = rain.Object.Copy().GetComponent<ParticleSystem>()!;
        // The copy takes over the changed size but none of the living particles; its own burst
        // comes with the next step.
        Assert.Equal((0, 1f), (copy.Count, copy.StartSize));
        _world.Step(0);
        Assert.Equal(3, copy.Count);
    }

    [Fact]
    public void A_trail_follows_and_is_gone_after_its_life()
    {
        new SceneObject("camera").AddComponent(new Camera());
        var thing = new SceneObject("comet");
        var trail = thing.AddComponent(new TrailRenderer { Life = 0.3f });
        for (var i = 0; i < 10; i++)
        {
            thing.LocalPosition = new(i * 0.1f, 0, 0);
            Run(1 / 60.0);
        }

        // Ten frames take about 0.17 seconds, less than the life of 0.3, so the trail is still
        // there.
        Assert.True(IsDrawn());
        trail.Emits = false;
        Run(0.35);
        Assert.False(IsDrawn());

        bool IsDrawn()
        {
            // Collect has to run before the vertices are read. The trail is the only thing here
            // that draws, so any vertex belongs to it.
            _world.Drawing.Collect();
            return _world.Drawing.Vertices.Count > 0;
        }
    }

    private static ParticleSystem Play(string effect) =>
        new SceneObject(effect).AddComponent(new ParticleSystem { Effect = effect });

    private void Run(double seconds) => _world.Run(seconds);
}
