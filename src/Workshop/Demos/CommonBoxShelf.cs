/*
 * Maps each name under "boxes/" to the call that opens it, on the PopupPanelManager handed in or,
 * for some entries, on a singleton. BoxShelf.All merges this map with those of the other shelves
 * by ToDictionary, which throws if two shelves use the same name. BoxDemo looks its name up there
 * only after it has built the garden, loaded the config and made a player, so the calls here can
 * count on all three.
 */
namespace orvel.game;

/// <summary>Alerts, questions and the boxes round a level.</summary>
public sealed class CommonBoxShelf : BoxShelf
{
    /// <summary>
    /// Each read builds a new dictionary, and nothing opens until one of its calls is made. Within
    /// this list a name given twice would not throw, as with the indexer form the later entry
    /// quietly replaces the earlier one.
    /// </summary>
    protected override Dictionary<string, Action<PopupPanelManager>> Boxes => new()
    {
        ["boxes/start"] =
            static boxes => boxes.ShowStartBox(BoxDemo.Level, PopupPanelWayType.Normal, ShowStartBoxReason.fromMapButton),
        ["boxes/retry"] = static boxes => boxes.ShowStartBox(
            BoxDemo.Level, PopupPanelWayType.Normal, ShowStartBoxReason.fromCurrentFailedLevel),
        ["boxes/congratulation"] = static boxes => boxes.ShowBox(
            PopupPanelManager.CreateDefaultPopupPanelAnimInfo<CongratulationTip>()),
        ["boxes/levelQuit"] = static boxes => boxes.ShowQuitConfirmBox(),
        ["boxes/boosterOffer"] = static boxes => boxes.ShowMorePropBuyBox(
            new((int)StartPropType.Stripe, PropBuyInfo.Start), PopupPanelWayType.Normal),
        ["boxes/alertClose"] = static boxes => Alert(boxes, AlertType.Close, "CommingSoon.textMiddle"),
        ["boxes/alertOk"] = static boxes => Alert(boxes, AlertType.OK, "common.userDataException"),
        ["boxes/alertCloseOk"] = static boxes => Alert(boxes, AlertType.CloseOK, "common.saveFailed"),
        ["boxes/alertYesNo"] = static boxes => Alert(boxes, AlertType.YesAndNo, "settings.changeLanguage"),
        ["boxes/present"] = static boxes => boxes.ShowAlertOKItemAward(),
        ["boxes/confirm"] = static boxes => boxes.ShowConfirmBox(new()
        {
            content = LangConfig.Current.GetLangByKey("shop.notEnough"), num = 25, icon = HouseStyle.Art("icon_coin"),
        }),
        ["boxes/settings"] = static boxes => boxes.ShowSettingBox(),
        ["boxes/help"] = static _ => CustomerSupport.Instance.ShowFAQs(),
        ["boxes/helpArticle"] = static _ => CustomerSupport.Instance.ShowSingleFAQ("2"),
        ["boxes/achievements"] = static _ =>
        {
            // Init comes before the other calls, and the achievement is asked for before the list
            // opens, so that the list has a chance to show it.
            PlatformSocial.Instance.Init();
            PlatformSocial.Instance.TryGotFirstEditerAchievement();
            PlatformSocial.Instance.ShowAchievementsUI();
        },
        ["boxes/languages"] = static boxes => boxes.ShowLanguageSettingBox(),
        ["boxes/changeLanguage"] = static boxes => boxes.ShowLanguageSettingComfirmBox("fr"),
        ["boxes/notice"] = static boxes => boxes.ShowNotiPromptBox(new(null, null)),
        ["boxes/storage"] = static boxes => boxes.ShowNotEnoughStorageBox(),
        ["boxes/newBooster"] = static boxes => boxes.ShowPropClaimBox(PropClaimInfo.For(5)!, PopupPanelWayType.Normal),
        ["boxes/gameQuit"] = static boxes => boxes.ShowQuitGameConfirmBox(),

        // What is no box, but comes the same way.
        ["boxes/toast"] = static _ => PromptInfo.Current!.ShowPrompt(LangConfig.Current.GetLangByKey("common.liveIsFull"), 3),
        ["boxes/medal"] = static _ =>
        {
            PlatformSocial.Instance.Init();
            // The notice and the medal are looked up by the same key, so change both together or
            // the text will not belong to the picture.
            PromptInfo.Current!.ShowPrompt(LocalAchievements.NoticeOf("CosyHall"), 5);
            PromptInfo.Current.Celebrate(LocalAchievements.MedalOf("CosyHall"));
        },
        ["boxes/error"] = static _ =>
            AssetUtility.InstantiatePrefab(ErrorBox.TemplatePath)!.GetComponent<ErrorBox>()!.Show(Environment.StackTrace),
        ["boxes/connecting"] = static _ => ConnectingServerCanvas.instance!.Show(),
    };

    /// <summary>
    /// Looks the text up by its key in the current language and opens the default panel. The types
    /// other than YesAndNo get an escape handler that does nothing, while YesAndNo gets null; of
    /// the entries above, only "boxes/alertYesNo" takes that way.
    /// </summary>
    private static void Alert(PopupPanelManager boxes, AlertType type, string key) =>
        boxes.ShowAlert(
            PopupPanelType.Default,
            new()
            {
                content = LangConfig.Current.GetLangByKey(key),
                escapeEvent = type == AlertType.YesAndNo ? null : static () => { },
            },
            type);
}
