using System.Globalization;
using System.Text.RegularExpressions;
using ContentBuilder.Building;
using ContentBuilder.Home;
using orvel.game;
using Stage;

namespace ContentBuilder.Art;

/// <summary>Refuses drawings that nobody sees, or that are far too large or small for what they stand for.</summary>
internal sealed partial class SizeCheck
{
    /// <summary>The looks of one thing differ by less than half of this, and so do the icons of tasks.</summary>
    private const float MostTimes = 4;

    private const string Icons = "tasks/";

    /// <summary>Metres that a drawing may reach beyond its ground: a parasol stands on one foot.</summary>
    private const float Overhang = 6;

    private const float MostOfGround = 3;
    private const float LeastOfGround = 0.25f;

    /// <summary>How wide the ground under a thing is seen, by the name of its drawings without their number.</summary>
    private readonly Dictionary<string, float> _grounds = [];

    public SizeCheck(SourceTree sources)
    {
        try
        {
            foreach (var area in HomeKind.Read(sources).Areas)
            {
                foreach (var thing in area.Things.Where(thing => thing.Walls.Count == 0))
                {
                    var ground = thing.Footprint ?? thing.Floor ?? default;
                    _grounds[$"{HomePlan.Folder}/{area.Id}/{thing.Id}"] = ground.Width + ground.Height;
                }
            }
        }
        catch (ContentException)
        {
            // The home tells that itself.
        }
    }

    /// <summary>What it measures by, for the drawings of one atlas such as "art/home/Attic".</summary>
    public string MeasuresOf(string atlas) => string.Join(' ', _grounds
        .Where(ground => $"art/{ground.Key}".StartsWith(atlas + "/", StringComparison.Ordinal))
        .Select(ground => string.Create(CultureInfo.InvariantCulture, $"{ground.Key} {ground.Value}")));

    public static void RefuseEmpty(SourceFile file, Picture picture)
    {
        if (!picture.Pixels.AsSpan().ContainsAnyExcept((byte)0))
            throw new ContentException(file.FullPath, 1, "Nothing of this drawing is seen. Is it outside its viewBox, or clear?");
    }

    /// <param name="drawings">Those of one atlas, each with the painted width and height in its own units.</param>
    public void Check(IReadOnlyList<(SourceFile File, float Width, float Height)> drawings)
    {
        var faults = new Faults();
        foreach (var alike in drawings.GroupBy(drawing => KindOf(drawing.File.Name)).Where(alike => alike.Key.Length > 0))
        {
            var sizes = alike.Select(drawing => Math.Max(drawing.Width, drawing.Height)).Order().ToList();
            var usual = sizes[sizes.Count / 2];
            foreach (var (file, width, height) in alike)
            {
                var problem = FaultOfSize(Math.Max(width, height), usual)
                    ?? FaultOnGround(width, _grounds.GetValueOrDefault(alike.Key, -1));
                if (problem != null) faults.Add(new(file.FullPath, 1, problem));
            }

            var styles = alike.Select(drawing => drawing.File).Where(file => Style().IsMatch(file.Name)).ToList();
            if (styles.FindLast(file => styles.Exists(other => other != file && other.Hash == file.Hash)) is { } twin)
                faults.Add(new(twin.FullPath, 1, "Another style has the same drawing, and players pay for a new look."));
        }

        faults.ThrowIfAny();
    }

    private static string? FaultOfSize(float size, float usual) => (size / usual) is > MostTimes or < 1 / MostTimes
        ? $"This is {size:0} units large, and others of its kind {usual:0}. Scale it to their size."
        : null;

    private static string? FaultOnGround(float width, float ground)
    {
        var isRight = ground < 0 || (width / 100 <= Overhang + (MostOfGround * ground) && width / 100 >= LeastOfGround * ground);
        return isRight ? null : $"This is {width:0} units wide, and the ground under it {100 * ground:0}. 100 units are a metre.";
    }

    /// <summary>What drawings of about one size have in common: the thing that they show, or that they are icons.</summary>
    private static string KindOf(string name)
    {
        if (name.StartsWith(Icons, StringComparison.Ordinal)) return Icons;
        var folder = name[..(name.LastIndexOf('/') + 1)];
        return HomeKind.Look().Match(name[folder.Length..]) is { Success: true } look ? folder + look.Groups[1].Value : "";
    }

    [GeneratedRegex("_[1-9]$")]
    private static partial Regex Style();
}
