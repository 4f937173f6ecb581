namespace orvel.game;

/// <summary>Why a bird is there.</summary>
public enum MapAnimalGenerateSource
{
    Default,
    BonusLevel,
}
