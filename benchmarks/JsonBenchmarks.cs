/*
 * Times the reading and writing of JSON by CustomJSON and, for comparison, by System.Text.Json.
 * LevelRecord makes the same text at each call, as nothing in it is random. The benchmarks prepare
 * their text or tree in SetUp, so Run holds only the parsing or the serializing.
 */
using System.Globalization;
using System.Text;
using System.Text.Json;
using Stage;
using Velkit.Utils;

namespace Benchmarks;

/// <summary>A level record of 1 MB: many boards with all that a cell can hold.</summary>
internal static class LevelRecord
{
    public static string Make()
    {
        var text = new StringBuilder("{\"seeds\":[");
        // The length is checked before each board, so the text ends a little over a million
        // characters, with its last board complete.
        for (var seed = 0; text.Length < 1_000_000; seed++)
        {
            if (seed > 0) text.Append(',');
            text.Append(
                CultureInfo.InvariantCulture,
                $"{{\"id\":{seed},\"levelGenerator\":{{\"colorWeight\":[1000,900.5,1000]}},\"grids\":[{{\"cells\":[");
            for (var cell = 0; cell < 81; cell++)
            {
                if (cell > 0) text.Append(',');
                // Cells 4, 13, 22 and so on are null: nine of the 81, one in each row of nine.
                if (cell % 9 == 4) text.Append("null");
                else
                {
                    text.Append(
                        CultureInfo.InvariantCulture,
                        $"{{\"element\":{{\"type\":1,"
                            + $"\"color\":{cell % 6}}},\"addition\":{{\"type\":{cell % 3},\"hp\":2}},"
                            + $"\"generatorId\":{cell % 9},\"name\":\"cell {cell}\"}}");
                }
            }

            text.Append("]}]}");
        }

        return text.Append("]}").ToString();
    }
}

internal sealed class JsonReading : Benchmark
{
    private string _text = "";

    public override string Name => "JSON, reading 1 MB";

    public override int Rounds => 50;

    public override void SetUp(World world) => _text = LevelRecord.Make();

    public override void Run(World world) => CustomJSON.Deserialize(_text, true);
}

internal sealed class JsonReadingOfDotNet : Benchmark
{
    private string _text = "";

    public override string Name => "JSON, reading 1 MB (System.Text.Json)";

    public override int Rounds => 50;

    public override void SetUp(World world) => _text = LevelRecord.Make();

    /// <summary>
    /// JsonDocument indexes the text and decodes values only when they are asked for. Disposing it
    /// gives its pooled memory back, which belongs to the measured time.
    /// </summary>
    public override void Run(World world) => JsonDocument.Parse(_text).Dispose();
}

internal sealed class JsonWriting : Benchmark
{
    private CustomJSONObject? _tree;

    public override string Name => "JSON, writing 1 MB";

    public override int Rounds => 50;

    public override void SetUp(World world) => _tree = CustomJSON.Deserialize(LevelRecord.Make(), true);

    public override void Run(World world) => CustomJSON.Serialize(_tree, true);
}

internal sealed class JsonWritingOfDotNet : Benchmark
{
    /// <summary>
    /// Has to stay undisposed while the rounds run, because serializing reads from its memory.
    /// </summary>
    private JsonDocument? _tree;

    public override string Name => "JSON, writing 1 MB (System.Text.Json)";

    public override int Rounds => 50;

    public override void SetUp(World world) => _tree = JsonDocument.Parse(LevelRecord.Make());

    public override void Run(World world) => JsonSerializer.Serialize(_tree);
}
