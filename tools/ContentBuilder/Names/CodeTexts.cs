/*
 * Reads the compiled assembly that holds GameConfig and collects the string literals its methods
 * load, each with the outermost class around the method and the name of what receives it. Scan
 * runs once, at the first question, and All, TakersOf and Say answer from lookups built on its
 * list. For each method StepsOf turns the bytes into instructions, TakerAfter follows a literal
 * through those behind it, and NameOf turns the token where that ends into a name. An empty taker
 * means that the receiver couldn't be told.
 */
using System.Reflection;
using System.Reflection.Emit;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using orvel.game;

namespace ContentBuilder.Names;

/// <summary>The texts in quotes in the game's code, with the classes that say them and what these do with them.</summary>
internal static class CodeTexts
{
    /// <summary>
    /// Keyed by the code as an unsigned number, because Value is a short and two-byte codes come
    /// out negative: ceq is 0xFE01, so its key is 65025, which StepsOf builds from the two bytes.
    /// </summary>
    private static readonly Dictionary<int, OpCode> Codes = typeof(OpCodes).GetFields()
        .Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => (int)(ushort)code.Value);

    private static readonly Lazy<List<(string Text, string Class, string Taker)>> Said = new(Scan);

    /// <summary>
    /// One class may load the same text many times, hence Distinct. A lookup gives an empty
    /// sequence for a text it lacks, so callers needn't check first.
    /// </summary>
    private static readonly Lazy<ILookup<string, string>> Speakers = new(() =>
        Said.Value.Select(said => (said.Text, said.Class)).Distinct().ToLookup(said => said.Text, said => said.Class));

    private static readonly Lazy<ILookup<string, string>> Takers = new(() =>
        Said.Value.Select(said => (said.Text, said.Taker)).Distinct().ToLookup(said => said.Text, said => said.Taker));

    public static ILookup<string, string> All => Speakers.Value;

    /// <summary>
    /// The methods, properties, fields and classes that get the text, perhaps with more behind it; empty where that can't be
    /// told.
    /// </summary>
    public static IEnumerable<string> TakersOf(string text) => Takers.Value[text];

    /// <summary>Some names are put together from two texts.</summary>
    /// <param name="name">What may be asked for.</param>
    /// <param name="whole">Names that nothing is added to.</param>
    public static bool Say(string name, IReadOnlySet<string>? whole = null) => All.Contains(name)
        || Enumerable.Range(1, name.Length - 1).Any(at =>
            whole?.Contains(name[..at]) != true && All.Contains(name[..at]) && All.Contains(name[at..]));

    private static List<(string Text, string Class, string Taker)> Scan()
    {
        // May be closed at the end of Scan, since the list keeps finished strings and no handles
        // into the file.
        using var program = new PEReader(File.OpenRead(typeof(GameConfig).Assembly.Location));
        var code = program.GetMetadataReader();
        var said = new List<(string, string, string)>();
        foreach (var method in code.MethodDefinitions.Select(code.GetMethodDefinition))
        {
            // Abstract and extern methods have no body to read; their address is 0.
            if (method.RelativeVirtualAddress == 0) continue;
            var owner = code.GetTypeDefinition(method.GetDeclaringType());

            // Lambdas and routines are classes of their own, within the one that was written.
            while (owner.IsNested) owner = code.GetTypeDefinition(owner.GetDeclaringType());
            var steps = StepsOf(program.GetMethodBody(method.RelativeVirtualAddress).GetILReader());
            for (var i = 0; i < steps.Count; i++)
            {
                if (steps[i].Code != OpCodes.Ldstr) continue;
                // The operand of ldstr is only a token for the heap of user strings.
                var text = code.GetUserString((UserStringHandle)MetadataTokens.Handle(steps[i].Operand));
                said.Add((text, code.GetString(owner.Name), TakerAfter(code, steps, i)));
            }
        }

        return said;
    }

    /// <summary>
    /// Operands differ in length, and each must be passed over by its exact size, or all bytes
    /// behind it would be taken for the wrong codes.
    /// </summary>
    private static List<(OpCode Code, int Operand)> StepsOf(BlobReader body)
    {
        var steps = new List<(OpCode, int)>();
        while (body.RemainingBytes > 0)
        {
            int value = body.ReadByte();
            var code = Codes[value == OpCodes.Prefix1.Value ? (value << 8) | body.ReadByte() : value];
            var operand = 0;
            switch (code.OperandType)
            {
                case OperandType.InlineNone: break;
                case OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar:
                    body.Offset++;
                    break;
                case OperandType.InlineVar: body.Offset += 2; break;
                case OperandType.InlineI8 or OperandType.InlineR: body.Offset += 8; break;
                case OperandType.InlineSwitch:
                    var ways = body.ReadInt32();
                    // The count is followed by four bytes for each target: three targets take 4 +
                    // 12 bytes.
                    body.Offset += 4 * ways;
                    break;
                // Tokens, long branches and four-byte numbers. Only these operands are kept; the
                // others stay 0.
                default: operand = body.ReadInt32(); break;
            }

            steps.Add((code, operand));
        }

        return steps;
    }

    /// <summary>Follows the text to the first step that does more than put other values beside it.</summary>
    private static string TakerAfter(MetadataReader code, List<(OpCode Code, int Operand)> steps, int text)
    {
        // Counts the values lying above the text on the stack. Play("door", 1, true) pushes two
        // after it, so the call is reached with 2.
        var valuesBehind = 0;
        foreach (var (step, operand) in steps.Skip(text + 1))
        {
            // Ldfld swaps an object for its field and a prefix moves nothing, so the count stays.
            if (step == OpCodes.Ldfld || step.FlowControl == FlowControl.Meta) continue;
            if (step.StackBehaviourPop == StackBehaviour.Pop0 && step.FlowControl == FlowControl.Next)
            {
                valuesBehind++;
                continue;
            }

            // A branch, a store into a local or an array and the like end the search without an
            // answer.
            if (step.OperandType is not (OperandType.InlineMethod or OperandType.InlineField)) return "";
            var taker = NameOf(code, MetadataTokens.EntityHandle(operand), valuesBehind);
            // Array.Empty pushes one more value. Concat takes the text and leaves the longer one
            // on top, so counting starts again. A getter puts its value where its object was.
            if (taker == nameof(Array.Empty)) valuesBehind++;
            else if (taker == nameof(string.Concat)) valuesBehind = 0;
            else if (!taker.StartsWith("get_", StringComparison.Ordinal)) return taker;
        }

        return "";
    }

    /// <summary>For a class that is made, the parameter with so many others behind it.</summary>
    private static string NameOf(MetadataReader code, EntityHandle member, int valuesBehind)
    {
        switch (member.Kind)
        {
            case HandleKind.MethodSpecification:
                return NameOf(code, code.GetMethodSpecification((MethodSpecificationHandle)member).Method, valuesBehind);
            // A reference is answered by its name alone, without a look at parameters, so a
            // constructor stays ".ctor" here.
            case HandleKind.MemberReference:
                return Plain(code.GetMemberReference((MemberReferenceHandle)member).Name);
            case HandleKind.FieldDefinition:
                return Plain(code.GetFieldDefinition((FieldDefinitionHandle)member).Name);
            default:
                var method = code.GetMethodDefinition((MethodDefinitionHandle)member);
                var name = Plain(method.Name);
                // Number 0 is the return value, not a parameter.
                var parameters = method.GetParameters().Select(code.GetParameter).Where(each => each.SequenceNumber > 0).ToList();
                // Must come before the count: a getter without parameters would give an empty
                // name, and TakerAfter would stop there.
                if (name.StartsWith("get_", StringComparison.Ordinal)) return name;
                // All arguments of this call lie above the text, so it isn't one of them.
                if (parameters.Count <= valuesBehind) return "";
                // For a constructor with (name, size, loop) and two values behind the text, ^3 is
                // name.
                return name == ".ctor" ? Plain(parameters[^(valuesBehind + 1)].Name) : name;
        }

        // A property's first value goes to a field of its own.
        string Plain(StringHandle name) =>
            code.GetString(name).Replace("set_", "").Replace(">k__BackingField", "").TrimStart('<');
    }
}
