using System.Text;
using System.Text.Json;

namespace ContentBuilder.Levels;

/// <summary>
/// A hand-written JSON file, of which single members can be replaced while the rest keeps its comments and its layout.
/// </summary>
internal sealed class SourceText(string text)
{
    public string Text { get; private set; } = text;

    /// <summary>Gives a member a new value, adds it at the end, or without a value takes it away.</summary>
    /// <param name="parent">The member of the root in which it stands; none for the root itself.</param>
    /// <param name="name">Its name.</param>
    /// <param name="value">JSON, with its lines indented as if it stood at the left margin.</param>
    public void Set(string? parent, string name, string? value)
    {
        var bytes = Encoding.UTF8.GetBytes(Text);
        var (members, open) = Members(bytes, parent);
        var index = members.FindIndex(member => member.Name == name);
        var margin = parent == null ? "\n  " : "\n    ";
        var written = $"{JsonSerializer.Serialize(name)}: {value?.Replace("\n", margin)}";
        if (index < 0 && value == null) return;
        var (from, to, put) = (index, value) switch
        {
            (< 0, _) when members.Count == 0 => (open, open, margin + written),
            (< 0, _) => (members[^1].End, members[^1].End, "," + margin + written),
            (_, not null) => (members[index].Start, members[index].End, written),

            // A member goes with the comment above it, and with one of the commas.
            (> 0, _) => (members[index - 1].End, members[index].End, ""),
            _ => (open, members.Count > 1 ? Array.IndexOf(bytes, (byte)',', members[0].End) + 1 : members[0].End, ""),
        };
        Text = Encoding.UTF8.GetString(bytes[..from]) + put + Encoding.UTF8.GetString(bytes[to..]);
    }

    private static (List<(string Name, int Start, int End)> Members, int Open) Members(byte[] bytes, string? parent)
    {
        var reader = new Utf8JsonReader(bytes, new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
        reader.Read();
        if (parent != null)
        {
            while (reader.Read() && reader.GetString() != parent) reader.Skip();
            reader.Read();
        }

        var members = new List<(string, int, int)>();
        var open = (int)reader.BytesConsumed;
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            var name = reader.GetString()!;
            var start = (int)reader.TokenStartIndex;
            reader.Skip();
            members.Add((name, start, (int)reader.BytesConsumed));
        }

        return (members, open);
    }
}
