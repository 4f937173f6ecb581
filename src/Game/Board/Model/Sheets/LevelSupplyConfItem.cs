namespace orvel.game;

/// <summary>The row of one level in the "LevelSupply" table.</summary>
public sealed class LevelSupplyConfItem(CustomJSONObject row)
{
    /// <summary>A <see cref="LevelProgressIconType"/>.</summary>
    public int progressIconId { get; } = row.GetInt(nameof(KeyLevelSupplyEnum.ProgressIconId), 1);
}
