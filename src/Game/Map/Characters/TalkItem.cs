namespace orvel.game;

/// <summary>A line that somebody may say, or a picture that he may think of, when he does something.</summary>
public sealed class TalkItem(string id, CustomJSONObject row)
{
    public string id { get; } = id;

    public string objectId { get; } = row.GetString("obj", "");

    /// <summary>Seconds.</summary>
    public float delay { get; } = row.GetFloat("delay", 0) / 1000;

    /// <summary>Empty for a spoken line.</summary>
    public string image { get; } = row.GetString("image", "");

    public HashSet<string> actions { get; } = [.. JsonSets.Texts(row.Get("actions"))];

    /// <summary>Empty for anywhere.</summary>
    public HashSet<string> points { get; } = [.. JsonSets.Texts(row.Get("points"))];

    public override string ToString() =>
        $"[TalkItem] ToString id = {id}, objectId = {objectId}, actions = {actions.Count}, points = {points.Count}, image = {image}, delay = {delay}";
}
