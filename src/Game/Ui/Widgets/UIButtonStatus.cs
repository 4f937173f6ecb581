namespace orvel.game;

/// <summary>The looks of a button that has to wait for somebody else.</summary>
public enum UIButtonStatus
{
    enable,
    disenable,
    loading,
}
