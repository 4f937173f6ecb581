namespace ContentBuilder.Building;

/// <summary>A piece of work whose results follow from its inputs alone, so that they can be kept and used again.</summary>
/// <param name="Name">Unique, such as "art/pieces".</param>
/// <param name="Inputs">The files it reads.</param>
/// <param name="Make">
/// Writes the results. Throw a <see cref="Stage.ContentException"/> to name the file and line of a broken source.
/// </param>
public sealed record BuildStep(string Name, IReadOnlyList<SourceFile> Inputs, Action<StepResults> Make)
{
    /// <summary>Anything else that the results depend on, such as the names of other sources.</summary>
    public string Depends { get; init; } = "";
}
