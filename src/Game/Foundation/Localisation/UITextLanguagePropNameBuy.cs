/*
 * Joins the translated verb and booster name into finished text, which the base class then takes
 * as its key.
 */
namespace orvel.game;

/// <summary>Offers a booster by its name.</summary>
public class UITextLanguagePropNameBuy : UITextLanguagePropName
{
    protected virtual string VerbKey => "propBuy.button";

    protected override string KeyOf(string kind, string booster) =>
        $"{LangConfig.Current.GetLangByKey(VerbKey)} {LangConfig.Current.GetLangByKey(base.KeyOf(kind, booster))}";
}
