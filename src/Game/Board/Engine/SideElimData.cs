namespace orvel.game;

/// <summary>The piece whose elimination hits its neighbours.</summary>
public sealed record SideElimData(ElementColor color, GridPosition pos);
