/*
 * Builds the two gift windows and fills the properties that Popup_AwardStar and Popup_ExtraAward
 * work with. The star gift holds both of its looks at once, the prizes with their hint and the
 * open chest, and Popup_AwardStar.Init shows the one that fits. Some child names matter, since
 * Init finds the labels "count" and "Text" by them.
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
        var panel = root.AddPopUp(960, 860, "starGift.title", 780);
        var box = panel.Object;
        var window = root.AddComponent<Popup_AwardStar>();
        var niche = box.AddShowcase("Showcase", ShowcaseLook.Violet, 0, 136, 820, 340);
        window.awardImg = AddAward(niche, "awardImg", -170);
        window.awardCoin = AddAward(niche, "awardCoin", 170);

        window.imgTips = box.AddBox("imgTips", 0, -144, 820, 190);
        // Init swaps this key for starGift.ready once the gift is reached.
        window.imgTips.AddText("Text", "", 0, 52, 840, 92, 38).Says("starGift.howTo");
        var goal = window.imgTips.AddCounter("Goal", "icon_star", "", 14, -48, 380);
        // Find needs the name that the counter gave its label, so the renaming has to come second.
        window.txtStarCount = goal.Object.Find("Text")!.GetComponent<Label>()!;
        window.txtStarCount.Object.Name = "txtStarCount";

        window.imgFinish = box.AddBox("imgFinish");
        window.imgFinish.AddImage("Chest", AssetStore.Current.Sprite("shell/chest_open"), 0, 140)
            .Object.LocalScale = new(1.3f, 1.3f, 1);
        window.imgFinish.AddText("Text", "", 0, -134, 760, 140, 50).Says("starGift.all");

        // Left without a word, because Init writes the one for the gift's state into the child
        // "Text".
        window.btn_Get = box.AddTextButton("btn_Get", ButtonLook.Green, "", 0, -318, 440, 136);
        window.CloseButton = panel.AddCloseButton();
    }

    private static Image AddAward(SceneObject niche, string name, float x)
    {
        // The coin is meant for awardCoin; for awardImg it only holds the place until Init sets
        // the booster's sprite.
        var image = niche.AddImage(name, HouseStyle.Art("icon_coin"), x, 36, 200, 200);
        image.KeepsAspect = true;
        image.Object.AddAmount("count", 0, -134, 260, 84, 70);
        return image;
    }

    private static void BuildExtra(SceneObject root)
    {
        var panel = root.AddPopUp(920, 820, "extraAward.title", 720);
        var box = panel.Object;
        var niche = box.AddShowcase("Showcase", ShowcaseLook.Violet, 0, 116, 780, 340);
        niche.AddImage("Chest", AssetStore.Current.Sprite("shell/chest"), 0, 4, 290, 264).Object.Moves("Breathe");
        box.AddText("Text", "", 0, -134, 760, 120, 46).Says("extraAward.text");
        var free = box.AddTextButton("btn_Free", ButtonLook.Blue, "", 0, -286, 600, 140).Says("video.watch").WithSign("video");
        root.AddComponent(new Popup_ExtraAward { btn_Free = free, CloseButton = panel.AddCloseButton() });
    }
}
