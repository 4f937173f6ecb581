/*
 * Builds the boxes of a level in code instead of loading them. Register ties a path to a builder,
 * and that path has to match the one in the Box attribute of the class, as with
 * Popup/PropClaimBox. A builder lays out the parts below the root that it gets, puts the box
 * component on that root and hands it the parts that change later. Clicks can only be tied once
 * the component exists, which sets the order of the steps.
 */
namespace orvel.game;

/// <summary>The boxes that a level opens.</summary>
public sealed class LevelBoxTemplates : TemplateBook
{
    /// <summary>
    /// The preview gets this many target views, named target1 to target3, however many targets a
    /// level has.
    /// </summary>
    private const int Targets = 3;

    public override void Register(TemplateSet templates)
    {
        templates.Register("Popup/LevelRequirePreview", BuildPreview);
        templates.Register("Popup/congratulation", BuildCongratulation);
        templates.Register("Popup/QuitConfirm", BuildQuit);
        templates.Register("Popup/LevelFailPropBuyBox", BuildOffer);
        templates.Register("Popup/PropClaimBox", BuildClaim);
    }

    private static void BuildPreview(SceneObject root)
    {
        var panel = root.AddBoxPanel(1000, 470, "level.goals", 640);
        var row = panel.Object.AddInset("Targets", 0, -26, 900, 320).Object.AddRow("Row", 0, 0, 890, 300, 0);
        root.AddComponent(new LevelRequirePreview
        {
            mainContent = panel.Object,
            Requires = [.. Enumerable.Range(1, Targets).Select(number => row.AddTarget("target" + number, 196))],
        });
    }

    private static void BuildCongratulation(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var content = root.AddBox("Content", 0, 40, 1000, 460);
        var rays = content.AddImage("Rays", AssetStore.Current.Sprite("shell/rays"), 0, 120, 820, 820);
        // The rays are 820 high around y 120, so they reach from -290 to 530, far beyond the
        // content's 460. They let the pointer through, or they would catch taps meant for what
        // lies behind.
        rays.CatchesPointer = false;
        rays.Tint = Color.Hex("#ffe27a");
        // The delays grow by 0.1 from star to star, so they pop in one after another, from 0.3 to
        // 0.6.
        AddStar(content, -250, 110, 130, 18, 0.3f);
        AddStar(content, 250, 110, 130, -18, 0.4f);
        AddStar(content, -180, 260, 80, -12, 0.5f);
        AddStar(content, 185, 250, 90, 14, 0.6f);
        var falcon = content.AddBox("Falcon", 0, -20);
        falcon.LocalScale = new(1.35f, 1.35f, 1);
        RewardWindowTemplates.AddSkeleton(falcon, "Bird", "boxes/bird", "happy", true);
        content.AddImage("Ribbon", HouseStyle.Art("ribbon"), 0, -60, 1000, 150).Object.LocalScale = new(1, 1.25f, 1);
        content.AddHeadline("Text", "", 0, -44, 740, 130, 100).Says("TextLabelCongratulation");
        root.AddComponent(new CongratulationTip { mainContent = content, Rays = rays.Object });
    }

    private static void AddStar(SceneObject content, float x, float y, float size, float angle, float delay)
    {
        var star = content.AddImage("Star", HouseStyle.Art("icon_star"), x, y, size, size);
        star.CatchesPointer = false;
        star.Object.LocalEuler = new(0, 0, angle);
        star.Object.PopsIn(delay);
    }

    private static void BuildQuit(SceneObject root)
    {
        var box = root.AddBoxPanel(1000, 720, "level.quitTitle", 820).Object;
        SettingsTemplates.AddPriceOfLeaving(box, mayTakeBack: true);
        // Has to stand between the panel and the buttons: it needs the panel as its content, and
        // the buttons need its methods for their clicks.
        var quit = root.AddComponent(new LevelQuit { mainContent = box });
        box.AddTextButton("buttonQuit", ButtonLook.Red, "", -220, -240, 410, 136).Says("common.quit").Clicked += quit.OnQuitClick;
        var stay = box.AddTextButton("buttonContinue", ButtonLook.Green, "", 220, -240, 410, 136).Says("level.continue");
        stay.Clicked += quit.OnContinueClick;
    }

    private static void BuildClaim(SceneObject root)
    {
        var panel = root.AddBoxPanel(920, 860, "propClaim.title", 860);
        var box = panel.Object;
        var (icon, count) = box.AddBoosterCase(ShowcaseLook.Violet, 146);
        var title = box.AddText("titleText", "", 0, -72, 760, 76, 60);
        title.Weight = 14;
        var claim = root.AddComponent(new PropClaimBox
        {
            mainContent = box,
            icon = icon,
            titleText = title.Object.AddComponent<UITextLanguagePropName>(),
            desText = box.AddText("desText", "", 0, -164, 740, 110, 46).Object.AddComponent<UITextLanguagePropDes>(),
            numText = count,
        });
        // Built after the component, because its click calls OnClaim. That is why its text can't
        // be given in the initializer above and follows separately.
        var button = box.AddTextButton("buttonClaim", ButtonLook.Green, "", 0, -328, 440, 140).Says("claimbutton");
        button.Clicked += claim.OnClaim;
        // PropClaimBox changes the key of this text each time it is shown, so it would fail on
        // null without this line.
        claim.buttonText = button.Object.GetComponentInChildren<UITextLanguage>(true)!;
    }

    private static void BuildOffer(SceneObject root)
    {
        var panel = root.AddBoxPanel(960, 900, "level.failed", 740);
        panel.Rect.AnchoredPosition = new(0, -54);
        var box = panel.Object;
        var title = box.AddText("titleText", "", 0, 304, 800, 72, 56);
        title.Weight = 14;
        // The component gets only its title here. PropBuyTemplate takes it together with the panel
        // and adds the offer, so both must exist before that call.
        var offer =
            root.AddComponent(new MorePropBuyPanel { titleText = title.Object.AddComponent<UITextLanguagePropNameBuyTry>() });
        PropBuyTemplate.AddOffer(offer, panel, 92);
    }
}
