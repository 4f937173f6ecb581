/*
 * Measures two parts of life at home: a crowd of people and animals, and the search for ways
 * between rooms. The crowd is only set up here, and the inherited Run steps the world and collects
 * its drawing list. The search builds its house once, then looks for one random way a round and
 * counts the failures for its note.
 */
using System.Numerics;
using orvel.game;
using Stage;

namespace Benchmarks;

/// <summary>A frame of ten people who cross each other's ways, and forty animals among them; all are seen.</summary>
internal sealed class HomeLifeBenchmark : Benchmark
{
    public override string Name => "ten people and forty animals";

    public override void SetUp(World world)
    {
        TemplateBook.RegisterAll(world);
        GameConfig.Instance.LoadNow();
        var grid = new WalkGrid(new(-20, -20, 40, 40));
        foreach (var (i, id) in CharactorTemplates.Ids.Take(10).Index())
        {
            // Starts lie 36 degrees apart and each goal 162 degrees further on. Walker 0 heads for
            // 162, between the starts at 144 and 180, so no goal falls on a start.
            CrowdDemo.AddWalker(id, grid, Ground.Towards(i * 36) * 4, Ground.Towards((i * 36) + 162) * 4);
        }
        // A 4 × 4 pattern with steps of 2, from -3 to 3: i = 6 gives [1, -1].
        var places = string.Join(", ", Enumerable.Range(0, 16).Select(i => $"[{(i % 4 * 2) - 3}, {(i / 4 * 2) - 3}]"));
        AnimalShelf.BuildArea($"""
            "birds": 16, "butterflies": 10, "bees": 8, "perches": [{places}], "flowers": [{places}],
            "rabbit": [[[0, 0], [3, 3]]], "hedgehog": [[[0, 0], [-3, 3]]],
            "crabs": [[[1, 1], [2, 2]], [[-1, 1], [-2, 2]]], "fish": [[0, 2], [2, 0]]
            """);
    }
}

/// <summary>Ways between any two places of sixteen furnished rooms, each with a door to its neighbours.</summary>
internal sealed class FindWayBenchmark : Benchmark
{
    /// <summary>
    /// Rooms counts one side of the house, so there are 4 × 4 rooms of 8 × 8 on a grid of 32 × 32.
    /// </summary>
    private const int Rooms = 4, Room = 8;

    private readonly WalkGrid _grid = new(new(0, 0, Rooms * Room, Rooms * Room));
    private readonly List<Vector2> _corners = [];
    private int _lost;

    public override string Name => "finding a way through a house";

    public override string Note => $"{_lost} not found";

    public override void SetUp(World world)
    {
        world.Chance.Seed(1);
        List<Rect> obstacles = [];
        for (var i = 0; i < Rooms * Rooms; i++)
        {
            var x = i % Rooms * Room;
            var z = i / Rooms * Room;
            // Only the two low sides get walls, as the next room's walls close the others. The
            // gaps from 3 to 4.5 and from 5 to 6.5 are the doors.
            obstacles.AddRange(
                [new(x, z, 3, 0.25f), new(x + 4.5f, z, 3.5f, 0.25f), new(x, z, 0.25f, 5), new(x, z + 6.5f, 0.25f, 1.5f)]);
            obstacles.AddRange(
                Enumerable.Range(0, 6)
                    .Select(_ => new Rect(x + world.Chance.Float(1.5f, 5.5f), z + world.Chance.Float(1.5f, 5.5f), 1, 1)));
        }

        _grid.SetObstacles(obstacles);
    }

    public override void Run(World world)
    {
        // Either end may fall inside a wall or a piece of furniture.
        Vector2 Anywhere() => new(world.Chance.Float(0, Rooms * Room), world.Chance.Float(0, Rooms * Room));
        if (!_grid.FindWay(Anywhere(), Anywhere(), _corners)) _lost++;
    }
}
