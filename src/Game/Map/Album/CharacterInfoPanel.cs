/*
 * Fills the card of one character as its opening begins. The id comes with the popup's data, the
 * texts from CharacterInfoConfig, and the known facts from the running player's
 * CharacterInfoUserModel. Closing always goes through PopupPanelManager.
 */
namespace orvel.game;

/// <summary>Somebody's card, with all that the player has found out so far.</summary>
[Box("Popup/CharacterInfoBox", PopupPanelType.CharacterInfoBox)]
public sealed class CharacterInfoPanel : PopupPanel
{
    public required UITextLanguage fullName { get; init; }

    public required Label relation { get; init; }

    public required Label biography { get; init; }

    /// <summary>The portrait of the dialogues stands here.</summary>
    public required SceneObject headIcon { get; init; }

    /// <summary>The line of the first fact, and the pattern of the others.</summary>
    public required SceneObject funFact { get; init; }

    public void OnClose() => PopupPanelManager.Current?.HideCharacterInfoBox(this);

    protected override void OnEscape() => OnClose();

    protected override void BoxOverlayClick()
    {
        // A click beside the box is ignored while the box is still showing itself.
        if (!IsShowing()) OnClose();
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        var id = ((CharacterInfoBoxData)AnimInfo!.data!).cid;
        var config = CharacterInfoConfig.Current;
        var texts = LangConfig.Current;
        if (config.characterInfos.TryGetValue(id, out var item))
        {
            fullName.langKey = item.fullName;
            fullName.Refresh(false);
            relation.Text = texts.GetLangByKey(item.relationship);
            biography.Text = texts.GetLangByKey(item.biography);
            // Null is allowed for: without a portrait the stand stays empty.
            var portrait = AssetUtility.CreateCharacterSkeletonGraphic(id);
            portrait?.Object.SetParent(headIcon, false);
            portrait?.Play("still", true);
        }

        // Hidden first, so that a character without facts shows no empty line, and so that
        // ActiveSelf can tell below whether the pattern is taken.
        funFact.SetActive(false);
        foreach (var factId in CharacterInfoUserModel.Current.GetCharacterById(id)?.unlockedFunFacts ?? [])
        {
            if (!config.funfacts.TryGetValue(factId, out var fact))
            {
                GameDebug.LogError("Can't get fun fact config:" + factId);
                continue;
            }

            // The first fact found uses the pattern itself and later ones use copies beside it:
            // three facts make the pattern and two copies. Facts missing from the config are
            // skipped and take no line.
            var line = funFact.ActiveSelf ? funFact.Copy(funFact.Parent) : funFact;
            line.SetActive(true);
            line.GetComponentInChildren<Label>()!.Text = texts.GetLangByKey(fact.text);
        }
    }
}
