/*
 * Run checks the targets, moves and attempts of the level, then CheckSeed builds the board of each
 * seed and hands it to the checks for camera, pieces, generators, train and supply. They add to
 * _faults through Refuse or RefuseRule instead of throwing. At the end faults with the same
 * message are merged, and NameSeeds adds the seeds to those that only some have. The order
 * matters: the growth of _faults tells which seed a fault belongs to, and whether a board was
 * built whole.
 */
using System.Text.RegularExpressions;

namespace orvel.game;

/// <summary>Refuses levels that cannot be played: it builds every board as the game does and looks at what came out.</summary>
public sealed partial class LevelCheck(LevelConfig rules)
{
    private const int MostTargets = 3;

    // The game tells that of every rule of this kind, and it works all the same.
    private const string KeepNotice = "Shouldn't have KeepCondition";

    /// <summary>
    /// Only ever added to, since Run and CheckSeed remember its length and take whatever lies
    /// beyond it as new.
    /// </summary>
    private readonly List<LevelFault> _faults = [];

    /// <summary>What each seed is refused for. Most share one board, and so its faults.</summary>
    private readonly List<(int Seed, string Message)> _faultsOfSeeds = [];

    /// <summary>Everything that is wrong; nothing for a level that can be played.</summary>
    public IReadOnlyList<LevelFault> Run()
    {
        if (rules.targets.Count is 0 or > MostTargets)
        {
            RefuseRule("targets", $"it has {rules.targets.Count} targets; from 1 to {MostTargets} are shown");
        }

        if (rules.targets.DistinctBy(goal => (goal.type, goal.subType, goal.color)).Count() < rules.targets.Count)
            RefuseRule("targets", "two of its goals ask for the same, and only the first would count");
        if (rules.moves is < 1 or > LevelModel.MostMoves)
            RefuseRule("moves", $"it has {rules.moves} moves; from 1 to {LevelModel.MostMoves} can be shown");
        CheckAttempts();
        for (var i = 0; i < rules.seeds!.Count; i++)
        {
            var seed = rules.seeds[i];
            // True for a seed that has a later one with the same id. This stands before the mark
            // below, so the fault is not put down to a single seed.
            if (rules.seeds.FindLastIndex(other => other.seedId == seed.seedId) != i)
            {
                RefuseRule("seeds", $"two seeds have the id {seed.seedId}");
            }

            var before = _faults.Count;
            CheckSeed(i, seed);
            // Takes all faults since the mark, also those that RefuseRule adds without a seed
            // while a board is checked.
            _faultsOfSeeds.AddRange(_faults.Skip(before).Select(fault => (seed.seedId, fault.Message)).Distinct());
        }

        return [.. _faults.DistinctBy(fault => fault.Message).Select(NameSeeds)];
    }

    /// <summary>A fault that only some seeds have says which.</summary>
    private LevelFault NameSeeds(LevelFault fault)
    {
        var seeds = _faultsOfSeeds.Where(other => other.Message == fault.Message).Select(other => other.Seed).ToList();
        // No seeds means that a rule of the level is at fault, and where all seeds share a fault,
        // naming them would tell nothing.
        if (seeds.Count == 0 || seeds.Count == rules.seeds!.Count) return fault;
        var level = $"Level {rules.id}";
        // Relies on each message starting with "Level" and the id. For level 12 and seeds 3 and 4,
        // "Level 12: it" becomes "Level 12, seed 3 and 4: it".
        return fault with { Message = $"{level}, seed {string.Join(" and ", seeds)}{fault.Message[level.Length..]}" };
    }

    private void CheckAttempts()
    {
        if (rules.DiffConf == "") return;
        try
        {
            var segments = LevelDiffInfo.Parse(rules.DiffConf);
            var played = segments.SelectMany(segment => segment.Seeds).ToHashSet();
            foreach (var id in played.Where(id => !rules.seeds!.Exists(seed => seed.seedId == id)))
                RefuseRule("attempts", $"its attempts play seed {id}, which is not there");
            if (rules.seeds!.Find(seed => !played.Contains(seed.seedId)) is { } idle)
                RefuseRule("attempts", $"its attempts never play seed {idle.seedId}");
            // Compares each segment with the next: 3 before 6 passes, 6 before 6 does not.
            if (segments.Zip(segments.Skip(1)).Any(pair => pair.First.Threshold >= pair.Second.Threshold))
                RefuseRule(
                    "attempts", "the numbers before the colons of its attempts must ascend, or the later ones are never played");
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            RefuseRule("attempts", "its attempts are written like \"3:1,2;6:3;4\": up to which attempt which seeds are played");
        }
    }

