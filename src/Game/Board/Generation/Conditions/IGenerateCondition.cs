namespace orvel.game;

/// <summary>A rule by which a generator makes pieces.</summary>
public interface IGenerateCondition
{
    /// <summary>Called at the start of a move. Returns whether the rule takes part in it.</summary>
    /// <param name="startDone">The opening of the level is over.</param>
    /// <param name="basedOnSwap">The move began with a swap.</param>
    bool Setup(bool startDone, bool basedOnSwap);

    /// <summary>Asked for every piece, once no rule before this one had any.</summary>
    bool IsConditionMet();

    /// <summary>The piece for the cell there, or none, which passes the turn on.</summary>
    ElementPrototype? GenerateElementPrototype(GridPosition pos);

    /// <summary>The rule with the highest number is asked first.</summary>
    int GetPriority();

    /// <summary>Stops listening to the board.</summary>
    void OnDestroy();
}
