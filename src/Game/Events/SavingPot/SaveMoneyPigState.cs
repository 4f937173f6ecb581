namespace orvel.game;

/// <summary>How round the pig is.</summary>
public enum SaveMoneyPigState
{
    state1,
    state2,
    state3,
    state4,
    state5,
}
