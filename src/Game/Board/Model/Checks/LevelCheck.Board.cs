/*
 * Looks over one board after it was built and reports what would leave it stuck: camera, pieces,
 * hidden things, generators and train. CheckSeed runs these checks for a seed whose board was
 * built without a fault, and CheckHiding once for each target. Several of them hold the built
 * board against its drawn configuration in board.conf, since building can cut or leave out what
 * was drawn. Findings go to Refuse, which adds them to the shared list, so one run can bring many
 * faults.
 */
namespace orvel.game;

// What a built board can do wrong.
public sealed partial class LevelCheck
{
    /// <summary>The camera goes on when nothing is left to bring out of the part it shows.</summary>
    private void CheckCamera(int index, LevelModel level, GridModel board)
    {
        var points = board.cameraInfo.points;
        if (points.Count > 1)
        {
            var modes = new LevelModeInfo(level.targets);
            if (!modes.HasType(LevelModeType.ExitMusicNote) && !modes.HasType(LevelModeType.FindEnvelope))
                Refuse(index, "a board of several parts needs music notes or unicorns as a target, or the camera never goes on");
            // The first part is skipped because nothing is carried into it. In each of the others,
            // one sweet of open colour without an obstacle is enough.
            if (level.keepBombsToNextBoard && points.Skip(1).FirstOrDefault(IsAllDrawn) is { } drawn)
                Refuse(index, $"no special piece can be carried to camera point {drawn.index}: leave some sweets there as \"o\"");
        }

        // Groups the cells by the number of the camera point drawn on them. Numbers of 0 or less
        // are exempt, as many cells may share them.
        foreach (var point in board.AllCells().GroupBy(cell => board.conf.cells[cell.row][cell.col]!.cameraTarget))
        {
            if (point.Key > 0 && point.Count() > 1)
                Refuse(index, $"camera point {point.Key} is already on another cell: number them 1, 2, 3", point.Last());
        }

        // Cells that lie in the range of no camera point. The message places the first and counts
        // the rest, so 3 unseen cells read "nor 2 other cells".
        var unseen = board.AllCells()
            .Where(cell => !points.Exists(point => point.cellRangeBelongToThisPoint.Contains(cell.pos))).ToList();
        if (unseen.Count > 0)
            Refuse(index, $"no camera point shows it{(unseen.Count > 1 ? $", nor {unseen.Count - 1} other cells" : "")}. Draw a"
                + $" smaller board, or a further point as \"@{points.Count + 1}\"", unseen[0]);

        // A carried piece only takes the place of a sweet whose colour was left to chance.
        bool IsAllDrawn(GridCameraPointConfig point) => !board.CellsIn(point.cellRangeBelongToThisPoint)
            .Any(cell => cell is { obstacle: null, element: { isJelly: true, color: ElementColor.None } });
    }

    private void CheckPieces(int index, GridModel board)
    {
        foreach (var cell in board.AllCells())
        {
            // The cell as drawn, kept beside the built one so that CheckLayers can compare their
            // layers.
            var drawn = board.conf.cells[cell.row][cell.col];
            if (cell.isShaft && (cell.HasElement || cell.HasObstacle)) Refuse(index, "a shaft cannot hold anything", cell);
            // A null portal matches neither pattern, so only a portal with a missing end is
            // refused.
            if (board.GetPortalByCell(cell) is { teleIn: null } or { teleOut: null })
                Refuse(index, "the portal has no other end: draw both, such as In1 and Out1", cell);
            // A piece over several cells is checked at its anchor alone, or it would be refused
            // again for each cell it covers.
            if (!cell.HasBigElementCellAndNotAnchor) CheckPiece(index, cell, drawn?.element?.hp);
            if (cell.obstacle is { } obstacle) CheckLayers(index, cell, obstacle.type, drawn?.obstacle?.hp, obstacle.hp);
            if (cell.addition is { } layer) CheckLayers(index, cell, layer.type, drawn?.addition?.hp, layer.hp);
        }

        // Also those that this time's random choice left out.
        foreach (var hidden in board.conf.collections)
        {
            var covered = new GridRange(hidden.row, hidden.col, hidden.rowSpan, hidden.colSpan);
            if (covered.Positions().Any(place => board.GetCellAt(place) == null))
                Refuse(
                    index, $"the {Words(hidden.type)} reaches off the board: move it", new GridPosition(hidden.row, hidden.col));
        }
    }

    /// <summary>What nothing hides is found by itself, and the goal is a gift.</summary>
    private void CheckHiding(int index, GridModel board, TargetModel target)
    {
        if (target.type != ItemType.Collection) return;
        foreach (var hidden in board.conf.collections.Where(hidden => (int)hidden.type == target.subType))
        {
            var place = new GridPosition(hidden.row, hidden.col);
            // Mice need a holder at their own position. Other kinds are built afresh from the
            // configuration, and count as hidden if the result lists at least one cell.
            var isHidden = hidden.type == CollectionType.Mice
                ? board.GetCellAt(place)?.element is { isMiceHolder: true }
                : CollectionModel.Create(hidden, board.cells).cellPos.Count > 0;
            if (!isHidden) Refuse(index, $"nothing covers the {Words(hidden.type)}, so it is found at once", place);
        }
    }

    private void CheckPiece(int index, CellModel cell, int? drawnLayers)
    {
        if (cell.element is not { } piece) return;
        if (piece is { isRanged: true, isMovable: true }) Refuse(index, "a piece that falls can cover only one cell", cell);
        if (!piece.isTrigger && !piece.isBomb) CheckLayers(index, cell, piece.type, drawnLayers, piece.hp);
    }

