/*
 * Sets a booster's picture and name labels for the boxes that show one, choosing the enum by the
 * kind of booster.
 */
namespace orvel.game;

/// <summary>Fills the parts that show a booster.</summary>
internal static class BoosterFace
{
    /// <summary>
    /// The same id means different boosters in the two kinds. An unknown kind is logged, and
    /// picture and texts stay as they were.
    /// </summary>
    public static void Show(int id, int type, Image icon, params UITextLanguagePropName[] texts)
    {
        switch (type)
        {
            case PropBuyInfo.Start:
                icon.Sprite = AssetUtility.CreateStartPropImage((StartPropType)id);
                foreach (var text in texts) text.SetProp((StartPropType)id);
                break;
            case PropBuyInfo.InLevel:
                icon.Sprite = AssetUtility.CreateGamePropImage((PropsType)id);
                foreach (var text in texts) text.SetProp((PropsType)id);
                break;
            default:
                GameDebug.LogError($"There is no booster {id} of the kind {type}.");
                break;
        }
    }
}
