namespace orvel.game;

/// <summary>What an item of the board can do and what can be done to it.</summary>
[Flags]
public enum ItemTraits
{
    None = 0,
    Steady = 1 << 0,
    Exitable = 1 << 1,
    Swappable = 1 << 2,
    Movable = 1 << 3,
    MatchElement = 1 << 4,
    ElimByMatch = 1 << 5,
    SideElimByMatch = 1 << 6,
    SideElimByPoint = 1 << 7,
    ElimByBomb = 1 << 8,
    ElimOnUpDead = 1 << 9,
    ElimBySideElimUp = 1 << 10,
    ElimByMatchElimDown = 1 << 11,
    ElimBySideElimDown = 1 << 12,
    BlockStripedBomb = 1 << 13,
    CoverColor = 1 << 14,
    PassElim = 1 << 15,
    Reverse = 1 << 16,
    Invincible = 1 << 17,
    ElimByFireWork = 1 << 18,
    SupportMoveToLawnmower = 1 << 19,
    BlockConveyor = 1 << 20,

    /// <summary>A piece that counts hits down and acts at 0.</summary>
    Trigger = 1 << 21,

    /// <summary>Several neighbouring matches of one move may each hit the piece.</summary>
    MultiSideElim = 1 << 22,
}
