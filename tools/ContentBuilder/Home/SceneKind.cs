/*
 * Checks the scene files and writes their texts into one bundle. Read parses each file against the
 * home plan and also serves SceneCheck as its input. Plan gives a single build step that runs the
 * check and then writes.
 */
using ContentBuilder.Building;
using ContentBuilder.Names;
using orvel.game;
using Stage;

namespace ContentBuilder.Home;

/// <summary>Checks the scenes of the home and passes them on.</summary>
public sealed class SceneKind : SourceKind
{
    public override string Folder => SceneScript.Folder;

    public override string Code => CodeOf(GetType(), typeof(DataNode), typeof(SceneScript));

    public static List<(SourceFile File, SceneScript Script)> Read(SourceTree sources)
    {
        var plan = HomeKind.Read(sources);
        return [.. sources.Below(SceneScript.Folder).Select(file => (file, new SceneScript(file.FullPath, file.Read(), plan)))];
    }

    public override IEnumerable<BuildStep> Plan(SourceTree sources) =>
    [
        new(Folder, [.. KnownNames.Sources(sources)], results =>
        {
            // Has to stay ahead of the write: Run throws on any fault, and then no bundle is
            // written.
            new SceneCheck(sources).Run();
            results.Write(
                SourceBundle.PathOf(Folder), SourceBundle.Write(sources.Below(Folder).Select(file => (file.Name, file.Read()))));
        })
        {
            Depends = KnownNames.OthersIn(sources),
        },
    ];
}
