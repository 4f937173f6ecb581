namespace OrvelCore;

/// <summary>A sequence with a name for code and a description by which windows choose it.</summary>
public sealed class GameAction(string name = "", string description = "", ActionSequence? sequence = null)
{
    public string m_Name { get; } = name;

    public string m_Description { get; } = description;

    public ActionSequence m_Action { get; } = (ActionSequence?)sequence?.Clone() ?? new();
}
