namespace orvel.game;

/// <content>Pictures for rivals, which a server could name. We have none.</content>
public abstract partial class ActivityController
{
    public const string FB_HEAD_PORTRAIT_AB_NAME = "facebookheadportrait.ab";
    public const string FB_HEAD_PIC_PATH_TEMPLETE = "Other/Addon/Activity/FacebookHeadPortrait/{0}.png";

    public static List<string> FB_HEAD_PIC_PATHES => World.Current.Single<Portraits>().Paths;

    private sealed class Portraits
    {
        public List<string> Paths { get; } = [];
    }
}
