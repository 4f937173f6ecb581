namespace orvel.game;

/// <summary>Shows the picture drawn for the player's language, else the English one.</summary>
public sealed class MultiLaunguageImage : Component
{
    /// <summary>The picture's name without its language.</summary>
    public string spriteName { get; set; } = "";

    public bool TrySetSprite(Image image, string code)
    {
        if (AssetUtility.FindSprite($"MultiLanguage/{code}/ui/{spriteName}_{code}") is not { } sprite) return false;
        ImageUtil.SetImageWithSpriteNativeSize(image, sprite);
        return true;
    }

    protected override void OnFirstFrame()
    {
        if (spriteName.Length == 0) GameDebug.LogError("多语言UI图片配置name为空....GameObject:" + Object.Name);
        else if (GetComponent<Image>() is not { } image) GameDebug.LogError("多语言UI图片找不到图片组件....GameObject:" + Object.Name);
        else if (!TrySetSprite(image, LangConfig.Current.CurLangCode)) TrySetSprite(image, LangConfig.DefaultLangCode);
    }
}
