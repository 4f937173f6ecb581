/*
 * Turns the UTF-8 bytes of a JSON file into a tree of nodes and checks the type of each value when
 * it is taken out. Parse walks the tokens once: the recursive Read builds a node for each value,
 * and LineCounter gives its line. Callers then use the typed properties, the indexer and Only,
 * which throw a ContentException with file and line where the content doesn't fit.
 */
using System.Text;
using System.Text.Json;

namespace Stage;

/// <summary>
/// A value of a hand-written JSON file that knows its line, so that every complaint can name it.
/// Comments and commas after the last item are welcome.
/// </summary>
public sealed class DataNode
{
    private const string NotUtf8 = "This text is not written in UTF-8. Save the file in that encoding.";

    private readonly string _file;
    /// <summary>
    /// A list of pairs, a list of nodes, a string, a double, a bool, or null for JSON null. The
    /// properties below tell the kinds apart by this runtime type, so Read must store exactly
    /// these.
    /// </summary>
    private readonly object? _value;

    private DataNode(string file, int line, object? value)
    {
        _file = file;
        Line = line;
        _value = value;
    }

    public int Line { get; }

    public bool IsNothing => _value is null;

    public bool IsObject => _value is List<KeyValuePair<string, DataNode>>;

    public bool IsList => _value is List<DataNode>;

    public bool IsText => _value is string;

    public bool IsNumber => _value is double;

    /// <summary>The members of an object in their order.</summary>
    public IReadOnlyList<KeyValuePair<string, DataNode>> Members =>
        _value as List<KeyValuePair<string, DataNode>> ?? throw Error("Members in braces { … } belong here.");

    /// <summary>The items of a list.</summary>
    public IReadOnlyList<DataNode> Items => _value as List<DataNode> ?? throw Error("A list in brackets [ … ] belongs here.");

    public string Text => _value as string ?? throw Error("A text in quotes belongs here.");

    public float Number => (float)Double;

    public double Double => _value is double number ? number : throw Error("A number without quotes belongs here.");

    /// <summary>
    /// Compares the number with its own truncated form: 3.0 passes, 2.5 becomes 2 and fails, and
    /// 3000000000 fails because no int equals it.
    /// </summary>
    public int Whole => Double is var number && number == (int)number ? (int)number : throw Error("Write a whole number.");

    public bool Flag => _value is bool flag ? flag : throw Error("Write true or false here, without quotes.");

    /// <summary>The member of this name, or null.</summary>
    public DataNode? this[string name]
    {
        // An absent member gives null, while one written as null gives a node whose IsNothing is
        // true. On a node that is no object, Members throws.
        get
        {
            foreach (var (key, node) in Members)
            {
                if (key == name) return node;
            }

            return null;
        }
    }

    public static DataNode Parse(ReadOnlySpan<byte> utf8, string file)
    {
        // The JSON reader rejects a byte order mark, so it is cut off. It holds no line break, so
        // the line numbers stay right.
        if (utf8.StartsWith(Encoding.UTF8.Preamble)) utf8 = utf8[3..];
        var reader =
            new Utf8JsonReader(
                utf8, new JsonReaderOptions { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip });
        var lines = new LineCounter();
        try
        {
            reader.Read();
            var root = Read(ref reader, utf8, ref lines, file);
            // Only comments and blanks may follow the root. This extra step makes the reader throw
            // if anything else does.
            reader.Read();
            return root;
        }
        catch (JsonException error)
        {
            throw new ContentException(file, (int)(error.LineNumber ?? 0) + 1, Remedy(error.Message));
        }
        catch (InvalidOperationException)
        {
            // GetString throws this exception for bytes that are not valid UTF-8. The line is
            // counted afresh, up to the token at which the reader stopped.
            throw new ContentException(
                file, utf8[..(int)reader.TokenStartIndex].Count((byte)'\n') + 1, NotUtf8);
        }
    }

    public ContentException Error(string message) => new(_file, Line, message);

    /// <summary>Complains about the first member that has none of these names: most often a slip of the pen.</summary>
    public DataNode Only(params ReadOnlySpan<string> known)
    {
        foreach (var (key, node) in Members)
        {
            if (!known.Contains(key)) throw node.Error($"\"{key}\" means nothing here. Known are: {string.Join(", ", known)}.");
        }

        return this;
    }

    /// <summary>Says what to do where the reader says it to programmers.</summary>
    private static string Remedy(string message)
    {
        const string Quote = "a text has a \" inside. Write “ or \\\" there.";
        bool Says(string part) => message.Contains(part, StringComparison.Ordinal);
        if (Says("invalid after a value")) return "A comma is missing before this, or " + Quote;
        if (Says("invalid start of a property name")) return "A name in straight quotes belongs here, or " + Quote;
        if (Says("invalid within a JSON string"))
            return "This text needs a quote at its end, in its own line. Write \\n for a line break, and \\t for a tab.";
        // Must come before the next test: a UTF-16 file with a byte order mark begins with one of
        // these bytes, and the reader calls that an invalid start of a value, too.
        if (Says("'0xFE'") || Says("'0xFF'")) return NotUtf8;
        if (Says("invalid start of a value")) return "No value begins like this. A text needs a straight \" before it.";
        if (Says("after a single JSON value")) return "The file is complete before this. Take out what was pasted twice.";
        var end = message.IndexOf(" LineNumber", StringComparison.Ordinal);
        return end < 0 ? message : message[..end];
    }

    /// <summary>
    /// Expects the reader on the first token of a value and leaves it on the last, so that the
    /// caller's next step reaches the following item or the closing bracket.
    /// </summary>
    private static DataNode Read(ref Utf8JsonReader reader, ReadOnlySpan<byte> utf8, ref LineCounter lines, string file)
    {
        var line = lines.At(utf8, (int)reader.TokenStartIndex);
        switch (reader.TokenType)
        {
            case JsonTokenType.StartObject:
                var members = new List<KeyValuePair<string, DataNode>>();
                while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
                {
                    var key = reader.GetString()!;
                    var keyLine = lines.At(utf8, (int)reader.TokenStartIndex);
                    if (members.Exists(member => member.Key == key))
                    {
                        throw new ContentException(file, keyLine, $"\"{key}\" stands here twice. Take one of them out.");
                    }
                    reader.Read();
                    members.Add(new(key, Read(ref reader, utf8, ref lines, file)));
                }

                return new(file, line, members);
            case JsonTokenType.StartArray:
                var items = new List<DataNode>();
                while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
                {
                    items.Add(Read(ref reader, utf8, ref lines, file));
                }
                return new(file, line, items);
            case JsonTokenType.String:
                return new(file, line, reader.GetString());
            case JsonTokenType.Number:
                return new(file, line, reader.GetDouble());
            case JsonTokenType.True or JsonTokenType.False:
                return new(file, line, reader.GetBoolean());
            default:
                return new(file, line, null);
        }
    }

    /// <summary>
    /// Counts only the bytes since the last question, so the file is gone through once. It is
    /// passed by ref, since a copy of the struct would lose that progress.
    /// </summary>
    private struct LineCounter
    {
        private int _line;
        private int _seen;

        public int At(ReadOnlySpan<byte> utf8, int index)
        {
            _line += utf8[_seen..index].Count((byte)'\n');
            _seen = index;
            return _line + 1;
        }
    }
}
