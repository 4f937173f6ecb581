namespace orvel.game;

/// <summary>Where collected things fly to, in the world. The bar at the top of the level answers.</summary>
public interface ICounters
{
    /// <summary>Raised with the new number of moves when some have landed on their counter.</summary>
    const string MovesArrivedEvent = "Level_Moves_Start_Update";

    /// <summary>An event collects the special pieces that are made.</summary>
    bool CountsSpecialPieces => false;

    /// <summary>The picture of a target by its index.</summary>
    Vector2 GetRequireTargetPos(int index);

    /// <summary>The counter of moves.</summary>
    Vector2 GetMovesPanelPos();

    /// <summary>The counter of coins.</summary>
    Vector2 GetCoinsPos();
}
