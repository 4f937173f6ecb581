using System.Text.RegularExpressions;

namespace orvel.game;

/// <summary>Refuses levels that cannot be played: it builds every board as the game does and looks at what came out.</summary>
public sealed partial class LevelCheck(LevelConfig rules)
{
    private const int MostTargets = 3;

    // The game tells that of every rule of this kind, and it works all the same.
    private const string KeepNotice = "Shouldn't have KeepCondition";

    private readonly List<LevelFault> _faults = [];

    /// <summary>Everything that is wrong; nothing for a level that can be played.</summary>
    public IReadOnlyList<LevelFault> Run()
    {
        if (rules.targets.Count is 0 or > MostTargets)
        {
            RefuseTargets($"it has {rules.targets.Count} targets; from 1 to {MostTargets} are shown");
        }

        if (rules.moves < 1) Refuse(0, "it has no moves");
        CheckAttempts();
        for (var i = 0; i < rules.seeds!.Count; i++)
        {
            var seed = rules.seeds[i];
            if (rules.seeds.FindLastIndex(other => other.seedId == seed.seedId) != i)
            {
                Refuse(i, $"two seeds have the id {seed.seedId}");
            }

            CheckSeed(i, seed);
        }

        return [.. _faults.DistinctBy(fault => fault.Message)];
    }

    private void CheckAttempts()
    {
        if (rules.DiffConf == "") return;
        try
        {
            foreach (var id in LevelDiffInfo.Parse(rules.DiffConf).SelectMany(segment => segment.Seeds))
            {
                if (!rules.seeds!.Exists(seed => seed.seedId == id))
                {
                    Refuse(0, $"its attempts play seed {id}, which is not there");
                }
            }
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            Refuse(0, "its attempts are written like \"3:1,2;6:3;4\": up to which attempt which seeds are played");
        }
    }

    private void CheckSeed(int index, SeedConfig seed)
    {
        using var world = new World();
        world.Log.Written += (level, text) =>
        {
            if (level == LogLevel.Error && !text.StartsWith(KeepNotice, StringComparison.Ordinal)) RefuseLogged(index, text);
        };

        if (seed.grids.Count != 1 || seed.grids[0].startRow != 0 || seed.grids[0].startCol != 0)
        {
            Refuse(index, "it must have one board, which starts in row 0 and column 0");
            return;
        }

        var before = _faults.Count;
        var level = new LevelModel(rules, seed.seedId);
        level.SetCurrentGrid(0);

        // A board that the game could only build in part would bring faults that are none of the designer's.
        if (_faults.Count > before) return;
        var board = level.grids[0];
        CheckCamera(index, level, board);
        CheckPieces(index, board);
        CheckGenerators(index, seed, board);
        CheckTrain(index, board);
        var supply = new Supply(seed, board);
        foreach (var target in level.targets)
        {
            if (supply.Shortage(target) is { } reason) RefuseTargets($"the target \"{NameOf(target)}\" cannot be met: {reason}");
        }
    }

    /// <summary>The camera goes on when nothing is left to bring out of the part it shows.</summary>
    private void CheckCamera(int index, LevelModel level, GridModel board)
    {
        var points = board.cameraInfo.points;
        if (points.Count > 1)
        {
            var modes = new LevelModeInfo(level.targets);
            if (!modes.HasType(LevelModeType.ExitMusicNote) && !modes.HasType(LevelModeType.FindEnvelope))
                Refuse(index, "a board of several parts needs music notes or unicorns as a target, or the camera never goes on");
            if (level.keepBombsToNextBoard && points.Skip(1).FirstOrDefault(IsAllDrawn) is { } drawn)
                Refuse(index, $"no special piece can be carried to camera point {drawn.index}: leave some sweets there as \"o\"");
        }

        foreach (var cell in board.AllCells())
        {
            if (!points.Exists(point => point.cellRangeBelongToThisPoint.Contains(cell.pos)))
            {
                Refuse(index, "no camera point shows it", cell);
            }
        }

        // A carried piece only takes the place of a sweet whose colour was left to chance.
        bool IsAllDrawn(GridCameraPointConfig point) => !board.CellsIn(point.cellRangeBelongToThisPoint)
            .Any(cell => cell is { obstacle: null, element: { isJelly: true, color: ElementColor.None } });
    }

    private void CheckPieces(int index, GridModel board)
    {
        foreach (var cell in board.AllCells())
        {
            if (cell.isShaft && (cell.HasElement || cell.HasObstacle)) Refuse(index, "a shaft cannot hold anything", cell);
            if (board.GetPortalByCell(cell) is { teleIn: null } or { teleOut: null })
            {
                Refuse(index, "the portal has no other end", cell);
            }

            if (cell.HasBigElementCellAndNotAnchor && board.conf.cells[cell.row][cell.col]!.element != null)
                Refuse(index, $"the piece lies under the large {cell.element!.type}", cell);
            if (cell is { HasBigElementCellAndNotAnchor: false, element: { isRanged: true, isMovable: true } })
                Refuse(index, "a piece that falls can cover only one cell", cell);
            var drawn = board.conf.cells[cell.row][cell.col];
            if (!cell.HasBigElementCellAndNotAnchor && cell.element is { isTrigger: false, isBomb: false } piece)
                CheckLayers(index, cell, piece.type, drawn?.element?.hp, piece.hp);
            if (cell.obstacle is { } obstacle) CheckLayers(index, cell, obstacle.type, drawn?.obstacle?.hp, obstacle.hp);
            if (cell.addition is { } layer) CheckLayers(index, cell, layer.type, drawn?.addition?.hp, layer.hp);
        }

        // Also those that this time's random choice left out.
        foreach (var hidden in board.conf.collections)
        {
            var covered = new GridRange(hidden.row, hidden.col, hidden.rowSpan, hidden.colSpan);
            if (covered.Positions().Any(place => board.GetCellAt(place) == null))
                Refuse(index, $"the {hidden.type} reaches off the board", new GridPosition(hidden.row, hidden.col));
        }
    }

