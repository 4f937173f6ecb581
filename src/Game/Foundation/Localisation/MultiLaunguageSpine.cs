namespace orvel.game;

/// <summary>Dresses its object's skeleton for the player's language.</summary>
public sealed class MultiLaunguageSpine : Component
{
    /// <summary>True takes English for languages that have no title of their own.</summary>
    public bool isSpecil { get; set; }

    public void ChangeSkin() => GetComponent<SkeletonRenderer>()?.Skin =
        isSpecil ? LangConfig.Current.CurrSpecialLocalizationActiveLang : LangConfig.Current.CurLangCode;

    protected override void OnCreated() => ChangeSkin();
}
