namespace orvel.game;

/// <summary>A lawnmower fills up with pieces of its colour. Full, it cannot be hit and waits for its run.</summary>
public sealed partial class ElementModel
{
    /// <summary>Pieces that the lawnmower needs; 0 for other pieces.</summary>
    public int targetCount { get; private set; }

    public int currentCount { get; private set; }

    /// <summary>From when on a full lawnmower may drive off, by the clock of the game.</summary>
    public double readyTime { get; set; }

    /// <summary>One piece has arrived. False when there is no room for it.</summary>
    public bool AddTarget()
    {
        if (currentCount >= targetCount) return false;
        if (++currentCount < targetCount) return true;
        hp = 1;
        isInvincible = true;
        return true;
    }

    /// <summary>Fills the lawnmower at once.</summary>
    public void FullProgressValue()
    {
        currentCount = Math.Max(targetCount - 1, 0);
        AddTarget();
    }
}
