/*
 * Adds up the memory that textures take on the device, logs it by sheet with the largest first,
 * and fails the script when the sum exceeds the given limit.
 */
using System.Globalization;

namespace orvel.game;

/// <summary>What scripts may ask about the room that the game takes.</summary>
public sealed class MemoryScriptSteps : ScriptStepBook
{
    protected override string Help => """
          pictures MB              list the pictures on the device, and fail unless they fit in so many megabytes
        """;

    protected override void AddTo(ScriptSteps steps) =>
        steps.Add("pictures", words => Weigh(int.Parse(Only(words), CultureInfo.InvariantCulture)));

    private static IEnumerator<Wait?> Weigh(int most)
    {
        // Textures without a device object take no part. The name up to its first space is the
        // key, so "map 1" and "map 2" add up as "map".
        var held = AssetStore.Current.Textures.Where(texture => texture.Device != null)
            .GroupBy(texture => texture.Name.Split(' ')[0])
            .Select(sheet => (Name: sheet.Key, Size: sheet.Sum(texture => texture.SizeOnDevice) / 1e6))
            .OrderByDescending(sheet => sheet.Size).ToList();
        var all = held.Sum(sheet => sheet.Size);
        var managed = GC.GetGCMemoryInfo().TotalCommittedBytes / 1e6;
        var program = Environment.WorkingSet / 1e6;
        var sheets = string.Join(", ", held.Select(sheet => FormattableString.Invariant($"{sheet.Name} {sheet.Size:0.0}")));
        Log.Info(FormattableString.Invariant(
            $"Pictures: {all:0} MB, managed heap {managed:0}, program {program:0}. {sheets}"));
        // Only the pictures count against the limit; heap and program are just logged. The
        // unrounded sum is compared, so 50.4 fails a limit of 50 though it prints as 50.
        if (all > most) throw new ArgumentException($"Pictures take {all:0} MB.");
        yield break;
    }
}
