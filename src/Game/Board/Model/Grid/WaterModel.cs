namespace orvel.game;

/// <summary>The water of a board: its level as a row and the change that a move has gathered.</summary>
public sealed class WaterModel
{
    public int CurrentWaterLevel { get; private set; }

    public int WaterOffset { get; private set; }

    public void SetWaterLevel(int value) => CurrentWaterLevel = value;

    /// <summary>Adds to the change.</summary>
    public void SetWaterOffset(int value) => WaterOffset += value;

    public void ResetWaterOffset(int value) => WaterOffset = value;
}
