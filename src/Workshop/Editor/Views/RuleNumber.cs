/*
 * Makes number badges from a template for the board's rulers, cells and picked marks; Create
 * places, fills and colours one in a single call.
 */
namespace orvel.game;

/// <summary>A small number on the edited board.</summary>
public sealed class RuleNumber : Component
{
    public const string TemplatePath = "game/prefabs/ruleNumber";

    public Label text { get; set; } = null!;

    public Image ground { get; set; } = null!;

    /// <summary>On a coloured badge, or without a colour faint and bare.</summary>
    public static SceneObject Create(int value, SceneObject? parent, Vector3 place, Color? color = null)
    {
        var badge = World.Current.Templates.Create(TemplatePath, parent)!;
        badge.LocalPosition = place;
        var number = badge.GetComponent<RuleNumber>()!;
        number.SetString(value);
        number.ground.Tint = color ?? Color.Clear;
        // Gold gets dark ink and other badges white. The next line overrides this for a bare
        // number, whose ground is clear.
        number.text.Color = color == EditorParts.Gold ? HouseStyle.Ink : Color.White;
        if (color == null) number.text.Color = Color.White.WithAlpha(0.45f);
        return badge;
    }

    /// <summary>
    /// Negative values show as 0.
    /// </summary>
    public void SetString(int value) => text.Text = $"{Math.Max(0, value)}";
}
