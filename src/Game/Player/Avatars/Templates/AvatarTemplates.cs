/*
 * Builds the avatar box in code under the name by which the panel asks for it.
 */
namespace orvel.game;

/// <summary>The box with all avatars.</summary>
public sealed class AvatarTemplates : TemplateBook
{
    public override void Register(TemplateSet templates) => templates.Register("Popup/NonFacebookAvatar", BuildBox);

    private static void BuildBox(SceneObject root)
    {
        var panel = root.AddBoxPanel(1020, 860, "avatar.title");
        var avatars = panel.Object.AddBox("avatars", 0, 50);
        // Rows of five, 180 apart: i = 7 lands in the middle column of the second row, at 0, 0.
        // They must be added in order, since ChooseAvatarBox reads the number from the place.
        for (var i = 0; i < GameConfig.AVATAR_COUNT; i++)
            avatars.AddButton($"avatar{i + 1}", HeadIcon.AvatarOf(i + 1), ((i % 5) - 2) * 180, (1 - (i / 5)) * 180, 164, 164);
        // Created outside the avatars' box, so that it does not count as an avatar.
        var tick = panel.Object.AddImage("Chosen", HouseStyle.Art("button_round_green"), 56, -56, 80, 80).Object;
        tick.AddImage("Icon", HouseStyle.Art("glyph_check"), 0, 3, 54, 54);
        var box = root.AddComponent(new ChooseAvatarBox
        {
            mainContent = panel.Object, _avatars = avatars, _selectedIndicator = tick,
        });
        panel.Object.AddTextButton("buttonOk", ButtonLook.Green, "", 0, -316, 380, 130).Says("common.ok").Clicked += box.Close;
        panel.AddCloseButton().Clicked += box.Close;
    }
}
