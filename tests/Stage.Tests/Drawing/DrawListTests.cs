/*
 * Checks in which order the world's Drawing calls its renderers, and how it gathers sprites into
 * batches. For the order, Mark places Markers that write their names into the shared list _drawn
 * when they are drawn, and Expect collects a frame and compares that list. The tests of batches
 * and clipping add real sprites and read Batches and Vertices after Collect.
 */
using System.Numerics;

namespace Stage.Tests.Drawing;

public sealed class DrawListTests : IDisposable
{
    private readonly World _world = new() { Log = { Rethrows = true } };
    private readonly List<string> _drawn = [];

    public DrawListTests() => new SceneObject("camera").AddComponent<Camera>();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Layer_then_order_then_depth_decide_what_lies_above()
    {
        // Layers decide first: "below" stays at the bottom in spite of its order 99. Then comes
        // the order, which lifts "ordered" above nearer things. Then the larger z is drawn
        // earlier, and equals keep the order in which they were made.
        Mark("above", layer: "AboveGrid", z: 9);
        Mark("near", z: -19 - 0.00002);
        Mark("nearer", z: -19 - 0.00003);
        Mark("far", z: -19 - 0.00001);
        Mark("first of equals");
        Mark("second of equals");
        Mark("ordered", order: 1, z: 5);
        Mark("below", layer: "Grid", order: 99, z: -9);
        Expect("below, first of equals, second of equals, far, near, nearer, ordered, above");
    }

    [Fact]
    public void A_texture_that_nobody_announced_or_waited_for_is_told_once()
    {
        var late = new List<string>();
        _world.Drawing.Waited += (texture, shownBy) => late.Add($"{texture.Name} of {shownBy.Object.Name}");
        _world.Drawing.Expected.Add(Show("announced"));
        // Being announced spares the small texture a report, but not one of 1024 by 1024.
        _world.Drawing.Expected.Add(Show("large", side: 1024));
        Show("late");
        _world.Drawing.Rehearse();
        // The second rehearsal must add nothing to the list.
        _world.Drawing.Rehearse();
        Assert.Equal(["large of large", "late of late"], late);

        static Texture Show(string name, int side = 4)
        {
            var texture = new Texture(name, side, side, static () => default);
            var sprite = new Sprite(name, texture, new(0, 0, side, side), new(0.5f, 0.5f), 100);
            new SceneObject(name).AddComponent(new SpriteRenderer { Sprite = sprite });
            return texture;
        }
    }

    [Fact]
    public void A_group_stays_together_wherever_it_is_moved()
    {
        var group = new SceneObject("group").AddComponent<SortingGroup>();
        // The orders 10 and -10 count only within the group. Against "outside" with its 5, the
        // group's own order decides, first as it is by default and then as 6.
        Mark("high", group.Object, order: 10);
        Mark("low", group.Object, order: -10);
        Mark("outside", order: 5);
        Expect("low, high, outside");
        group.Order = 6;
        Expect("outside, low, high");
        _world.Scenes.Find("outside")!.SetParent(group.Object);
        Expect("low, outside, high");
        // The names come out as before, but for another reason: without the group each thing is
        // sorted by its own order, -10, 5 and 10.
        group.Enabled = false;
        Expect("low, outside, high");
    }

    [Fact]
    public void A_group_can_follow_the_tree_and_a_group_in_it_stand_alone()
    {
        var group = new SceneObject("group").AddComponent<SortingGroup>();
        // Depth no longer counts: parents come before their children, and siblings follow their
        // index. By depth, "second" with its z of 9 would be drawn first.
        group.DrawsInTreeOrder = true;
        var first = Mark("first", group.Object, z: -5);
        Mark("child", first.Object, z: 5);
        var second = Mark("second", group.Object, z: 9);
        Expect("first, child, second");
        second.Object.SiblingIndex = 0;
        Expect("second, first, child");
        // "first" and its child leave the outer group for the layer Grid, below "second". The new
        // group doesn't draw in tree order, so depth decides in it: the child lies at -5 + 5 = 0,
        // behind its parent at -5.
        first.Object.AddComponent(new SortingGroup { StandsAlone = true, SortingLayer = "Grid" });
        Expect("child, first, second");
    }

    [Fact]
    public void Cameras_see_their_layers_and_groups_may_name_their_camera()
    {
        var camera = _world.Scenes.FindComponent<Camera>()!;
        camera.Layers = ["Default"];
        // The order -1 makes this camera draw before the first one. It sees only UI, yet the group
        // that names it is drawn by it too, although its member is in the layer Default.
        var other = new SceneObject("other").AddComponent(new Camera { Order = -1, Layers = ["UI"] });
        Mark("world");
        Mark("interface", layer: "UI");
        var group = new SceneObject("group").AddComponent(new SortingGroup { Camera = other });
        Mark("in group", group.Object);
        Expect("in group, interface, world");
    }

