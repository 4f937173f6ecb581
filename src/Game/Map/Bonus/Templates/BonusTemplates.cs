/*
 * Registers the builder of the bonus offer under the path that the Box attribute of GameBonusBox
 * names. BuildOffer lays out the panel first, then creates the popup with that panel as its
 * content, and wires the buttons last, because their handlers are methods of the popup.
 */
namespace orvel.game;

/// <summary>The box that offers the bonus levels.</summary>
public sealed class BonusTemplates : TemplateBook
{
    /// <summary>
    /// X and Y are places within the showcase's window, and Does is the animation that a bird
    /// starts with.
    /// </summary>
    private static readonly (BirdType Kind, float X, float Y, float Size, string Does)[] Choir =
    [
        (BirdType.Peacock, 190, -95, 1.55f, "di_3"), (BirdType.Flamingo, -300, -125, 1.55f, "di_1"),
        (BirdType.WhiteHomer, -150, -112, 1.6f, "di_3"),
        (BirdType.BlueSparrow, -25, -140, 1.7f, "di_1"), (BirdType.YellowSparrow, 85, -145, 1.7f, "di_3"),
        (BirdType.BlackMagpie, 315, -145, 1.45f, "di_2"),
    ];

    public override void Register(TemplateSet templates) => templates.Register("Popup/GameBonusBox", BuildOffer);

    private static void BuildOffer(SceneObject root)
    {
        var panel = root.AddBoxPanel(960, 900, "bonus.title", 756);
        var meadow = panel.Object.AddShowcase("Showcase", ShowcaseLook.Blue, 0, 150, 840, 380).Find("Window")!;
        meadow.AddImage("Meadow", AssetStore.Current.Sprite("animals/meadow"), 0, -110, 840, 160);
        foreach (var (kind, x, y, size, does) in Choir)
        {
            var bird = meadow.AddBox(kind.ToString(), x, y);
            bird.LocalScale = new(size, size, 1);
            // The name of the kind is part of the asset path, so renaming a BirdType breaks the
            // lookup. Birds right of the middle are mirrored: the peacock at 190 is, the flamingo
            // at -300 is not.
            bird.AddComponent(new SkeletonRenderer { Skeleton = $"animals/birds/{kind}", FirstAnimation = does, FlipX = x > 0 });
        }

        panel.Object.AddText("Text", "", 0, -150, 820, 190, 46).Says("bonus.text");
        var box = root.AddComponent(new GameBonusBox { mainContent = panel.Object });
        panel.Object.AddTextButton("buttonEnter", ButtonLook.Green, "", 0, -330, 480, 140).Says("bonus.accept").Clicked +=
            box.ConfirmEnter;
        panel.AddCloseButton().Clicked += box.Close;
    }
}
