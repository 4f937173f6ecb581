/*
 * Registers the builders of two windows, Popup_AwardStar and Popup_ExtraAward, under their names.
 * BuildStarGift attaches its window first and fills the fields as the parts are made, while
 * BuildExtra makes the parts first and attaches the window with its fields set. Fixed texts are
 * given as keys through Says; the star count, the award counts and the caption of btn_Get start
 * empty.
 */
namespace orvel.game;

/// <summary>The star gift, and the surprise for a video.</summary>
public sealed class GiftTemplates : TemplateBook
{
    public override void Register(TemplateSet templates)
    {
        templates.Register(Popup_AwardStar.NAME, BuildStarGift);
        templates.Register(Popup_ExtraAward.NAME, BuildExtra);
    }

    private static void BuildStarGift(SceneObject root)
    {
        var panel = root.AddPopUp(960, 820, "starGift.title", 800);
        var box = panel.Object;
        var window = root.AddComponent<Popup_AwardStar>();

        window.imgTips = box.AddBox("imgTips", 0, 214, 800, 190);
        // The text and the star are children of imgTips, so hiding that one object hides the whole
        // hint.
        window.imgTips.AddText("Text", "", 0, 44, 740, 96, 42).Says("starGift.howTo");
        window.imgTips.AddImage("Star", HouseStyle.Art("icon_star"), -170, -56, 96, 96).CatchesPointer = false;
        window.txtStarCount = window.imgTips.AddHeadline("txtStarCount", "", 50, -56, 330, 84, 70);

        window.awardImg = AddAward(box, "awardImg", -170);
        window.awardCoin = AddAward(box, "awardCoin", 170);
        window.awardCoin.Sprite = HouseStyle.Art("icon_coin");

        // Reaches from -180 to 300 and so overlaps both the hint and the awards. It holds the
        // chest and the closing text as one group, which can be shown or hidden as a whole.
        window.imgFinish = box.AddBox("imgFinish", 0, 60, 800, 480);
        window.imgFinish.AddImage("Chest", AssetStore.Current.Sprite("shell/chest_open"), 0, 70).Object.LocalScale = new(1.5f, 1.5f, 1);
        window.imgFinish.AddText("Text", "", 0, -146, 700, 120, 50).Says("starGift.all");

        window.btn_Get = box.AddTextButton("btn_Get", ButtonLook.Green, "", 0, -284, 420, 132);
        window.CloseButton = panel.AddCloseButton();
    }

    /// <summary>
    /// The ground is made before the picture, so it comes earlier among the children of the box.
    /// The count hangs on the picture itself and moves or hides with it, while the ground does not.
    /// </summary>
    private static Image AddAward(SceneObject box, string name, float x)
    {
        box.AddInset(name + "Ground", x, -62, 290, 280);
        var image = box.AddImage(name, HouseStyle.Art("icon_coin"), x, -40, 164, 164);
        // The sprite may be exchanged through the returned image, and one that is not square then
        // keeps its proportions within the 164 by 164 field.
        image.KeepsAspect = true;
        image.Object.AddHeadline("count", "", 0, -108, 240, 72, 60);
        return image;
    }

    private static void BuildExtra(SceneObject root)
    {
        var panel = root.AddPopUp(860, 760, "extraAward.title", 720);
        var box = panel.Object;
        box.AddImage("Chest", AssetStore.Current.Sprite("shell/chest"), 0, 110).Object.LocalScale = new(1.5f, 1.5f, 1);
        box.AddText("Text", "", 0, -108, 700, 110, 46).Says("extraAward.text");
        var free = box.AddTextButton("btn_Free", ButtonLook.Blue, "", 0, -258, 460, 130).Says("video.watch");
        root.AddComponent(new Popup_ExtraAward { btn_Free = free, CloseButton = panel.AddCloseButton() });
    }
}