    [Fact]
    public void Few_batches_carry_many_textures_and_colours()
    {
        var textures = Enumerable.Range(0, 16).Select(number => new Texture($"{number}", 8, 8, () => new byte[256])).ToArray();
        for (var i = 0; i < 400; i++)
        {
            var thing = new SceneObject("piece") { LocalAngle = i };
            // The first 200 pieces take textures 0 to 7 in turn and the others 8 to 15, so two
            // batches of eight are enough. Tint, blending, grey and clip vary from piece to piece
            // or are set on all, and must not split a batch.
            thing.AddComponent(new SpriteRenderer(new("piece", textures[i % 8 + (i / 200 * 8)], new(0, 0, 8, 8), new(0.5f)))
            {
                Tint = new(i / 400f, 1, 1),
                Additive = i % 3 == 0,
                Grey = i % 2,
                Clip = new(-5, -5, 10, 10),
            });
        }

        _world.Drawing.Collect();
        Assert.Equal([8, 8], _world.Drawing.Batches.Select(batch => batch.TextureCount));
        Assert.Equal(1600, _world.Drawing.Vertices.Count);
    }

    [Fact]
    public void Large_pictures_share_their_batches_with_no_other_texture()
    {
        float[] sizes = [1, 1, 9, 9, 1, 1];
        for (var i = 0; i < sizes.Length; i++)
        {
            var texture = new Texture($"{i}", 8, 8, () => new byte[256]);
            // The orders fix what lies above what, so the last two small pictures can't join the
            // first two across the large ones between them.
            new SceneObject("piece").AddComponent(
                new SpriteRenderer(new("piece", texture, new(0, 0, 8, 8), new(0.5f))) { Size = new(sizes[i]), Order = i });
        }

        _world.Drawing.Collect();
        Assert.Equal([2, 1, 1, 2], _world.Drawing.Batches.Select(batch => batch.TextureCount));
    }

    [Fact]
    public void A_clip_rectangle_cuts_pictures_and_their_texture_alike()
    {
        var texture = new Texture("picture", 100, 100, () => default);
        var thing = new SceneObject("thing") { LocalPosition = new(2, 0, 0) };
        // The picture covers x from 0 to 4 and y from -2 to 2, and the clip leaves x from 1 and y
        // up to 0.5. Hence the texture starts at 1/4 across, and its upper edge is at 1.5/4 =
        // 0.375, as it is measured from the top.
        thing.AddComponent(
            new SpriteRenderer(new("picture", texture, new(0, 0, 100, 100), new(0.5f)) { })
            {
                Size = new(4, 4),
                Clip = new(1, -9, 9, 9.5f),
            });
        _world.Drawing.Collect();

        // Sorted and without duplicates, so that neither the sequence of the corners nor a shared
        // corner matters.
        var corners =
            _world.Drawing.Vertices.Distinct().OrderBy(corner => corner.Position.X).ThenBy(corner => corner.Position.Y).ToArray();
        Assert.Equal([new(1, -2), new(1, 0.5f), new(4, -2), new(4, 0.5f)],
            corners.Select(corner => new Vector2(corner.Position.X, corner.Position.Y)));
        Assert.Equal([new(0.25f, 1), new(0.25f, 0.375f), new(1, 1), new(1, 0.375f)], corners.Select(corner => corner.Texture));
    }

    /// <summary>
    /// Collect is what calls Draw, and the list only grows, so it has to be emptied first.
    /// </summary>
    private void Expect(string order)
    {
        _drawn.Clear();
        _world.Drawing.Collect();
        Assert.Equal(order, string.Join(", ", _drawn));
    }

    private Marker Mark(string name, SceneObject? parent = null, string layer = "Default", int order = 0, double z = 0)
    {
        var thing = new SceneObject(name, parent);
        // A float can't hold such depths; objects below others add theirs up in double precision.
        if (z < -1)
        {
            // A depth of -19.00002 becomes a holder at -19 with the thing at -0.00002 in it. Such
            // a thing is therefore a child of the holder and only a grandchild of the given
            // parent.
            thing.SetParent(
                new SceneObject("holder", parent) { LocalPosition = new(0, 0, (float)Math.Round(z)) }, keepWorld: false);
            z -= Math.Round(z);
        }

        thing.LocalPosition = new(0, 0, (float)z);
        return thing.AddComponent(new Marker { Drawn = _drawn, SortingLayer = layer, Order = order });
    }

    private sealed class Marker : Renderer
    {
        public List<string> Drawn = [];

        public override void Draw(DrawBrush brush) => Drawn.Add(Object.Name);
    }
}
