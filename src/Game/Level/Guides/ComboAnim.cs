namespace orvel.game;

/// <summary>Announces a good run of matches with a word over the board, and hides itself when it has played.</summary>
public sealed class ComboAnim : Component
{
    private const string SpineAnim = "show";

    /// <summary>So many words there are of each kind.</summary>
    private const int SmallComboNum = 5, MiddleComboNum = 4, BigComboNum = 2;

    /// <summary>Plays the word's way in and out; its skins are named like the words.</summary>
    public required SkeletonRenderer wordSpine { get; init; }

    /// <summary>The word itself, in the player's language. It goes along with the skeleton.</summary>
    public required Label wordText { get; init; }

    /// <summary>Shows a word of a kind: "small", "middle" or "big". Returns how long it takes.</summary>
    public float ShowEffect(string animName)
    {
        Object.SetActive(true);
        var variants = animName switch
        {
            "small" => SmallComboNum,
            "middle" => MiddleComboNum,
            "big" => BigComboNum,
            _ => 0,
        };
        var name = variants > 0 ? $"{animName}_{World.Chance.Int(1, variants + 1)}" : animName;
        wordText.Text = LangConfig.Current.GetLangByKey("combo." + name);
        wordSpine.Skin = name;
        wordSpine.ToSetupPose();
        wordSpine.Play(SpineAnim).Completed += _ => Hide();
        LevelController.Sound.Combo(name);
        return wordSpine.Duration(SpineAnim);
    }

    public void Hide() => Object.SetActive(false);

    protected override void OnDestroyed() => Object.StopAllActions();
}
