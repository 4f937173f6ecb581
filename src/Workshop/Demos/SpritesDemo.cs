/*
 * Lays out six cards, three to a row, and lets one Show method fill each around its middle. Those
 * methods place their sprites once and add to _moves a function for whatever has to change. A
 * single Mover then calls all of these functions each frame with the clock's time. The functions
 * depend on that time alone and keep no state between frames.
 */
namespace orvel.game;

/// <summary>Everything a sprite can do: keep its rims, fill up, shine, turn grey, add light, and be cut by a shape.</summary>
public sealed class SpritesDemo : Demo
{
    private static readonly string[] Sweets = ["red", "blue", "green", "yellow", "purple", "brown", "pink"];

    /// <summary>
    /// Shared with the Mover, which holds this same list rather than a copy.
    /// </summary>
    private readonly List<Action<float>> _moves = [];

    public override void Build()
    {
        (string Caption, Action<Vector3> Show)[] cards =
        [
            ("Rims stay", ShowRims), ("Fills up", ShowFilling), ("Grey and bright", ShowGrey),
            ("Adds light", ShowLight), ("Seen through a shape", ShowThroughAShape), ("Cut by a rectangle", ShowCut),
        ];
        var canvas = new SceneObject("UI").AddComponent<Canvas>().Object;
        for (var i = 0; i < cards.Length; i++)
        {
            // Both divisions of i are whole-numbered: card 4 is in column 4 % 3 = 1 and row 4 / 3
            // = 1, so its middle is (0, 2.9 - 5.1) = (0, -2.2).
            var middle = new Vector3(((i % 3) - 1) * 6, 2.9f - (i / 3 * 5.1f), 0);
            Show("ui/panel", middle, order: -2, size: new(5.6f, 4)).Shape = SpriteShape.Sliced;
            // A unit of the world is counted as 100 on the canvas, so the caption sits 2.4 units
            // below the middle, under a panel that reaches 2 units down.
            canvas.AddCaption("Caption", cards[i].Caption, middle.X * 100, (middle.Y * 100) - 240, 560, 70, 46, "#123a52");
            cards[i].Show(middle);
        }

        Place("mover", 0, 0).AddComponent(new Mover { Moves = _moves });
    }

    /// <summary>
    /// Goes from -1 to 1 and back once in about 3.14 seconds; callers shift and scale it to the
    /// range they need.
    /// </summary>
    private static float Swing(float time) => MathF.Sin(time * 2);

    private static SpriteRenderer Show(string sprite, Vector3 at, int order = 0, Vector2? size = null) =>
        Place(sprite, at.X, at.Y)
            .AddComponent(new SpriteRenderer(AssetStore.Current.Sprite(sprite)) { Order = order, Size = size });

    private void ShowRims(Vector3 middle)
    {
        var button = Show("ui/button_gold", middle);
        button.Shape = SpriteShape.Sliced;
        // The width moves between 2.4 and 4.4 and the height between 1.5 and 2.5, a second apart
        // in phase, so the rims are seen under uneven stretching.
        _moves.Add(time => button.Size = new(3.4f + Swing(time), 2 + (Swing(time + 1) / 2)));
    }

    private void ShowFilling(Vector3 middle)
    {
        Show("ui/bar_back", middle - Vector3.UnitY, size: new(4.4f, 0.56f)).Shape = SpriteShape.Sliced;
        var bar = Show("ui/bar_fill_green", middle - Vector3.UnitY, order: 1, size: new(4.24f, 0.4f));
        // The grey sweet lies still under the coloured one, so the part not yet filled shows as
        // grey.
        Show("pieces/purple", middle + new Vector3(0, 0.4f, 0), size: new(2, 2)).Grey = 1;
        var clock = Show("pieces/purple", middle + new Vector3(0, 0.4f, 0), order: 1, size: new(2, 2));
        // The share filled goes from 0 to 1 in 2.5 seconds and starts over: at 6 seconds it is 2.4
        // % 1 = 0.4.
        _moves.Add(time => bar.Shape = SpriteShape.Filled(SpriteShape.FillFrom.Left, time / 2.5f % 1));
        _moves.Add(time => clock.Shape = SpriteShape.Filled(SpriteShape.FillFrom.Clockwise, time / 2.5f % 1));
    }

