namespace orvel.game;

/// <summary>Everything that can be given, bought or paid with.</summary>
public enum SysteItemType
{
    /// <summary>A booster taken into a level.</summary>
    StartProp = 1,

    /// <summary>A booster used on the board.</summary>
    Prop,

    /// <summary>Lives.</summary>
    Energy,

    /// <summary>Seconds without losing lives.</summary>
    UnlimitEnergy,

    /// <summary>Coins.</summary>
    Diamond,
    Star,

    /// <summary>A style of a piece of furniture.</summary>
    Skin,

    /// <summary>A booster that a level starts with by itself.</summary>
    AutoStartProp,
    BeachActivityEnergy,
}
