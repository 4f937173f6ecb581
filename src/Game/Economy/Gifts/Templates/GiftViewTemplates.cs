namespace orvel.game;

/// <summary>The view in which gifts are opened, and the box of the star gift.</summary>
public sealed class GiftViewTemplates : TemplateBook
{
    public override void Register(TemplateSet templates)
    {
        templates.Register("Popup/OpenGiftView", BuildView);
        templates.Register("UIRewardAnimation/Gift", static root => root.AddComponent(new RewardBoxConfig
        {
            image = root.AddImage("image", AssetStore.Current.Sprite("shell/chest")),
            anim = RewardWindowTemplates.AddSkeleton(root, "anim", "story/gift", "", false),
            rewardItemMoveBeginPos = root.AddBox("rewardItemMoveBeginPos", 0, 30),
            sourceType = RewardBoxSourceType.Gift,
        }));
    }

    private static void BuildView(SceneObject root)
    {
        root.GetUiRect().Stretch();
        root.AddImage("Veil", AssetStore.Current.Sprite("shell/veil")).Rect.Stretch(-40, -40, -40, -40);
        root.AddBox("Twinkle").AddComponent(new ParticleSystem { Effect = "rewards/twinkle" });
        var container = root.AddBox("animationContainer", 0, -130);
        var go = root.AddTextButton("continueView", ButtonLook.Green, "", 0, -410, 440, 140).Says("claimbutton");
        var view = (OpenGiftView)root.AddComponent(new OpenGiftView
        {
            userInfoParams = new(true, false), animationContainer = container, itemsHolder = root.AddBox("itemsHolder", 0, 220), continueView = go.Object,
        });
        go.Clicked += view.HideAwardItems;
    }
}
