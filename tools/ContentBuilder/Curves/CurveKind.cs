using ContentBuilder.Building;
using Stage;

namespace ContentBuilder.Curves;

/// <summary>Checks the curves and passes them on.</summary>
public sealed class CurveKind : SourceKind
{
    public override string Folder => "curves";

    public override IEnumerable<BuildStep> Plan(SourceTree sources) =>
        sources.Below(Folder).Select(file => new BuildStep(file.Path, [file], results =>
        {
            var bytes = file.Read();
            CurveSet.Read(DataNode.Parse(bytes, file.FullPath));
            results.Write(file.Path, bytes);
        }));
}
