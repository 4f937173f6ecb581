namespace orvel.game;

/// <summary>Shows the name of a booster.</summary>
public class UITextLanguagePropName : UITextLanguage
{
    public void SetProp(StartPropType type) => Show("startProp", type.ToString());

    public void SetProp(PropsType type) => Show("gameProp", type.ToString());

    public override bool CheckHasAnyKeyMatch(LangConfig lang) => true;

    /// <summary>The key for a booster, or a ready text.</summary>
    protected virtual string KeyOf(string kind, string booster) => $"{kind}.name.{booster}";

    protected override void OnFirstFrame()
    {
    }

    private void Show(string kind, string booster)
    {
        langKey = KeyOf(kind, booster);
        Refresh(false);
    }
}
