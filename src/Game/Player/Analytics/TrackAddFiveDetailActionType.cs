namespace orvel.game;

/// <summary>What changed the moves after more were bought.</summary>
public enum TrackAddFiveDetailActionType
{
    Buy,
    UseOneStep,
    ElimAddStepElement,
}