    /// <summary>The game cuts a number that is too high without a word.</summary>
    private void CheckLayers(int index, CellModel cell, Enum kind, int? drawn, int built)
    {
        if (drawn > Math.Max(built, 1)) Refuse(index, $"the {Words(kind)} is drawn with {drawn} layers and can have {built}", cell);
    }

    private void CheckGenerators(int index, SeedConfig seed, GridModel board)
    {
        if (board.generators.Count == 0)
        {
            Refuse(index, "no cell has a generator");
            return;
        }

        var newer = seed.itemGeneratorManager is { useNewMethod: true } manager ? manager : null;
        foreach (var cell in board.generators)
        {
            var isKnown = newer != null
                ? cell.generatorId >= 1 && cell.generatorId <= newer.itemGenerators.Count
                : seed.generators?.Exists(generator => generator.generatorId == cell.generatorId) == true;
            if (!isKnown) Refuse(index, $"there is no generator {cell.generatorId}", cell);
            if (cell.isShaft || cell.prev != null)
            {
                Refuse(index, "the generator never gets a turn: pieces reach its cell from elsewhere", cell);
            }
        }

        if (newer != null) CheckRules(index, newer);
        foreach (var cell in board.AllCells().Where(cell => cell.available && !IsReached(board, cell)))
            Refuse(index, "no new piece can ever reach it", cell);
    }

    private void CheckRules(int index, ItemGeneratorManagerConfig newer)
    {
        var weights =
            newer.weightedItems.weights.Concat(newer.itemGenerators.SelectMany(each => each.weightConfig?.weights ?? []));
        if (weights.Any(item => item is { Weight: > 0, Element: { type: ElementType.Jelly, color: ElementColor.None } }))
            Refuse(index, "plain pieces cannot fall without a colour");
        for (var i = 0; i < newer.itemGenerators.Count; i++)
        {
            var id = newer.itemGenerators[i].generatorID;
            if (id != i + 1) Refuse(index, $"generator {i + 1} calls itself {id}");
        }
    }

    /// <summary>Pieces come down a stream that starts at a generator, or slide in from a cell above at the side.</summary>
    private static bool IsReached(GridModel board, CellModel cell)
    {
        var open = new Stack<CellModel>([cell]);
        var seen = new HashSet<CellModel>([cell]);
        while (open.TryPop(out var at))
        {
            if (at.root is { generatorEnable: true }) return true;
            var up = -(int)at.direction.Y;
            foreach (var from in new[] { at.prev, board[at.row + up, at.col - 1], board[at.row + up, at.col + 1] })
            {
                if (from is { available: true } && seen.Add(from)) open.Push(from);
            }
        }

        return false;
    }

    private void CheckTrain(int index, GridModel board)
    {
        var train = board.trainModel;
        if (train.trainTracks.Count == 0) return;
        if (train.trainTracks[^1].element?.type != ElementType.TrainStation)
        {
            Refuse(index, "the road must end at a station", train.trainTracks[^1]);
        }

        if (train.trainCarriages.Count == 0) Refuse(index, "the train must stand at the start of its road", train.trainTracks[0]);
    }

    private static string NameOf(TargetModel target) => target.type switch
    {
        ItemType.Element when target.subType == (int)ElementType.Jelly => $"{Words(target.color)} pieces",
        ItemType.Element => Words((ElementType)target.subType),
        ItemType.Addition => Words((AdditionType)target.subType),
        ItemType.Obstacle => Words((ObstacleType)target.subType),
        ItemType.Collection => Words((CollectionType)target.subType),
        _ => Words(target.type),
    };

    private static string Words(Enum kind) => InnerCapital().Replace(kind.ToString(), " $0").ToLowerInvariant();

    private void RefuseTargets(string reason) => _faults.Add(new($"Level {rules.id}: {reason}.", null));

    /// <summary>The game names the cell in its own way when it finds fault with a board.</summary>
    private void RefuseLogged(int seed, string text)
    {
        var at = LoggedCell().Match(text);
        Refuse(seed, text, at.Success ? new GridPosition(int.Parse(at.Groups[1].Value), int.Parse(at.Groups[2].Value)) : null);
    }

    private void Refuse(int seed, string reason, CellModel cell) => Refuse(seed, reason, cell.pos);

    private void Refuse(int seed, string reason, GridPosition? cell = null)
    {
        var place = cell is { } at ? $", row {at.row} from the bottom, column {at.col} from the left (both from 0)" : "";
        _faults.Add(new($"Level {rules.id}{place}: {reason.TrimEnd('.')}.", seed, cell?.row ?? -1));
    }

    [GeneratedRegex(@"\[GridPosition:\((\d+),(\d+)\)\]")]
    private static partial Regex LoggedCell();

    [GeneratedRegex(@"\B[A-Z]")]
    private static partial Regex InnerCapital();
}
