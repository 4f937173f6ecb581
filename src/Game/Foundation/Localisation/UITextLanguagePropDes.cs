namespace orvel.game;

/// <summary>Shows what a booster does.</summary>
public sealed class UITextLanguagePropDes : UITextLanguagePropName
{
    protected override string KeyOf(string kind, string booster) => $"{kind}.des.{booster}";
}
