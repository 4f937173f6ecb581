/*
 * Builds the lives box under one anchor, top, so that the parts keep their distance from the upper
 * edge when EnergyBox changes the panel's height. The full and the countdown view are both built
 * here, and EnergyBox shows one of them. The buttons are wired last, as their handlers belong to
 * that component.
 */
namespace orvel.game;

/// <summary>The lives box. Everything hangs from its upper edge, since it is lower while there is nothing to buy.</summary>
public sealed class EnergyBoxTemplate : TemplateBook
{
    public override void Register(TemplateSet templates) => templates.Register("Popup/EnergyBox", Build);

    private static void Build(SceneObject root)
    {
        var panel = root.AddBoxPanel(920, 860);
        panel.Rect.AnchoredPosition = new(0, -48);
        // 430 is half of 860, so the positions below count from the middle of the tall panel. At a
        // height of 610 the lower edge lies at 430 - 610 = -180.
        var top = panel.Object.AddCorner("Top", 0.5f, 1, 0, -430);
        var titleFull = panel.AddTitle("titleFull", "").Says("energy.title.full");
        var titleCountDown = panel.AddTitle("titleCountDown", "").Says("energy.title");
        var close = panel.AddCloseButton();
        foreach (var part in (SceneObject[])[titleFull.Object.Parent!, titleCountDown.Object.Parent!, close.Object])
        {
            part.SetParent(top);
        }

        var niche = top.AddShowcase("Showcase", ShowcaseLook.Rose, 0, 156, 800, 300);
        var fly = niche.AddImage("flyProp", HouseStyle.Art("icon_heart"), 0, 20, 140, 140).Object.AddComponent<FlyProp>();
        // At least one, as the next line divides by it.
        var count = Math.Max(1, EnergyStatus.MaxEnergy);
        // Up to five hearts stand 148 apart; eight move together to 740 / 8 = 92.5.
        var step = Math.Min(148, 740f / count);
        var row = niche.AddBox("Hearts");
        // Centres the row and lowers its ends: five hearts stand at x -296, -148, 0, 148 and 296,
        // the middle one at y 20, the outer ones near -16.5. They run from left to right, so lost
        // lives turn grey from the right.
        Image[] hearts = [.. Enumerable.Range(0, count).Select(i => (i - ((count - 1) / 2f)) * step)
            .Select(x => row.AddImage("Heart", HouseStyle.Art("icon_heart"), x, 20 - (x * x / 2400), 156, 156))];

        row.AddComponent(new HoppingRow { Gap = 0.12f, Round = 3.6f, Delay = 0.9f });
        var full = top.AddText("fullView", "", 0, -82, 760, 140, 54).Says("common.liveIsFull").Object;
        var counting = top.AddBox("countdownView");
        counting.AddText("Next", "", 0, -46, 760, 64, 48).Says("energy.next");
        var clock = counting.AddAmount("countdownText", 0, -134, 400, 110, 96);
        var buy = counting.AddTextButton("buttonBuy", ButtonLook.Gold, "", 0, -296, 580, 144);
        var video = counting.AddRoundButton("adsButton", "video", 366, -296, 124, "button_round_blue").Object;
        // Hidden until EnergyBox checks, on showing, whether it may be seen.
        video.SetActive(false);
        var box = root.AddComponent(new EnergyBox
        {
            mainContent = panel.Object,
            userInfoParams = new(true, false, true, false, false),
            fullView = full,
            countdownView = counting,
            titleFull = titleFull.Object.Parent!,
            titleCountDown = titleCountDown.Object.Parent!,
            countdownText = clock,
            countdownBuyButtonCostText = buy.AddPrice("countdownBuyButtonCostText", "energy.refill"),
            hearts = hearts,
            flyProp = fly,
            adsButton = video.AddComponent(new AdsButtonEnergy { flyProp = fly }),
        });
        buy.Clicked += box.OnBuy;
        close.Clicked += box.OnClose;
    }
}
