namespace Stage;

/// <summary>What becomes of an item's changes when its timeline stops.</summary>
public enum RevertMode
{
    /// <summary>They are taken back.</summary>
    Revert,

    /// <summary>They stay.</summary>
    Finalize,
}
