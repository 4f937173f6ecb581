/*
 * Places sprites that each show one ability, and animates them through a shared list of functions
 * of time. Build, ShowThroughAShape and ShowCut append to _moves, and the Mover added at the end
 * holds that same list and calls each entry on every update. The entries work from the clock's
 * time and not from the frame's length, so they keep no state between frames.
 */
namespace orvel.game;

/// <summary>Everything a sprite can do: keep its rims, repeat, fill up, shine, turn grey, add light, and be cut by a shape.</summary>
public sealed class SpritesDemo : Demo
{
    private static readonly string[] Sweets = ["red", "blue", "green", "yellow", "purple", "brown", "pink"];

    private readonly List<Action<float>> _moves = [];

    public override void Build()
    {
        var panel = Show("ui/panel", -5.4f, 2.2f, size: new(3, 2));
        panel.Shape = SpriteShape.Sliced;
        // Swing runs from -1 to 1, so the width goes from 2 to 4 and the height from 1.4 to 3.4.
        // The shift by 1 keeps the two out of step.
        _moves.Add(time => panel.Size = new(3 + Swing(time), 2.4f + Swing(time + 1)));

        var bar = Show("ui/bar_back", -5.4f, -0.4f, size: new(6, 0.56f));
        bar.Shape = SpriteShape.Sliced;
        var filling = Show("ui/bar_fill_green", -5.4f, -0.4f, order: 1, size: new(5.8f, 0.4f));
        // Adding 1 and halving turns the range -1 to 1 into a filled share from 0 to 1.
        _moves.Add(time => filling.Shape = SpriteShape.Filled(SpriteShape.FillFrom.Left, (Swing(time) + 1) / 2));

        var clock = Show("ui/button_gold", -6.6f, -2.8f, size: new(2, 2));
        // Fills up in 3 seconds and starts over: at 4.5 seconds the share is 0.5.
        _moves.Add(time => clock.Shape = SpriteShape.Filled(SpriteShape.FillFrom.Clockwise, time / 3 % 1));
        Show("effects/glow", -3.6f, -2.8f, size: new(3, 3)).Tint = Color.Hex("#ff7a3d");
        var light = Show("effects/glow", -2.8f, -2.8f, order: 1, size: new(3, 3));
        light.Additive = true;
        light.Tint = Color.Hex("#3d7aff");

        for (var i = 0; i < Sweets.Length; i++)
        {
            // A for loop has one i for all its turns, so the functions need a copy of their own;
            // with i itself they would all read 7 later.
            var shift = i;
            var sweet = Show("pieces/" + Sweets[i], (i * 1.45f) - 0.6f, 3.4f);
            if (i % 2 == 0) _moves.Add(time => sweet.Grey = (Swing(time + shift) + 1) / 2);
            else _moves.Add(time => sweet.Highlight = (Swing(time + shift) + 1) / 4);
        }

        ShowThroughAShape();
        ShowCut();
        Place("mover", 0, 0).AddComponent(new Mover { Moves = _moves });
    }

    private static float Swing(float time) => MathF.Sin(time * 2);

    private static SpriteRenderer Show(string sprite, float x, float y, int order = 0, Vector2? size = null) =>
        (SpriteRenderer)Place(sprite, x, y).AddComponent(new SpriteRenderer(AssetStore.Current.Sprite(sprite)) { Order = order, Size = size });

    /// <summary>A star writes the stencil, and sweets pass behind it as behind a window.</summary>
    private void ShowThroughAShape()
    {
        // The star writes 2 at order 2, and the sweets at order 3 are drawn only where they find
        // 2. The two numbers must agree, and the star must be drawn first.
        Show("ui/icon_star", 2, -1.4f, order: 2, size: new(5, 5)).Stencil = new(StencilUse.Mode.WriteOnly, 2);
        for (var i = 0; i < 12; i++)
        {
            var sweet = Show("pieces/" + Sweets[i % Sweets.Length], 0, 0, order: 3);
            sweet.Stencil = new(StencilUse.Mode.OnlyWhereEqual, 2);
            var (column, row) = (i % 4, i / 4);
            // The remainder wraps x back from 5.4 to -1. Column 3 at 2 seconds gives 5 % 4 = 1, so
            // x is 0.6.
            _moves.Add(time => sweet.Object.LocalPosition = new(((column + time) % 4 * 1.6f) - 1, (row * 1.6f) - 3, 0));
        }
    }

    /// <summary>Turning sweets, cut by an upright rectangle.</summary>
    private void ShowCut()
    {
        Show("ui/panel_inset", 7, -1.4f, size: new(3.2f, 3.2f)).Shape = SpriteShape.Sliced;
        for (var i = 0; i < 4; i++)
        {
            var sweet = Show("pieces/" + Sweets[i], 7 + ((i % 2) * 2) - 1, -1.4f + ((i / 2) * 2) - 1, order: 1, size: new(2, 2));
            // The rectangle is set once around the panel's middle and does not turn with the
            // sweets, so their corners are cut off as they pass its edges.
            sweet.Clip = Rect.Around(new(7, -1.4f), new(2.8f, 2.8f));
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
