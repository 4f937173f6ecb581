namespace OrvelCore;

/// <summary>Which of a step's two eases counts.</summary>
public enum ActionEaseType
{
    eDefault,
    eAnimationCurve,
}
