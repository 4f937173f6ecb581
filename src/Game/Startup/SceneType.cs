namespace orvel.game;

/// <summary>The scenes of the game. Each is loaded by the name of its value.</summary>
public enum SceneType
{
    None,
    MenuScene,

    /// <summary>The home map.</summary>
    AreaScene,

    /// <summary>A level.</summary>
    PlayScene,
    LevelEditorScene,

    /// <summary>Loads the next scene.</summary>
    ProgressScene,
    QX_LevelSelect,
    Orvel_Loading,
    Orvel_LevelSelect,
}
