namespace orvel.game;

/// <summary>Where collected things fly to, in the world. The bar at the top of the level answers.</summary>
public interface ICounters
{
    /// <summary>The picture of a target by its index.</summary>
    Vector2 GetRequireTargetPos(int index);

    /// <summary>The counter of moves.</summary>
    Vector2 GetMovesPanelPos();

    /// <summary>The counter of coins.</summary>
    Vector2 GetCoinsPos();
}
