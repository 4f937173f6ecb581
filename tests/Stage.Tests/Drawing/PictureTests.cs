/*
 * Draws small scenes and checks the colours of single pixels. The constructor sets up a screen of
 * 160 by 90 pixels and a camera that sees 9 units of height, so one unit is ten pixels and the
 * origin is pixel (80, 45), with y going up. Show adds a sprite, Picture.Of draws the world and
 * returns the pixels, and Letter turns a colour into a character. Magenta is the background, so it
 * marks places where nothing was drawn.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Stage.MonoGame;

namespace Stage.Tests.Drawing;

public sealed class PictureTests : IDisposable
{
    private static readonly Color Red = new(1, 0, 0), Blue = new(0, 0, 1);

    private readonly World _world = new() { Log = { Rethrows = true } };

    public PictureTests()
    {
        _world.Screen.Resize(160, 90);
        new SceneObject("camera").AddComponent(new Camera { Size = 4.5f, ClearColor = new(1, 0, 1) });
    }

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_stencil_mask_shows_only_what_lies_in_its_shape()
    {
        // The orders matter: the disc writes its 2 into the stencil first, then blue covers the
        // screen, then red is drawn only where it finds the 2.
        Show(Disc(), 0, 0, 4, Color.White, -1).Stencil = new(StencilUse.Mode.WriteOnly, 2);
        Show(Sprite.White, 0, 0, 16, Blue, 0);
        Show(Sprite.White, 0, 0, 16, Red, 1).Stencil = new(StencilUse.Mode.OnlyWhereEqual, 2);

        var picture = Picture.Of(_world);
        Assert.Equal(Red, picture.At(80, 45));
        Assert.Equal(Red, picture.At(96, 45));
        // This point is 17 pixels from the middle both ways: within the square of the disc's
        // sprite, but about 24 away and so outside its radius of 20. The empty corners must not
        // write to the stencil.
        Assert.Equal(Blue, picture.At(97, 62));
        Assert.Equal(Blue, picture.At(20, 45));
    }

    [Fact]
    public void A_texture_that_was_announced_is_there_some_frames_later_and_looks_the_same()
    {
        var pixels = new byte[100 * 60 * 4];
        new Random(1).NextBytes(pixels);
        // Makes every point opaque, whatever the random bytes were.
        for (var i = 3; i < pixels.Length; i += 4) pixels[i] = 255;
        var announced = Noise();
        _world.Drawing.IsWatched = true;
        _world.Drawing.Expected.Add(announced);
        // Each picture is one more frame in which the texture can get to the device; the loop
        // gives up after 20 seconds.
        for (var end = DateTime.UtcNow.AddSeconds(20); announced.Device == null && DateTime.UtcNow < end;) Picture.Of(_world);
        Assert.NotNull(announced.Device);

        // Drawn smaller than it is, so that its smaller versions show, too.
        var thing = Show(Whole(announced), 0, 0, 4, Color.White, 0);
        var picture = Picture.Of(_world);
        // The same pixels in a new texture that nobody announced must give exactly the same
        // picture.
        thing.Sprite = Whole(Noise());
        Assert.Equal(Picture.Of(_world).Pixels, picture.Pixels);

        Texture Noise() => new("noise", 100, 60, () => pixels.ToArray());

        static Sprite Whole(Texture texture) => new("noise", texture, new(0, 0, 100, 60), new(0.5f), 100);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_texture_may_change_or_be_let_go_on_its_way_to_the_device(bool changes)
    {
        const int side = 2048;
        var filling = Red;
        var before = new Texture("before", side, side, () => Filled(Blue));
        var texture = new Texture("thing", side, side, () => Filled(filling));
        _world.Drawing.IsWatched = true;
        _world.Drawing.IsCovered = static () => true;
        // Both textures take 16 MB each. They are prepared in memory first and announced in this
        // sequence, so that the single frame below finds them ready to be sent.
        foreach (var each in (Texture[])[before, texture])
        {
            each.Prepare();
            Assert.True(SpinWait.SpinUntil(() => each.IsPrepared, 20_000));
            _world.Drawing.Expected.Add(each);
        }

        Picture.Of(_world);
        if (changes)
        {
            // The texture's loader captures this variable, so from here on it delivers blue.
            // MarkChanged is what tells the texture that its earlier pixels are out of date.
            filling = Blue;
            texture.MarkChanged(0, side);
        }
        else
        {
            _world.Drawing.Expected.Remove(texture);
            _world.Drawing.Unwanted.Add(texture);
        }

        Show(new("thing", texture, new(0, 0, side, side), new(0.5f), side), 0, 0, 4, Color.White, 0);
        // Blue is expected after a change; a texture that was let go must still appear in its red
        // when it is shown after all.
        Assert.Equal(filling, Picture.Of(_world).At(80, 45));

        static byte[] Filled(Color color)
        {
            var pixels = new byte[side * side * 4];
            MemoryMarshal.Cast<byte, uint>(pixels.AsSpan()).Fill(color.Pack());
            return pixels;
        }
    }

    [Fact]
    public void A_mesh_is_drawn_where_its_object_stands()
    {
        // At (2, 0) the triangle spans pixels 100 to 120 across and 45 to 65 up. The first point
        // is inside, the second beyond the slanted side, and the third would be hit only if the
        // object's position were ignored.
        Vector3[] corners = [new(0, 0, 0), new(0, 2, 0), new(2, 0, 0)];
        var mesh = new MeshRenderer { Texture = Sprite.White.Texture, Indices = [0, 1, 2] };
        mesh.Vertices = [.. corners.Select(corner => new Vertex { Position = corner, Texture = new(0.5f), Color = Red.Pack() })];
        new SceneObject("mesh") { LocalPosition = new(2, 0, 0) }.AddComponent(mesh);
        var picture = Picture.Of(_world);
        Assert.Equal("r..", string.Concat(new[] { picture.At(105, 50), picture.At(118, 63), picture.At(85, 50) }.Select(Letter)));
    }

    [Fact]
    public void Rims_keep_their_width_in_every_shape()
    {
        // One pixel is one unit of the world, and ten of the picture. The outer two are rims.
        var row = new Texture(
            "row", 5, 1, () => new byte[] { 0, 0, 255, 255, 0, 0, 0, 255, 255, 255, 255, 255, 255, 0, 0, 255, 0, 255, 0, 255 });
        var thing = Show(new("row", row, new(0, 0, 5, 1), new(0.5f), 1) { Border = new(1, 0, 1, 0) }, 0, 0, 0, Color.White, 0);
        thing.Size = new(11, 4);

        // Eleven units are sampled at their middles. Simple stretches all five points to 2.2 units
        // each. Sliced keeps one unit for each rim and gives the three inner points three units
        // each, while Tiled repeats them three times.
        Expect("bbkkwwwrrgg", SpriteShape.Simple);
        Expect("bkkkwwwrrrg", SpriteShape.Sliced);
        Expect("bkwrkwrkwrg", SpriteShape.Tiled);
        // Six of eleven units stay visible, with the rims as in the sliced picture. The clockwise
        // fill below shows the right half instead, stretched as in the simple one.
        Expect("bkkkww.....", SpriteShape.Filled(SpriteShape.FillFrom.Left, 6 / 11f));
        Expect(".....wwrrrg", SpriteShape.Filled(SpriteShape.FillFrom.Right, 6 / 11f));
        Expect(".....wwrrgg", SpriteShape.Filled(SpriteShape.FillFrom.Clockwise, 0.5f));
        thing.FlipX = true;
        Expect("grrrwwwkkkb", SpriteShape.Sliced);
        thing.Size = new(2, 4);
        // Two units are just enough for the rims, so the middle vanishes. The picture is still
        // flipped, hence green first.
        Expect("....gb.....", SpriteShape.Sliced);

        void Expect(string colours, SpriteShape shape)
        {
            thing.Shape = shape;
            var picture = Picture.Of(_world);
            Assert.Equal(
                colours, string.Concat(Enumerable.Range(0, 11).Select(unit => Letter(picture.At(30 + (unit * 10), 55)))));
        }
    }

    /// <summary>
    /// The first match wins, so white has to be tested before magenta, and both before the single
    /// colours.
    /// </summary>
    private static char Letter(Color color) => color switch
    {
        { R: > 0.5f, G: > 0.5f } => 'w',
        { R: > 0.5f, B: > 0.5f } => '.',
        { R: > 0.5f } => 'r',
        { G: > 0.5f } => 'g',
        { B: > 0.5f } => 'b',
        _ => 'k',
    };

    private static SpriteRenderer Show(Sprite sprite, float x, float y, float size, Color color, int order)
    {
        var thing = new SceneObject("sprite") { LocalPosition = new(x, y, 0) };
        return thing.AddComponent(new SpriteRenderer(sprite) { Size = new(size, size), Tint = color, Order = order });
    }

    private static Sprite Disc()
    {
        const int Size = 64;
        var pixels = new byte[Size * Size * 4];
        for (var i = 0; i < Size * Size; i++)
        {
            // The middle of 64 points is 31.5. Points outside the circle are fully transparent,
            // which gives the mask its shape.
            var isInside = Vector2.Distance(new(i % Size, i / Size), new(31.5f)) < 32;
            pixels.AsSpan(i * 4, 4).Fill(isInside ? (byte)255 : (byte)0);
        }

        return new("disc", new Texture("disc", Size, Size, () => pixels), new(0, 0, Size, Size), new(0.5f));
    }
}
