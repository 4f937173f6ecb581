namespace OrvelCore;

/// <summary>One step of a tour. It says itself when the next one begins.</summary>
public abstract class UI_TutorAtomBaseData
{
    /// <summary>Its kind, as a menu for authors calls it.</summary>
    public virtual string MenuLabel => nameof(UI_TutorAtomBaseData);

    /// <summary>What its author must mend; none where it is sound, empty where there are no words for it.</summary>
    public virtual string? Complaint => null;

    public virtual void OnBeginTutor(UI_TutorLayer layer)
    {
    }

    public virtual void OnEndTutor(UI_TutorLayer layer)
    {
    }

    public virtual UI_TutorAtomBaseData Clone() => (UI_TutorAtomBaseData)MemberwiseClone();
}
