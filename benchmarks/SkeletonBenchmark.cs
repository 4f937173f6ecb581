/*
 * Fills the world with 300 copies of one dancing skeleton, whose description is held in the code
 * in place of a file. SetUp puts in an asset store of its own and then creates the renderers;
 * there is no Run here, so the one of the base class is timed.
 */
using Stage;

namespace Benchmarks;

/// <summary>Skeletons that all move, with every bone and picture in use.</summary>
internal sealed class SkeletonBenchmark : Benchmark
{
    public override string Name => "300 skeletons of 8 bones";

    public override void SetUp(World world)
    {
        // Replaces the store that the runner has just set, and comes before the first renderer.
        // The runner sets its own again before the next benchmark.
        AssetStore.Use(new Puppets());
        for (var i = 0; i < 300; i++)
        {
            // Twenty in a row and fifteen rows, by whole division: puppet 45 is in column 5 of row
            // 2, at x = -4.5 and y = -3.6.
            var puppet = new SceneObject("puppet") { LocalPosition = new((i % 20) - 9.5f, (i / 20 * 0.7f) - 5, 0) };
            puppet.AddComponent(new SkeletonRenderer { Skeleton = "puppet", FirstAnimation = "dance" });
        }
    }

    private sealed class Puppets : AssetStore
    {
        /// <summary>
        /// The path is not looked at, so whatever is asked for gets this skeleton. Each animated
        /// track ends on the value it began with, so a repeat would not jump. Some lists end in a
        /// comma, which the reader has to accept.
        /// </summary>
        public override byte[]? Read(string path) => """
            {
              "bones": {
                "root": {}, "hip": { "parent": "root" }, "chest": { "parent": "hip", "at": [0, 20] },
            "head": { "parent": "chest", "at": [0, 20] },
                "armL": { "parent": "chest", "at": [-10, 0] }, "armR": { "parent": "chest", "at": [10, 0] },
                "legL": { "parent": "hip", "at": [-6, -10] }, "legR": { "parent": "hip", "at": [6, -10] },
              },
              "slots": { "root": "root", "hip": "hip", "chest": "chest", "head": "head", 
            "armL": "armL", "armR": "armR", "legL": "legL", "legR": "legR" },
              "skins": { "all": { "root": "a", "hip": "a", "chest": "a", "head": "a",
            "armL": "a", "armR": "a", "legL": "a", "legR": "a" } },
              "animations": { "dance": {
                "root": { "move": [[0, 0, 0], [0.5, 0, 9], [1, 0, 0]] },
                "hip": { "angle": [[0, -9], [0.5, 9], [1, -9]], "scale": [[0, 1, 1], [0.5, 1.1, 0.9, "outBack"], [1, 1, 1]] },
                "chest": { "angle": [[0, 9], [0.5, -9], [1, 9]] },
                "head": { "angle": [[0, -9], [0.5, 9], [1, -9]], "alpha": [[0, 1], [0.5, 0.5], [1, 1]] },
                "armL": { "angle": [[0, 60], [0.3, -30], [1, 60]] }, "armR": { "angle": [[0, -60], [0.3, 30], [1, -60]] },
                "legL": { "angle": [[0, 20], [0.5, -20], [1, 20]] }, "legR": { "angle": [[0, -20], [0.5, 20], [1, -20]] },
              } },
            }
            """u8.ToArray();

        /// <summary>
        /// Claims to have each sprite, to match FindSprite, which answers with the same white one
        /// for whatever name.
        /// </summary>
        public override bool HasSprite(string name) => true;

        public override IReadOnlyList<Sprite> SpritesBelow(string folder) => [];

        protected override Sprite? FindSprite(string name) => Stage.Sprite.White;
    }
}
