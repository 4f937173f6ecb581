using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using orvel.game;

namespace ContentBuilder.Packs;

/// <summary>The texts in quotes in the game's code, with the classes that say them.</summary>
internal static class CodeTexts
{
    private const byte LoadsText = 0x72;
    private const byte TextTable = 0x70;

    private static readonly Lazy<ILookup<string, string>> Read = new(() =>
        Scan().Distinct().ToLookup(said => said.Text, said => said.Class));

    public static ILookup<string, string> All => Read.Value;

    private static List<(string Text, string Class)> Scan()
    {
        using var program = new PEReader(File.OpenRead(typeof(GameConfig).Assembly.Location));
        var code = program.GetMetadataReader();
        var texts = new Dictionary<int, string>();
        for (var at = MetadataTokens.UserStringHandle(1); !at.IsNil; at = code.GetNextHandle(at))
            texts[code.GetHeapOffset(at)] = code.GetUserString(at);

        var said = new List<(string, string)>();
        foreach (var method in code.MethodDefinitions.Select(code.GetMethodDefinition))
        {
            if (method.RelativeVirtualAddress == 0) continue;
            var owner = code.GetTypeDefinition(method.GetDeclaringType());

            // Lambdas and routines are classes of their own, within the one that was written.
            while (owner.IsNested) owner = code.GetTypeDefinition(owner.GetDeclaringType());
            var bytes = program.GetMethodBody(method.RelativeVirtualAddress).GetILBytes()!;
            for (var i = 0; i + 4 < bytes.Length; i++)
            {
                if (bytes[i] != LoadsText || bytes[i + 4] != TextTable) continue;
                if (texts.TryGetValue(bytes[i + 1] | (bytes[i + 2] << 8) | (bytes[i + 3] << 16), out var text))
                    said.Add((text, code.GetString(owner.Name)));
            }
        }

        return said;
    }
}
