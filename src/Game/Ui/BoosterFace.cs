namespace orvel.game;

/// <summary>Fills the parts that show a booster.</summary>
internal static class BoosterFace
{
    public static void Show(int id, int type, Image icon, UITextLanguagePropName name, UITextLanguagePropName description)
    {
        switch (type)
        {
            case PropBuyInfo.Start:
                icon.Sprite = AssetUtility.CreateStartPropImage((StartPropType)id);
                name.SetProp((StartPropType)id);
                description.SetProp((StartPropType)id);
                break;
            case PropBuyInfo.InLevel:
                icon.Sprite = AssetUtility.CreateGamePropImage((PropsType)id);
                name.SetProp((PropsType)id);
                description.SetProp((PropsType)id);
                break;
            default:
                GameDebug.LogError($"There is no booster {id} of the kind {type}.");
                break;
        }
    }
}