    private void ShowGrey(Vector3 middle)
    {
        for (var i = 0; i < 6; i++)
        {
            // A for loop has one i for all its lambdas, which would read 6 once the loop is over.
            // The copy gives each sweet its own phase.
            var shift = i;
            var sweet = Show("pieces/" + Sweets[i], middle + new Vector3(((i % 3) - 1) * 1.55f, 0.72f - (i / 3 * 1.45f), 0));
            // The upper row's grey covers 0 to 1; the lower row's highlight only 0 to 0.5.
            if (i < 3) _moves.Add(time => sweet.Grey = (Swing(time + shift) + 1) / 2);
            else _moves.Add(time => sweet.Highlight = (Swing(time + shift) + 1) / 4);
        }
    }

    private void ShowLight(Vector3 middle)
    {
        var night = Show("ui/panel_inset", middle, order: -1, size: new(4.8f, 3.2f));
        night.Shape = SpriteShape.Sliced;
        night.Tint = Color.Hex("#1c2450");
        // The turns are about a third of a circle apart (6.28 / 3 = 2.09), so the three lights
        // circle evenly spaced and overlap in the middle.
        foreach (var (color, turn) in new[] { ("#ff3d3d", 0), ("#3dff5a", 2.1f), ("#3d6aff", 4.2f) })
        {
            var light = Show("effects/glow", middle, size: new(2.8f, 2.8f));
            light.Additive = true;
            light.Tint = Color.Hex(color);
            _moves.Add(time =>
                light.Object.LocalPosition = middle + new Vector3(MathF.Cos(time + turn) * 0.7f, MathF.Sin(time + turn) / 3, 0));
        }
    }

    /// <summary>A star writes the stencil, and sweets pass behind it as behind a window.</summary>
    private void ShowThroughAShape(Vector3 middle)
    {
        // The star's order is below that of the sweets, because its 2 must be in the stencil
        // before they are compared with it.
        var star = Show("ui/icon_star", middle, order: 2, size: new(3.5f, 3.5f));
        star.Stencil = new(StencilUse.Mode.Write, 2);
        star.Tint = Color.Hex("#123a52");
        for (var i = 0; i < 20; i++)
        {
            var sweet = Show("pieces/" + Sweets[i % Sweets.Length], middle, order: 3, size: new(0.9f, 0.9f));
            sweet.Stencil = new(StencilUse.Mode.OnlyWhereEqual, 2);
            // Declared inside the loop, so each lambda keeps its own column and row.
            var column = i % 5;
            var row = i / 5;
            // The remainder brings a sweet back to the left edge. Column 4 at 1.5 seconds gives
            // 5.5 % 5 = 0.5, so x is (0.5 - 2.5) * 0.8 = -1.6 from the middle.
            _moves.Add(
                time => sweet.Object.LocalPosition = middle + (new Vector3(((column + time) % 5) - 2.5f, row - 1.5f, 0) * 0.8f));
        }
    }

    /// <summary>Turning sweets, cut by an upright rectangle.</summary>
    private void ShowCut(Vector3 middle)
    {
        Show("ui/panel_inset", middle, size: new(3.2f, 3.2f)).Shape = SpriteShape.Sliced;
        for (var i = 0; i < 4; i++)
        {
            var sweet = Show(
                "pieces/" + Sweets[i], middle + new Vector3((i % 2 * 2) - 1, (i / 2 * 2) - 1, 0), order: 1, size: new(2, 2));
            // The rectangle is centred on the card, not on the sweet, and reaches 1.4 from the
            // middle, while the unturned sweets reach 2, so their outer parts are cut off.
            sweet.Clip = Rect.Around(new(middle.X, middle.Y), new(2.8f, 2.8f));
            _moves.Add(time => sweet.Object.LocalAngle = time * 60);
        }
    }

    private sealed class Mover : Component
    {
        public List<Action<float>> Moves = [];

        protected override void OnUpdate(float delta)
        {
            foreach (var move in Moves) move((float)World.Clock.Now);
        }
    }
}
