namespace orvel.game;

/// <summary>Where the lives box sends the player.</summary>
public enum EnergyBoxGotoType
{
    Diamond,
    AskFriend,
}
