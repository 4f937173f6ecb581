namespace orvel.game;

/// <summary>How far something between friends has come.</summary>
public enum SocialAction
{
    Send,
    SendSucc,
    AcceptReward,
}
