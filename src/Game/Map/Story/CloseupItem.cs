namespace orvel.game;

/// <summary>One line of a dialogue. Place 0 is the speaker's, place 1 the listener's.</summary>
public sealed class CloseupItem(string id, CustomJSONObject row)
{
    public const string Ghost = "Ghost";

    /// <summary>His skin: he is only heard.</summary>
    public const string Unseen = "P0_None";

    public string id { get; } = id;

    public string[] objectId { get; } = [row.GetString("obj", ""), row.GetString("obj2", "")];

    /// <summary>Their expressions.</summary>
    public string[] anim { get; } = [row.GetString("anim", ""), row.GetString("anim2", "")];

    public string nextId { get; } = row.GetString("next", "");

    /// <summary>Plays while the line is said.</summary>
    public string cutsceneName { get; } = row.GetString("cutsceneName", "");

    /// <summary>Somebody's place in the line, or -1.</summary>
    public int HasCharactor(string who) => who.Length == 0 ? -1 : Array.IndexOf(objectId, who);

    public override string ToString() => $"[CloseupItem] {id}: {SkinName(0)} to {SkinName(1)}, next = {nextId}";

    public string SkinName(int index) => objectId[index] switch
    {
        "" => "",
        Ghost => Unseen,
        var who => $"{who}_{anim[index]}",
    };
}
