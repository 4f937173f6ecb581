namespace orvel.game;

/// <content>Pictures for rivals, which the server names.</content>
public abstract partial class ActivityController
{
    public const string FB_HEAD_PORTRAIT_AB_NAME = "facebookheadportrait.ab";
    public const string FB_HEAD_PIC_PATH_TEMPLETE = "Other/Addon/Activity/FacebookHeadPortrait/{0}.png";

    /// <summary>There are so many, called Pilot1 and so on.</summary>
    public const int PORTRAIT_COUNT = 10;

    public static List<string> FB_HEAD_PIC_PATHES => World.Current.Single<Portraits>().Paths;

    private sealed class Portraits
    {
        public List<string> Paths { get; } = [];
    }
}
