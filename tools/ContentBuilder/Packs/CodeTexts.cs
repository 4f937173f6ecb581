/*
 * Reads the compiled assembly that holds GameConfig and searches the bytes of its methods for
 * instructions that load a text. Each hit is kept with the outermost class around the method. Scan
 * runs when All is first asked for, and on the way it fills PlayedTexts with what is handed to
 * PlaySound or PlayBGMusic.
 */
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
    private const byte LoadsNumber = 0x22;
    private const byte LoadsFalse = 0x16;
    private const byte LoadsTrue = 0x17;
    private const byte Calls = 0x28;

    private static readonly Lazy<ILookup<string, string>> Read = new(() =>
        Scan().Distinct().ToLookup(said => said.Text, said => said.Class));

    /// <summary>
    /// Filled by Scan as a side effect, so it is empty until All has been read. IsPlayed therefore
    /// has to ask All first.
    /// </summary>
    private static readonly HashSet<string> PlayedTexts = [];

    public static ILookup<string, string> All => Read.Value;

    /// <summary>Whether some class lets the sound manager play what is called so.</summary>
    public static bool IsPlayed(string text) => All.Contains(text) && PlayedTexts.Contains(text);

    private static List<(string Text, string Class)> Scan()
    {
        using var program = new PEReader(File.OpenRead(typeof(GameConfig).Assembly.Location));
        var code = program.GetMetadataReader();
        // Keyed by the offset in the heap, which the loading instruction holds in the lower three
        // bytes of its token.
        var texts = new Dictionary<int, string>();
        for (var at = MetadataTokens.UserStringHandle(1); !at.IsNil; at = code.GetNextHandle(at))
            texts[code.GetHeapOffset(at)] = code.GetUserString(at);

        var said = new List<(string, string)>();
        foreach (var method in code.MethodDefinitions.Select(code.GetMethodDefinition))
        {
            // Abstract and external methods have no body to read.
            if (method.RelativeVirtualAddress == 0) continue;
            var owner = code.GetTypeDefinition(method.GetDeclaringType());

            // Lambdas and routines are classes of their own, within the one that was written.
            while (owner.IsNested) owner = code.GetTypeDefinition(owner.GetDeclaringType());
            var bytes = program.GetMethodBody(method.RelativeVirtualAddress).GetILBytes()!;
            // This steps by bytes, not by instructions, so a hit needs the opcode, the table's
            // byte four places on and a known offset between them.
            for (var i = 0; i + 4 < bytes.Length; i++)
            {
                if (bytes[i] != LoadsText || bytes[i + 4] != TextTable) continue;
                if (!texts.TryGetValue(NumberAt(bytes, i + 1), out var text)) continue;
                said.Add((text, code.GetString(owner.Name)));
                if (CalledAfter(code, bytes, i + 5) is nameof(SoundManager.PlaySound) or nameof(SoundManager.PlayBGMusic))
                    PlayedTexts.Add(text);
            }
        }

        return said;
    }

    /// <summary>
    /// The lowest byte comes first: 2A 01 00 is 42 + 256 = 298.
    /// </summary>
    private static int NumberAt(byte[] bytes, int at) => bytes[at] | (bytes[at + 1] << 8) | (bytes[at + 2] << 16);

    /// <summary>The method of the game that gets the text, perhaps with some numbers and flags.</summary>
    private static string? CalledAfter(MetadataReader code, byte[] bytes, int at)
    {
        while (at + 4 < bytes.Length && bytes[at] is LoadsNumber or LoadsFalse or LoadsTrue)
            at += bytes[at] == LoadsNumber ? 5 : 1;
        // The token's highest byte names its table. Methods of other assemblies stand in a
        // different one and give null.
        return at + 4 < bytes.Length && bytes[at] == Calls && bytes[at + 4] == (byte)TableIndex.MethodDef
            ? code.GetString(code.GetMethodDefinition(MetadataTokens.MethodDefinitionHandle(NumberAt(bytes, at + 1))).Name)
            : null;
    }
}
