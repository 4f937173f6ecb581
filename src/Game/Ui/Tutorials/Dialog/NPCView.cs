namespace orvel.game;

/// <summary>Somebody who speaks in a tutorial, and the text beside them.</summary>
[Copied]
public sealed class NPCView
{
    public required SceneObject npc { get; init; }

    public required UITextLanguage text { get; init; }

    public void SetActive(bool value)
    {
        npc.SetActive(value);
        text.Object.SetActive(value);
    }
}
