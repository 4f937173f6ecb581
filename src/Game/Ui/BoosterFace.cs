namespace orvel.game;

/// <summary>Fills the parts that show a booster.</summary>
internal static class BoosterFace
{
    public static void Show(int id, int type, Image icon, UITextLanguagePropName name, UITextLanguagePropName description)
    {
        if (type == PropBuyInfo.Start)
        {
            var booster = (StartPropType)id;
            icon.Sprite = AssetUtility.CreateStartPropImage(booster);
            name.SetProp(booster);
            description.SetProp(booster);
        }
        else
        {
            var booster = (PropsType)id;
            icon.Sprite = AssetUtility.CreateGamePropImage(booster);
            name.SetProp(booster);
            description.SetProp(booster);
        }
    }
}
