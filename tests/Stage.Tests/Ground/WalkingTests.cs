/*
 * Sends walkers over a shared grid of 10 by 10 and checks how they pass each other, doors, corners
 * and triggers. Walk puts a walker on the grid and gives it a goal; the tests then call Advance
 * themselves, mostly in steps of 1/60 second, and look at Place after each. Only the trigger test
 * also runs the world, which makes the triggers notice who stands in them. The last test covers
 * random choice and needs no walker.
 */
using System.Numerics;

namespace Stage.Tests.Ground;

public sealed class WalkingTests : IDisposable
{
    private readonly World _world = new();
    private readonly WalkGrid _grid = new(new(0, 0, 10, 10));

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// Meetings head on, crossing at (5, 5), with somebody who stands in the way, and on a slant.
    /// 600 frames at speed 1.7 allow 17 units, about twice the longest way.
    /// </summary>
    [Theory]
    [InlineData(9, 5, 1, 5)]
    [InlineData(5, 1, 5, 9)]
    [InlineData(5, 5, 5, 5)]
    [InlineData(8, 7, 1, 3.5)]
    public void Two_who_meet_pass_each_other_and_arrive(float fromX, float fromZ, float toX, float toZ)
    {
        var one = Walk(new(1, 5), new(9, 5));
        var other = Walk(new(fromX, fromZ), new(toX, toZ));
        var least = float.MaxValue;
        for (var frame = 0; frame < 600; frame++)
        {
            one.Advance(1 / 60f);
            other.Advance(1 / 60f);
            least = Math.Min(least, Vector2.Distance(one.Place, other.Place));
        }

        Assert.Equal((new Vector2(9, 5), new Vector2(toX, toZ)), (one.Place, other.Place));
        // The lower bound shows that they don't walk through each other, the upper one that they
        // do come close and make no wide detour.
        Assert.InRange(least, 0.45f, 1.5f);
    }

    [Fact]
    public void Somebody_who_fills_the_only_door_is_squeezed_past_and_the_wall_is_kept()
    {
        // Two pieces of wall from x 5 to 5.25 leave a door between z 4.5 and 5.5.
        Rect[] walls = [new(5, 0, 0.25f, 4.5f), new(5, 5.5f, 0.25f, 4.5f)];
        _grid.SetObstacles(walls);
        Walk(new(5.1f, 5), new(5.1f, 5)).Stop();
        var walker = Walk(new(2, 1), new(8, 1));
        for (var frame = 0; frame < 900; frame++)
        {
            walker.Advance(1 / 60f);
            // Looked at in each frame, as the final place wouldn't betray a short cut through the
            // wall.
            Assert.DoesNotContain(walls, wall => wall.Contains(walker.Place));
        }

        Assert.Equal(new(8, 1), walker.Place);
    }

    [Theory]
    [InlineData(5, 5)]
    [InlineData(7, 3)]
    public void Two_who_meet_in_a_narrow_door_do_not_stay_there(float fromZ, float toZ)
    {
        _grid.SetObstacles([new(5, 0, 0.25f, 4.5f), new(5, 5.5f, 0.25f, 4.5f)]);
        var one = Walk(new(2, 5), new(8, 5));
        var other = Walk(new(8.25f, fromZ), new(2, toZ));
        for (var frame = 0; frame < 900; frame++)
        {
            one.Advance(1 / 60f);
            other.Advance(1 / 60f);
        }

        Assert.Equal((new Vector2(8, 5), new Vector2(2, toZ)), (one.Place, other.Place));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Two_polite_walkers_let_each_other_round_a_corner_for_half_a_second_and_arrive(bool arePolite)
    {
        // The wall ends at z 6, so both must go round the same end of it from opposite sides.
        _grid.SetObstacles([new(4, 0, 0.5f, 6)]);
        var one = Walk(new(2, 5), new(6.5f, 4.5f));
        var other = Walk(new(6.5f, 5), new(2, 4.5f));
        one.IsPolite = other.IsPolite = arePolite;
        var (waited, bothWaited, least) = (0, 0, float.MaxValue);
        for (var frame = 0; frame < 600; frame++)
        {
            one.Advance(1 / 60f);
            other.Advance(1 / 60f);
            waited += one.IsWaiting || other.IsWaiting ? 1 : 0;
            bothWaited += one.IsWaiting && other.IsWaiting ? 1 : 0;
            least = Math.Min(least, Vector2.Distance(one.Place, other.Place));
        }

        Assert.Equal((new Vector2(6.5f, 4.5f), new Vector2(2, 4.5f)), (one.Place, other.Place));
        Assert.Equal(0, bothWaited);
        // At 60 frames a second, 29 to 62 frames are about half a second to one second. Without
        // politeness nobody waits, and the two come nearer than 0.4.
        Assert.InRange(waited, arePolite ? 29 : 0, arePolite ? 62 : 0);
        Assert.Equal(arePolite, least > 0.4f);
    }

    [Fact]
    public void A_seat_is_reached_from_the_room_and_not_from_the_pocket_behind_it()
    {
        // The two obstacles and the edges of the grid enclose a pocket, x 0 to 1.6 and z 0 to 1.1.
        // The seat at z 1.3 is only 0.2 from it but 0.6 from the room.
        _grid.SetObstacles([new(0, 1.1f, 2, 0.8f), new(1.6f, 0, 0.4f, 1.1f)]);
        List<Vector2> corners = [];
        Assert.True(_grid.FindWay(new(6, 6), new(0.6f, 1.3f), corners));
        // The last corner is left out because the seat itself lies below 2.
        Assert.All(corners[..^1], corner => Assert.True(corner.Y > 2));
    }

    [Fact]
    public void A_trigger_tells_who_comes_and_goes_but_not_who_passes_far_below()
    {
        var heard = new List<string>();
        foreach (var (name, height) in new[] { ("low", 0), ("high", 3) })
        {
            var trigger =
                new SceneObject(name) { Position = Stage.Ground.At(5, 5, height) }
                    .AddComponent(new FloorTrigger { Radius = 0.5f });
            trigger.Entered += _ => heard.Add("in " + name);
            trigger.Left += _ => heard.Add("out " + name);
        }

        var walker = Walk(new(1, 5), new(5, 5));
        walker.Object.AddComponent<FloorBody>();
        _world.Run(0.1);
        // One step of 10 seconds is plenty for the 4 units to the middle of both triggers.
        walker.Advance(10);
        _world.Run(0.1);
        // Switching the walker off counts as leaving.
        walker.Object.SetActive(false);
        _world.Run(0.1);
        Assert.Equal(["in low", "out low"], heard);
    }

    [Fact]
    public void Another_than_the_last_is_drawn_unless_there_is_none()
    {
        var chance = new Chance(1);
        Assert.Equal([0, 2], Enumerable.Range(0, 40).Select(_ => chance.IndexOtherThan(3, 1)).Distinct().Order());
        // What is avoided is the value, so both fives are passed over.
        Assert.Equal([4, 6], Enumerable.Range(0, 40).Select(_ => chance.OtherThan([4, 5, 5, 6], 5)).Distinct().Order());
        Assert.Equal((0, "a"), (chance.IndexOtherThan(1, 0), chance.OtherThan(["a"], "a")));
    }

    private Walker Walk(Vector2 from, Vector2 to)
    {
        var walker = new SceneObject("walker").AddComponent<Walker>();
        walker.Grid = _grid;
        walker.Speed = 1.7f;
        walker.Place = from;
        walker.WalkTo(to);
        return walker;
    }
}
