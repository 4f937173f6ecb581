using ContentBuilder.Building;

namespace ContentBuilder.Packs;

/// <summary>
/// Base of the sources that end as records in the configuration packs. Write a subclass with its folder and its records;
/// the packs find it by themselves.
/// </summary>
public abstract class RecordKind : SourceKind
{
    /// <summary>The packs are made in one step of <see cref="PackKind"/>.</summary>
    public sealed override IEnumerable<BuildStep> Plan(SourceTree sources) => [];

    /// <summary>
    /// All records of this kind. Throw a <see cref="Stage.ContentException"/> to name the file and line of a broken source.
    /// </summary>
    public abstract IEnumerable<PackRecord> Read(SourceTree sources);
}
