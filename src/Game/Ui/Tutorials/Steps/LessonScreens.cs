namespace orvel.game;

/// <summary>What lessons can lift out of the dark on each of their screens.</summary>
public static class LessonScreens
{
    public static string[] PartsOf(string screen) =>
        screen == LevelStart.TUTOR_START_NAME ? Enum.GetNames<StartPart>() : Enum.GetNames<LevelPart>();
}
