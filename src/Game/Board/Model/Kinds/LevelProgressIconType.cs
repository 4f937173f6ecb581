namespace orvel.game;

/// <summary>Pictures that show how far a level is.</summary>
public enum LevelProgressIconType
{
    Bear = 1,
    Compote = 2,
    Cup = 3,
    MusicBox = 4,
    Sofa = 5,
    Vase = 6,
    Compote2 = 7,
    Cup2 = 8,
    Sofa2 = 9,
    Vase2 = 10,
}
