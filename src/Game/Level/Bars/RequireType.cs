namespace orvel.game;

/// <summary>Where a target is shown, which says what the widget tells of it.</summary>
public enum RequireType
{
    LevelRequirePreview,
    LevelTopBar,
    LevelFailed,
    LevelAddFive,
    LevelStartPreview,
}
