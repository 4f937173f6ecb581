namespace orvel.game;

/// <summary>The view of the toy train. Carriages count from the head, which is 0.</summary>
public interface ITrainView
{
    /// <summary>The model has gone so many cells; the views have yet to follow.</summary>
    void BeginRoll(int cells);

    /// <summary>A carriage has come so many cells from where it stood, and has this share of its top speed.</summary>
    void ShowRolling(int carriage, float distance, float speed);

    /// <summary>A carriage stands again, or could not start.</summary>
    void ShowStop(int carriage);
}
