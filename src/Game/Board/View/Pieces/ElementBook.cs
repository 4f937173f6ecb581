/*
 * Stretches one picture over the cells of the book and adds a child object with the wanted number,
 * both sized by colSpan and rowSpan.
 */
namespace orvel.game;

/// <summary>A book over several cells. It shows which sweets it wants, and how many.</summary>
public sealed class ElementBook : Element
{
    internal override ElementLook Look => new("Level/Elements/Book");

    /// <summary>
    /// A targetColor below 1 falls back to brick1_0.
    /// </summary>
    protected override string SkinOf(ElementModel piece) => $"brick{Math.Max(1, (int)piece.targetColor)}_0";

    protected override void PostInitView()
    {
        var book = element!;
        childNode!.LocalScale = new(AssetUtility.ArtScale * book.colSpan, AssetUtility.ArtScale * book.rowSpan, 1);
        var caption = new SceneObject("number", Object)
        {
            LocalPosition = childNodeInitLocalPos + new Vector3(0.04f * book.colSpan, -0.22f * book.rowSpan, -0.000005f),
            LocalScale = new(0.01f * book.colSpan, 0.01f * book.rowSpan, 1),
        };
        // The text is written once, from targetNum as it is when the view is set up.
        caption.AddComponent(new Label { Text = $"{book.targetNum}", Size = 24, Color = Color.Hex("#5a3a1c") });
    }
}
