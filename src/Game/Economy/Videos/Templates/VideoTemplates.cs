/*
 * Builds the scene objects of AlertNoAds and VideoAdsRewardBox, and registers each builder under a
 * path, which for the alert is the one in its Box attribute. Each builder makes the content first,
 * then adds the panel component that refers to it, and connects the closing button last.
 */
namespace orvel.game;

/// <summary>The two boxes that follow a video.</summary>
public sealed class VideoTemplates : TemplateBook
{
    public override void Register(TemplateSet templates)
    {
        templates.Register("Popup/Alert_NoAds", BuildNone);
        templates.Register("Popup/VideoAdsRewardBox", BuildReward);
    }

    private static void BuildNone(SceneObject root)
    {
        var panel = MessageTemplates.AddMessage(root, 360, "sad");
        panel.Object.AddText("Text", "", 0, -4, 700, 240, 50).Says("video.none");
        var alert = root.AddComponent(new AlertNoAds { mainContent = panel.Object });
        panel.AddCloseButton().Clicked += alert.OnClose;
    }

    private static void BuildReward(SceneObject root)
    {
        var box = root.AddBoxPanel(920, 740, "purchase.thanks", 740).Object;
        var niche = box.AddShowcase("Showcase", ShowcaseLook.Blue, 0, 66, 780, 400, 40);
        var pile = RewardWindowTemplates.AddSkeleton(niche, "coinAnim", "bonus/coins", "still", true);
        var collect = box.AddTextButton("buttonCollect", ButtonLook.Green, "", 0, -246, 520, 136).Says("claimbutton");
        var another =
            box.AddTextButton("buttonAnother", ButtonLook.Blue, "", 0, -246, 520, 136).Says("video.watch").WithSign("video");
        // Both buttons take the same place and size, so this one starts switched off and leaves
        // the place to collect.
        another.Object.SetActive(false);
        // The box must sit on root, above the second button: AdsButtonTaskReward looks for it
        // among its parents, and takes its clicks from the Button on its own object.
        var reward = root.AddComponent(new VideoAdsRewardBox
        {
            mainContent = box,
            userInfoParams = new(false, false, true, false, false),
            _coinAnim = pile,
            _flyProp = niche.AddImage("coinImg", HouseStyle.Art("icon_coin"), 0, 40, 110, 110).Object.AddComponent<FlyProp>(),
            _numText = niche.AddAmount("numText", 0, -126, 400, 110, 96),
            _collectButton = collect.Object,
            _adsButton = another.Object.AddComponent<AdsButtonTaskReward>(),
        });
        collect.Clicked += reward.RewardAndClose;
    }
}
