namespace orvel.game;

/// <summary>The kinds of curtains. Each is the name of its template.</summary>
public enum LoadingAnimType
{
    LoadingAnim,

    /// <summary>Between two home maps.</summary>
    MapSwitchAnim,
}
