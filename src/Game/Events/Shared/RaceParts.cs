namespace orvel.game;

/// <summary>What the templates of the two races share.</summary>
public static class RaceParts
{
    /// <summary>So many places are worth confetti and a cheerful word.</summary>
    public const int Medals = 3;

    /// <summary>The words at the end of a race.</summary>
    public static string TellResult(int rank, bool isGood) =>
        LangConfig.Current.GetLangByKey(isGood ? "DailyEvent_Race_Won" : "DailyEvent_Race_Over", rank);

    /// <summary>Falls once it is switched on.</summary>
    public static SceneObject AddConfetti(this SceneObject page)
    {
        var confetti = page.AddBox("Confetti", 0, 240);
        confetti.AddComponent(new ParticleSystem { Effect = "rewards/confetti" });
        confetti.SetActive(false);
        return confetti;
    }

    public static SkeletonRenderer AddMotion(
        this SceneObject parent, string name, string skeleton, float x = 0,
        float y = 0, float scale = 1, string first = "", string skin = "")
    {
        var thing = parent.AddBox(name, x, y);
        thing.LocalScale = new(scale, scale, 1);
        return thing.AddComponent(new SkeletonRenderer { Skeleton = "events/" + skeleton, FirstAnimation = first, Skin = skin });
    }

    /// <summary>A picture that is only looked at, fitted into a square.</summary>
    public static Image AddFitted(this SceneObject parent, string name, string? sprite, float x, float y, float size)
    {
        var image = parent.AddImage(name, sprite == null ? null : AssetStore.Current.Sprite(sprite), x, y, size, size);
        image.KeepsAspect = true;
        image.CatchesPointer = false;
        return image;
    }

    /// <summary>
    /// The ground of a <see cref="GainTrip"/>, to the right of its root. A tall one hangs down: above the first row are the
    /// player's counters.
    /// </summary>
    public static SceneObject AddTripCard(this SceneObject root, float width, float height)
    {
        const float Row = 190;
        var card = root.AddShowcase("Card", ShowcaseLook.Blue, width / 2, (Row - height) / 2, width, height);
        card.GetComponent<Image>()!.CatchesPointer = false;

        // The row below it may open, too, and is drawn later.
        root.AddComponent<Canvas>();
        return card;
    }

    public static void BuildPrize(SceneObject root, string skeleton, RewardBoxSourceType source, bool flies)
    {
        if (flies) FlightTemplates.BuildSingle(root, "Gift_in", 0);
        var anim = root.AddMotion("Spine", skeleton, first: "still1");
        anim.Object.AddComponent(new AnimStateCheck { animationName = "shou", sfxName = "VFX_OpenGiftBox" });
        root.AddComponent(new RewardBoxConfig
        {
            anim = anim,
            rewardItemMoveBeginPos = root.AddBox("rewardItemMoveBeginPos", 0, 40),
            sourceType = source,
        });
    }

    /// <summary>
    /// The last question before a level is given up. It may follow the question whether to leave, and must not look like the same
    /// one again: its title names the event. Returns its panel, and the niche for what would be lost.
    /// </summary>
    public static (SceneObject Box, SceneObject Niche, Button Quit, Button Stay) AddLastQuestion(
        this SceneObject root, string titleKey)
    {
        var box = root.AddBoxPanel(1000, 800, titleKey, 780).Object;
        return (
            box,
            box.AddShowcase("Showcase", ShowcaseLook.Blue, 0, 112, 820, 320),
            box.AddTextButton("buttonGiveUp", ButtonLook.Red, "", -220, -280, 410, 136).Says("common.quit"),
            box.AddTextButton("buttonKeepPlaying", ButtonLook.Green, "", 220, -280, 410, 136).Says("level.continue"));
    }

    /// <summary>Offers the level that the map's Play button would.</summary>
    public static void OfferNextLevel(ShowStartBoxReason reason)
    {
        TutorManager.Instance.TutoDone();
        SoundManager.Instance?.MapLevelButtonOn();
        PopupPanelManager.Current?.ShowStartBox(MapUINormal.GetPlayLevelID(), PopupPanelWayType.Normal, reason);
    }

    /// <summary>Makes a thing from its template in the middle of a parent.</summary>
    public static SceneObject? AddCopy(this SceneObject parent, string path) => AssetUtility.LoadAsset(path)?.Copy(parent);
}
