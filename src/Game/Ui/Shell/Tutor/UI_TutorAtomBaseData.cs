namespace OrvelCore;

/// <summary>One step of a tour. It says itself when the next one begins.</summary>
public abstract class UI_TutorAtomBaseData
{
    public virtual void OnBeginTutor(UI_TutorLayer layer)
    {
    }

    public virtual void OnEndTutor(UI_TutorLayer layer)
    {
    }
}
