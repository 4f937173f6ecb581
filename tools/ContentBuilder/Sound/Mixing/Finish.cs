using Stage;

namespace ContentBuilder.Sound.Mixing;

/// <summary>What a whole piece gets in the end.</summary>
/// <param name="Loudness">How loud it seems, in decibels.</param>
/// <param name="Peak">Above this no sample goes, in decibels.</param>
/// <param name="Bright">How much its highs are lifted, in decibels.</param>
internal sealed record Finish(float Loudness, float Peak, float Bright)
{
    private const float MostBright = 20;

    /// <summary>Big bombs have this.</summary>
    private const float Loudest = -12;

    /// <summary>The members of a piece that tell it.</summary>
    public static string[] Names { get; } = ["loudness", "peak", "bright"];

    /// <summary>This one, but for what a piece tells itself.</summary>
    public Finish Of(DataNode piece)
    {
        if (piece["loudness"] is { Number: > Loudest or < -60 } loud)
            throw loud.Error($"Write from -60 to {Loudest} decibels: above, it drowns all else. Clicks have -24, matches -17.");
        if (piece["peak"] is { Number: > 0 } loudest)
            throw loudest.Error("Above 0 decibels a sound is torn. Most peaks have -10 to -7.");
        if (piece["bright"] is { Number: < -MostBright or > MostBright } sharp)
            throw sharp.Error($"Write from -{MostBright} to {MostBright} decibels by which the highs are lifted.");
        return new(piece["loudness"]?.Number ?? Loudness, piece["peak"]?.Number ?? Peak, piece["bright"]?.Number ?? Bright);
    }
}
