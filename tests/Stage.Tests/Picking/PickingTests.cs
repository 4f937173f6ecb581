/*
 * Checks which object is found under a point when shapes overlap, are scaled or turned, or are
 * switched off.
 */
using System.Numerics;

namespace Stage.Tests.Picking;

public sealed class PickingTests : IDisposable
{
    private readonly World _world = new() { Log = { Rethrows = true } };

    public void Dispose() => _world.Dispose();

    [Fact]
    public void The_topmost_thing_under_a_point_is_picked()
    {
        var low = Thing("low", order: 0, new BoxCollider { Size = new(4, 4) });
        var high = Thing("high", order: 5, new CircleCollider { Radius = 1, Offset = new(1, 0) });
        high.LocalScale = new(2, 2, 1);

        // The scale of 2 also acts on offset and radius: the circle has its middle at (2, 0) and
        // spans x from 0 to 4, while the box ends at 2.
        Assert.Equal("high", _world.Picking.At(new(3.5f, 0))?.Object.Name);
        Assert.Equal(["high", "low"], _world.Picking.All(new(1, 0)).Select(found => found.Object.Name));
        Assert.Equal("low", _world.Picking.At(new(-1.9f, 1.9f))?.Object.Name);
        low.LocalAngle = 45;
        // Turned by 45 degrees the box is a diamond that holds points with |x| + |y| up to about
        // 2.83; this one has 3.8.
        Assert.Null(_world.Picking.At(new(-1.9f, 1.9f)));
        high.SetActive(false);
        Assert.Equal("low", _world.Picking.At(new(1, 0))?.Object.Name);
    }

    private static SceneObject Thing(string name, int order, Collider collider)
    {
        var thing = new SceneObject(name);
        thing.AddComponent(new SpriteRenderer(Sprite.White) { Order = order });
        thing.AddComponent(collider);
        return thing;
    }
}
