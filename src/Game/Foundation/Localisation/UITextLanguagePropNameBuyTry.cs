namespace orvel.game;

/// <summary>Offers to try a booster.</summary>
public sealed class UITextLanguagePropNameBuyTry : UITextLanguagePropNameBuy
{
    protected override string VerbKey => "propBuy.try";
}
