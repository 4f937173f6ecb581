using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using orvel.game;

namespace ContentBuilder.Packs;

/// <summary>The texts in quotes in the game's code, with the source files that say them.</summary>
internal static class CodeTexts
{
    private const byte LoadsText = 0x72;
    private const byte TextTable = 0x70;

    private static readonly Lazy<ILookup<string, string>> Read = new(() =>
        Scan().Distinct().ToLookup(said => said.Text, said => said.File));

    public static ILookup<string, string> All => Read.Value;

    private static List<(string Text, string File)> Scan()
    {
        var path = typeof(GameConfig).Assembly.Location;
        using var program = new PEReader(File.OpenRead(path));
        using var notes = MetadataReaderProvider.FromPortablePdbStream(File.OpenRead(Path.ChangeExtension(path, ".pdb")));
        var code = program.GetMetadataReader();
        var places = notes.GetMetadataReader();
        var texts = new Dictionary<int, string>();
        for (var at = MetadataTokens.UserStringHandle(1); !at.IsNil; at = code.GetNextHandle(at))
            texts[code.GetHeapOffset(at)] = code.GetUserString(at);

        var said = new List<(string, string)>();
        foreach (var method in code.MethodDefinitions)
        {
            if (code.GetMethodDefinition(method).RelativeVirtualAddress is not (> 0 and var start)) continue;
            var bytes = program.GetMethodBody(start).GetILBytes()!;
            var points = places.GetMethodDebugInformation(method).GetSequencePoints().Where(point => !point.IsHidden).ToList();
            for (var i = 0; i + 4 < bytes.Length; i++)
            {
                if (bytes[i] != LoadsText || bytes[i + 4] != TextTable) continue;
                if (!texts.TryGetValue(bytes[i + 1] | (bytes[i + 2] << 8) | (bytes[i + 3] << 16), out var text)) continue;
                var point = points.FindLast(point => point.Offset <= i);
                var source = point.Document.IsNil ? "" : places.GetString(places.GetDocument(point.Document).Name);
                said.Add((text, source[(source.LastIndexOfAny(['/', '\\']) + 1)..]));
            }
        }

        return said;
    }
}
