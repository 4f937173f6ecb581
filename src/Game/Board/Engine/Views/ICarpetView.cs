namespace orvel.game;

/// <summary>The carpet of one cell, which a roll lays in two halves.</summary>
public interface ICarpetView : IAdditionView
{
    /// <summary>The roll has reached the cell.</summary>
    void BeginScroll();

    /// <summary>The roll has passed the middle.</summary>
    void ScrollPart2(bool leftToRight);

    /// <summary>It lies flat.</summary>
    void ScrollDown();
}
