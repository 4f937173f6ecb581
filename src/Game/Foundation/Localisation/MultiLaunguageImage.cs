namespace orvel.game;

/// <summary>Shows the picture drawn for the player's language, else the English one.</summary>
public sealed class MultiLaunguageImage : Component
{
    /// <summary>The picture's name without its language.</summary>
    public string spriteName { get; set; } = "";

    public static bool TrySetSprite(Image image, string spriteName, string code)
    {
        var path = $"languages/{code}/{spriteName}";
        if (!AssetStore.Current.HasSprite(path)) return false;
        image.Sprite = AssetStore.Current.Sprite(path);
        image.SetNativeSize();
        return true;
    }

    protected override void OnFirstFrame()
    {
        if (spriteName.Length == 0) GameDebug.LogError("多语言UI图片配置name为空....GameObject:" + Object.Name);
        else if (GetComponent<Image>() is not { } image) GameDebug.LogError("多语言UI图片找不到图片组件....GameObject:" + Object.Name);
        else if (!TrySetSprite(image, spriteName, LangConfig.Current.CurLangCode)) TrySetSprite(image, spriteName, LangConfig.DefaultLangCode);
    }
}
