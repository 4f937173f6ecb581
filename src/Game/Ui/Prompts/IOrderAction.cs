namespace orvel.game;

/// <summary>Something that wants to be shown while the screen is idle.</summary>
public interface IOrderAction
{
    IOrderActionType CurrOrderActionType();

    /// <summary>True where it has shown something: nothing else is asked in this frame.</summary>
    bool Execute();
}
