namespace ContentBuilder.Building;

/// <summary>
/// Builds one kind of source: all that lies in one folder below content/. To add a kind, write a subclass anywhere in
/// this project; the build finds it by itself.
/// </summary>
public abstract class SourceKind
{
    /// <summary>The folder below content/, such as "art".</summary>
    public abstract string Folder { get; }

    /// <summary>
    /// Stands for the code that makes the results: when it changes, everything of this kind is made anew. By default that
    /// is this program and the engine layer; name other assemblies with <see cref="CodeOf"/> where their code has a say.
    /// </summary>
    public virtual string Code => CodeOf(GetType(), typeof(Stage.DataNode));

    /// <summary>Splits the work into steps. Only steps whose input changed are run, several at a time.</summary>
    public abstract IEnumerable<BuildStep> Plan(SourceTree sources);

    /// <summary>A hash of the sources of the assemblies that hold these types.</summary>
    protected static string CodeOf(params Type[] types) => string.Join(' ', types.Select(type => SourceHash.Of(type.Assembly)));
}