    /// <summary>The game cuts a number that is too high without a word.</summary>
    private void CheckLayers(int index, CellModel cell, Enum kind, int? drawn, int built)
    {
        // Null, where no number was drawn, compares as false. The floor of 1 lets a drawn 1 pass
        // for a piece built with 0, while 5 drawn against 3 built is refused.
        if (drawn > Math.Max(built, 1))
            Refuse(index, $"the {Words(kind)} is drawn with {drawn} layers and can have {built}", cell);
    }

    private void CheckGenerators(int index, SeedConfig seed, GridModel board)
    {
        if (board.generators.Count == 0)
        {
            Refuse(index, "nothing falls: no cell has a generator, or the file lacks new pieces, as in \"falling\": \"r b g y\"");
            return;
        }

        var newer = seed.itemGeneratorManager is { useNewMethod: true } manager ? manager : null;
        foreach (var cell in board.generators)
        {
            // The newer manager finds a generator by its place, counted from 1, so 3 generators
            // allow the ids 1 to 3. The older list is searched for the id, and a missing list
            // knows none.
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
        foreach (var cell in board.generators.DistinctBy(cell => cell.generatorId))
        {
            // An id outside the list gives null from ElementAtOrDefault and is passed over, as the
            // loop above has refused it already.
            if (newer?.itemGenerators.ElementAtOrDefault(cell.generatorId - 1) is { } generator && !CanDrop(newer, generator))
                Refuse(index, $"generator {cell.generatorId} can drop nothing: no piece has a weight", cell);
        }

        foreach (var cell in board.AllCells().Where(cell => cell.available && !IsReached(board, cell)))
            Refuse(index, "no new piece can ever reach it: open a way from above, or draw a generator there, such as G1", cell);
    }

    private void CheckRules(int index, ItemGeneratorManagerConfig newer)
    {
        // Common weights and those of each generator together, so a colour that only one generator
        // drops counts too.
        var weights =
            newer.weightedItems.weights.Concat(newer.itemGenerators.SelectMany(one => one.weightConfig?.weights ?? [])).ToList();
        if (weights.Any(item => item is { Weight: > 0, Element: { type: ElementType.Jelly, color: ElementColor.None } }))
            Refuse(index, "plain pieces cannot fall without a colour", "falling");
        var colors = weights.Where(item => item.Weight > 0).Select(item => item.Element.color)
            .Where(color => color != ElementColor.None).Distinct().Count();
        // No colour at all passes here; whether a generator can drop anything is for CanDrop to
        // say.
        if (colors is 1 or 2)
            Refuse(index, "with fewer than three colours falling, matches never end: let another fall", "falling");
        for (var i = 0; i < newer.itemGenerators.Count; i++)
        {
            var id = newer.itemGenerators[i].generatorID;
            // The id must equal the place in the list, because that is how CheckGenerators looks a
            // generator up.
            if (id != i + 1) Refuse(index, $"generator {i + 1} calls itself {id}", "generators");
            if (newer.itemGenerators[i].roundConfigs.Exists(rule => !rule.HasInterval))
                Refuse(
                    index, $"generator {i + 1} needs a \"minInterval\" of 1 or more, and a \"maxInterval\" that is no less",
                    "generators");
        }
    }

    /// <summary>
    /// A queue with pieces is enough by itself. Otherwise the generator's own entries count, and
    /// unless it uses only itself, so do the common ones it doesn't list. An own weight of 0 thus
    /// hides a common weight of 5 for the same piece.
    /// </summary>
    private static bool CanDrop(ItemGeneratorManagerConfig all, ItemGeneratorConfig generator)
    {
        if (generator.presetQueueConfig?.elements.Count > 0) return true;
        var own = generator.weightConfig?.weights ?? [];
        var common = generator.weightConfig?.mode == GeneratorWeightedItems.USE_SELF_MODE ? [] : all.weightedItems.weights;
        var others = common.Where(entry => !own.Exists(other => other.Element.IsSameType(entry.Element)));
        return own.Concat(others).Any(entry => entry.Weight > 0);
    }

    /// <summary>Pieces come down a stream that starts at a generator, or slide in from a cell above at the side.</summary>
    private static bool IsReached(GridModel board, CellModel cell)
    {
        // Searches backwards from the cell towards a generator. The set of seen cells keeps a loop
        // in the streams from running for ever.
        var open = new Stack<CellModel>([cell]);
        var seen = new HashSet<CellModel>([cell]);
        while (open.TryPop(out var at))
        {
            if (at.root is { generatorEnable: true }) return true;
            // Against the flow: a stream going down has Y = -1, so up is 1, and a cell in row 3
            // looks at both its sides in row 4.
            var up = -(int)at.direction.Y;
            foreach (var from in new[] { at.prev, board[at.row + up, at.col - 1], board[at.row + up, at.col + 1] })
            {
                // Null and unavailable cells end the search on this side.
                if (from is { available: true } && seen.Add(from)) open.Push(from);
            }
        }

        return false;
    }

    private void CheckTrain(int index, GridModel board)
    {
        var train = board.trainModel;
        // A board without a road has no train to check, and the index from the end below needs at
        // least one track.
        if (train.trainTracks.Count == 0) return;
        if (train.trainTracks[^1].element?.type != ElementType.TrainStation)
        {
            Refuse(index, "the road must end at a station", train.trainTracks[^1]);
        }

        if (train.trainCarriages.Count == 0) Refuse(index, "the train must stand at the start of its road", train.trainTracks[0]);
    }
}
