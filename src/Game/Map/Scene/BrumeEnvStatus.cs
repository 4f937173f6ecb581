namespace orvel.game;

/// <summary>What the home's screen is being used for. Each has its panel.</summary>
public enum BrumeEnvStatus
{
    None,
    Normal,
    Task,
    Editer,
    Cutscene,
    Visit,
    CharacterInfo,
    Social,
    BeachPartyMap,
}
