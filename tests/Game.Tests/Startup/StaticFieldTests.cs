using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;

namespace Game.Tests.Startup;

public class StaticFieldTests
{
    /// <summary>Several games run side by side, one a thread, so nothing may be shared by accident.</summary>
    private static readonly string[] Allowed =
    [
        "World._current", // Says which game this thread plays.
    ];

    [Fact]
    public void Nothing_changeable_is_static()
    {
        var source = new DirectoryInfo(AppContext.BaseDirectory);
        while (!Directory.Exists(Path.Combine(source!.FullName, "src", "Game"))) source = source.Parent;
        var found = new List<string>();
        foreach (var (folder, name) in new[] { ("Stage", "Stage"), ("Game", "Game"), ("Stage.MonoGame", "Stage.MonoGame"),
            ("Desktop", "Kestrand") })
        {
            // The last two are built with the whole solution only.
            var built = Directory.CreateDirectory(Path.Combine(source.FullName, "src", folder, "bin")).GetFiles(
                name + ".dll", SearchOption.AllDirectories);
            if (built.MaxBy(file => file.LastWriteTimeUtc) is { } newest) found.AddRange(ChangeableFields(newest.FullName));
            else Assert.Contains(folder, new[] { "Stage.MonoGame", "Desktop" });
        }

        Assert.Equal(Allowed, found);
    }

    private static IEnumerable<string> ChangeableFields(string file)
    {
        using var image = new PEReader(File.OpenRead(file));
        var names = image.GetMetadataReader();
        foreach (var field in names.FieldDefinitions.Select(names.GetFieldDefinition))
        {
            const FieldAttributes Fixed = FieldAttributes.InitOnly | FieldAttributes.Literal;
            if ((field.Attributes & FieldAttributes.Static) == 0 || (field.Attributes & Fixed) != 0) continue;
            var type = names.GetString(names.GetTypeDefinition(field.GetDeclaringType()).Name);
            var name = names.GetString(field.Name);

            // The compiler keeps lambdas and call sites in static fields of its own. A property with a setter is ours.
            if (type.StartsWith('<') || (name.StartsWith('<') && !name.EndsWith("k__BackingField", StringComparison.Ordinal)))
                continue;
            yield return $"{type}.{name}";
        }
    }
}
