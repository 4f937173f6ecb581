namespace orvel.game;

/// <summary>A condition that compares a number of the player's with one of its own.</summary>
public abstract class UserModelComparison : UserModelCondition
{
    public CompareType compareType { get; init; }

    protected bool Holds(int players, int asked) => compareType switch
    {
        CompareType.Equal => players == asked,
        CompareType.NotEqual => players != asked,
        CompareType.Less => players < asked,
        CompareType.LessEqual => players <= asked,
        CompareType.Greater => players > asked,
        CompareType.GreaterEqual => players >= asked,
        _ => false,
    };
}
