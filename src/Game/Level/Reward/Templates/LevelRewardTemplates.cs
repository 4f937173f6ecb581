/*
 * Registers three templates by name and builds the tree of the reward panel in code. UILevelReward
 * is bound to Popup/StarAwards, for which Build lays out the effects, awards, coins and buttons
 * and hands them to a new UILevelReward. The awards and the fireworks start switched off, and
 * OnShowEffectStart switches on what the level calls for. FlyCoin and InitLunittaSpine instantiate
 * the other two templates later, by the same names.
 */
namespace orvel.game;

/// <summary>The reward panel of a level, and whoever rejoices on it.</summary>
public sealed class LevelRewardTemplates : TemplateBook
{
    /// <summary>
    /// Shared by the awards and the star that flies, so that the star leaves from the spot where
    /// the award stands.
    /// </summary>
    private static readonly Vector2 StarPlace = new(214, 170);

    public override void Register(TemplateSet templates)
    {
        templates.Register("Popup/StarAwards", Build);
        templates.Register(
            "Effects/Spine/Gold2", static root => root.AddComponent(new SkeletonRenderer { Skeleton = "shell/coin" }));
        templates.Register(
            "Popup/UI_Spine_Lunetta", static root => root.AddComponent(new SkeletonRenderer { Skeleton = "level/joy/c1" }));
    }

    private static void Build(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var veil = root.AddImage("Veil", AssetStore.Current.Sprite("shell/veil"));
        veil.Rect.Stretch(-40, -40, -40, -40);
        root.AddComponent(new UIBoxOverlayInfo { alphaValue = 0 });

        // The board's flights stand still once it is switched off.
        root.AddComponent<AnimCurveManager>();
        var content = root.AddFit(name: "Content");
        content.AddBox("Twinkle").AddComponent(new ParticleSystem { Effect = "rewards/twinkle" });
        content.AddBox("Confetti", 0, 200).AddComponent(new ParticleSystem { Effect = "rewards/confetti" });
        var fireworks = content.AddBox("Fireworks", 0, -300);
        fireworks.AddComponent(new ParticleSystem { Effect = "rewards/fireworks" });
        // Stays off unless the level won is the last released one.
        fireworks.SetActive(false);
        // The order counts: main level, bonus level and beach, as starAwardSpine1 to 3 expect.
        // ToArray runs AddAward once for each skin; a lazy sequence would add the awards anew
        // whenever it was read.
        var awards = ((string[])["star", "bird", "beach"]).Select(skin => AddAward(content, skin)).ToArray();
        var heroine = content.AddBox("_lunittaHolder", -216, -96);
        heroine.LocalScale = new(0.72f, 0.72f, 1);
        heroine.PopsIn(0.08f);

        var panel = content.AddPanel("Panel", 860, 400, 0, -236);
        panel.Object.PopsIn(0);
        var niche = panel.Object.AddShowcase("Prize", ShowcaseLook.Blue, 0, -8, 720, 190);
        // FlyCoins hides the grandparent of the coin label, which is the box Coins. The tick is
        // put on the niche itself and so stays visible; with one box less here, the whole niche
        // would vanish.
        var prize = niche.AddBox("Coins").AddBox("Row");
        var title = panel.AddTitle("Title", "", 1000).Says("level.won");
        title.Size = 72;
        var star = content.AddImage("flyStarObj", AssetStore.Current.Sprite("shell/star"), StarPlace.X, StarPlace.Y, 330, 330);
        star.KeepsAspect = true;
        star.CatchesPointer = false;
        var go = panel.Object.AddTextButton("continueWord", ButtonLook.Green, "", 0, -196, 460, 150).Says("claimbutton");

        var reward = root.AddComponent(new UILevelReward
        {
            mainContent = content,
            userInfoParams = new(false, false, true, false, true),
            starAwardSpine1 = awards[0],
            starAwardSpine2 = awards[1],
            starAwardSpine3 = awards[2],
            _lunittaHolder = heroine,
            eventHolder = content.AddBox("eventHolder"),
            Title = title.Object.GetComponent<UITextLanguage>()!,
            Fireworks = fireworks,
            eventGain = LevelGainNiche.AddTo(panel.Object, niche),
            continueWord = go,
            ImageCoinRewardTran = prize.AddImage("ImageCoinRewardTran", HouseStyle.Art("icon_coin"), -120, 0, 150, 150).Object,
            LabelCoinReward = prize.AddAmount("LabelCoinReward", 100, 2, 280, 140, 116),
            collectedTick = CollectedTick.AddTo(niche),
            flyStarObj = star.Object,
            starFlyCtlPoint1 = content.AddBox("starFlyCtlPoint1", 520, 40),
            starFlyCtlPoint2 = content.AddBox("starFlyCtlPoint2", 560, 400),
        });
        go.Clicked += reward.OnClick;
        var video = panel.Object.AddRoundButton("_adsButton", "video", 380, -8, 130, "button_round_blue").Object;
        video.SetActive(false);
        video.AddComponent<CanvasGroupFade>();
        // Collecting ends the offer: FlyCoins splits coinReward once, at its start, so coins added
        // later would not fly.
        reward.Collected += video.AddComponent<AdsButtonColdDownDoubleLevelWinCoins>().FadeAway;
    }

    private static SkeletonRenderer AddAward(SceneObject content, string skin)
    {
        var holder = content.AddBox("Award_" + skin, StarPlace.X, StarPlace.Y);
        holder.SetActive(false);
        return holder.AddComponent(new SkeletonRenderer { Skeleton = "level/award", Skin = skin });
    }
}