    private void CheckSeed(int index, SeedConfig seed)
    {
        using var world = new World();
        // Subscribed before the board is built, so that errors logged meanwhile count as faults
        // too and stop the later checks.
        world.Log.Written += (level, text) =>
        {
            if (level == LogLevel.Error && !text.StartsWith(KeepNotice, StringComparison.Ordinal)) Refuse(index, text.TrimEnd());
        };

        if (seed.grids.Count != 1 || seed.grids[0].startRow != 0 || seed.grids[0].startCol != 0)
        {
            Refuse(index, "it must have one board, which starts in row 0 and column 0");
            return;
        }

        if (seed.grids[0].cells.All(row => Array.TrueForAll(row, cell => cell is not { enable: true })))
        {
            Refuse(index, "the board has no cells: draw some, such as \"o\"");
            return;
        }

        // Marks the length of the list, as both the log and the Refused callback may add to it
        // while the level is built.
        var before = _faults.Count;
        var level = new LevelModel(rules, seed.seedId, new() { Refused = (cell, reason) => Refuse(index, reason, cell) });
        level.SetCurrentGrid(0);

        // A board that the game could only build in part would bring faults that are none of the designer's.
        if (_faults.Count > before) return;
        var board = level.grids[0];
        CheckCamera(index, level, board);
        CheckPieces(index, board);
        CheckGenerators(index, seed, board);
        CheckTrain(index, board);
        var supply = new Supply(seed, board);
        if (supply.HasEmptyClock)
            Refuse(index, "a clock that falls needs its number of moves, as in \"Cl:r9\"", "falling");
        // With 81 cells and 20 moves, a number above 1620 is refused. Dynamic targets skip this
        // limit, but not the two checks after it.
        foreach (var target in level.targets)
        {
            // No move clears more than the whole board, not on average.
            if (!target.isDynamic && target.numReq > board.AllCells().Count() * rules.moves)
                RefuseRule("targets", $"nobody gets {target.numReq} {NameOf(target)} in {rules.moves} moves");
            CheckHiding(index, board, target);
            if (supply.Shortage(target) is { } reason)
                RefuseRule("targets", $"the target \"{NameOf(target)}\" cannot be met: {reason}");
        }
    }

    internal static string PlaceOf(GridPosition cell) =>
        $"row {cell.row} from the bottom, column {cell.col} from the left (both from 0)";

    /// <summary>"toy unicorn" for ToyUnicorn.</summary>
    internal static string Words(Enum kind) => InnerCapital().Replace(kind.ToString(), " $0").ToLowerInvariant();

    /// <summary>
    /// The arm for Jelly must stay above the general one for elements, or sweets would lose their
    /// colour in the message.
    /// </summary>
    private static string NameOf(TargetModel target) => target.type switch
    {
        ItemType.Element when target.subType == (int)ElementType.Jelly => $"{Words(target.color)} pieces",
        ItemType.Element => Words((ElementType)target.subType),
        ItemType.Addition => Words((AdditionType)target.subType),
        ItemType.Obstacle => Words((ObstacleType)target.subType),
        ItemType.Collection => Words((CollectionType)target.subType),
        _ => Words(target.type),
    };

    /// <summary>
    /// Full stops at the end are cut before one is added, so a reason may come with or without.
    /// </summary>
    private void RefuseRule(string member, string reason) =>
        _faults.Add(new($"Level {rules.id}: {reason.TrimEnd('.')}.", null, Rule: member));

    private void Refuse(int seed, string reason, CellModel cell) => Refuse(seed, reason, cell.pos);

    private void Refuse(int seed, string reason, GridPosition cell) =>
        _faults.Add(new($"Level {rules.id}, {PlaceOf(cell)}: {reason.TrimEnd('.')}.", seed, cell.row));

    /// <summary>
    /// Without a cell the row stays -1, and without a member the fault is put down to the board.
    /// </summary>
    private void Refuse(int seed, string reason, string member = "board") =>
        _faults.Add(new($"Level {rules.id}: {reason.TrimEnd('.')}.", seed, Rule: member));

    /// <summary>
    /// Matches capitals inside a word but not its first letter, so RedCarpetRolls becomes "red
    /// carpet rolls".
    /// </summary>
    [GeneratedRegex(@"\B[A-Z]")]
    private static partial Regex InnerCapital();
}
