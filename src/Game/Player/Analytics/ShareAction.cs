namespace orvel.game;

/// <summary>How far sharing has come.</summary>
public enum ShareAction
{
    ShowEntry,
    ShareSucc,
}
