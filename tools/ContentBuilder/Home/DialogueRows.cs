using ContentBuilder.Building;
using ContentBuilder.Packs;
using orvel.game;

namespace ContentBuilder.Home;

/// <summary>The table of dialogue lines, from what is spoken in the scenes.</summary>
public sealed class DialogueRows : RecordKind
{
    public override string Folder => SceneScript.Folder;

    /// <summary>Two lines of one name are refused where their texts are read.</summary>
    public override IEnumerable<PackRecord> Read(SourceTree sources) =>
    [
        PackRecord.Table("Closeup", SceneKind.Read(sources).SelectMany(each => each.Script.Lines)
            .DistinctBy(line => line.Id).Select(line => (line.Id, new Row
        {
            ["obj"] = line.Speaker, ["anim"] = line.Mood, ["obj2"] = line.Listener,
            ["anim2"] = line.ListenerMood, ["next"] = line.Next,
        }))),
    ];
}
