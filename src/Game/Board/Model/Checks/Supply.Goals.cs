/*
 * Gives Shortage the rules that a plain count of pieces would miss. MissingFor is asked first and
 * returns the reason why a goal cannot be met, or null, after which Shortage looks at what falls,
 * is made or lies on the board. MostMade then adds to that count what may grow during play. The
 * estimates lean to the generous side, so a null is no proof that the level can be won.
 */
namespace orvel.game;

// What goals of one kind can't do without: a rule for each. What may yet be won is left to the robots.
internal sealed partial class Supply
{
    /// <summary>
    /// Half of the largest int, so that ShortageOnBoard can add the count on the board without
    /// overflowing.
    /// </summary>
    private const int Endless = int.MaxValue / 2;

    private string? MissingFor(TargetModel target) => target.type switch
    {
        ItemType.Jam => WithoutJam(),
        ItemType.Collection => HiddenForEver(target),
        ItemType.Element => (ElementType)target.subType switch
        {
            ElementType.Door => DoorsWithoutKeys(target.numReq),
            ElementType.TrainCarriage => TrainWithoutWay(target.numReq),
            ElementType.MusicNote => NotesWithoutExit(target),
            ElementType.Umbrella => UmbrellasWithoutColors(target.numReq),
            ElementType.Lawnmower => LawnmowersWithoutWay(target),
            _ => null,
        },
        _ => null,
    };

    /// <summary>What the board itself makes in the course of the level, at the very most.</summary>
    private int MostMade(TargetModel target) => (target.type, target.subType) switch
    {
        (ItemType.Addition, (int)AdditionType.Honey) => MostHoney(),
        (ItemType.Element, (int)ElementType.CottonCandy) => MostFloss(),
        _ => 0,
    };

    private string? WithoutJam() => IsDrawn(ElementType.JamJar) || board.AllCells().Any(cell => cell.hasJam)
        ? null
        : "jam only spreads, and there is none: draw some as \"j\", or a jam jar as \"Jj\"";

    private string? HiddenForEver(TargetModel target)
    {
        // Splits the hidden things of the wanted kind by whether any cell they lie in is under a
        // piece that never goes.
        var hidden = board.collections.Where(one => target.EqualItem(ItemType.Collection, (int)one.type, ElementColor.None))
            .ToLookup(one => one.cellPos.Any(place => IsUnderFixture(board.GetCellAt(place)!)));
        // With 3 asked and one of 3 buried, 2 are left and the buried one is named. If none is
        // buried, null leaves a lack to the count in ShortageOnBoard.
        return hidden[false].Count() < target.numReq && hidden[true].FirstOrDefault() is { } buried
            ? $"the one in {LevelCheck.PlaceOf(buried.pos)} lies under a piece that never goes: move one of them"
            : null;
    }

    /// <summary>Every key opens one lock. A lawnmower opens them all.</summary>
    private string? DoorsWithoutKeys(int doors)
    {
        if (Drops(ElementType.Key) || Has(ElementType.Lawnmower)) return null;
        var keys = CellsWith(ElementType.Key).Count();
        if (keys == 0) return "nothing brings a key: draw one for each lock, such as \"Ke:r\"";
        // Takes the doors with the fewest locks first: with doors of 1, 2 and 3 locks and two of
        // them asked for, 3 keys are enough.
        var locks = CellsWith(ElementType.Door).Select(cell => cell.element!.hp).Order().Take(doors).Sum();
        return keys < locks ? $"{locks} locks need as many keys, and the board has {keys}: draw others, such as \"Ke:r\"" : null;
    }

    /// <summary>Every ticket takes the train a cell further, the last one into the station.</summary>
    private string? TrainWithoutWay(int trains)
    {
        var train = board.trainModel;
        if (train.trainTracks.Count == 0) return "no road leads to a station: draw tracks such as \"=>\", and \"Ts\" on the last";
        if (trains > 1) return "all carriages together are one train: ask for 1";
        if (Drops(ElementType.TrainTicket) || train.GetTrainHeadCell() is not { } head) return null;
        // With 6 tracks and the head at index 1, 6 - 1 - 1 = 4 cells lie ahead.
        var cells = train.trainTracks.Count - 1 - train.trainTracks.IndexOf(head);
        var tickets = CellsWith(ElementType.TrainTicket).Count();
        return tickets < cells
            ? $"{cells} cells to the station take as many tickets, and the board has {tickets}: draw others as \"Tt\""
            : null;
    }

    /// <summary>A note that can't leave also keeps the camera from what comes after it.</summary>
    private string? NotesWithoutExit(TargetModel target)
    {
        if (board.exits.Count == 0) return "no cell is an exit: draw some as \"X\"";
        var open = CellsJoinedTo(board.exits);
        var notes = CellsWith(ElementType.MusicNote).ToLookup(open.Contains);
        var parts = board.cameraInfo.points.ConvertAll(point => point.cellRangeBelongToThisPoint);
        // The first part that shows a note with no way out. The camera stays there, so notes and
        // generators seen only in later parts do not count.
        var last = parts.FindIndex(part => notes[false].Any(note => part.Contains(note.pos)));
        if (last < 0) return null;
        var shown = parts.Take(last + 1).ToList();
        // New notes help only if a generator lies in a shown part and its cell is joined to an
        // exit.
        if (KeepsFalling(target) && board.generators.Exists(cell => open.Contains(cell) && IsShown(cell))) return null;
        var leaving = notes[true].Count(IsShown);
        if (leaving >= target.numReq) return null;
        return leaving == 0
            ? "none can get to an exit: draw an \"X\" below them"
            : $"only {leaving} can get to an exit: draw an \"X\" below the others";

        bool IsShown(CellModel cell) => shown.Exists(part => part.Contains(cell.pos));
    }

    /// <summary>Fireworks and lawnmowers bring an umbrella whatever it still wants.</summary>
    private string? UmbrellasWithoutColors(int umbrellas)
    {
        if (Has(ElementType.FireWork) || Has(ElementType.Lawnmower)) return null;
        // For each umbrella, the wanted colours that HasColor finds nowhere; an empty list means
        // that it can be finished.
        var missing = CellsWith(ElementType.Umbrella)
            .Select(cell => cell.element!.umbrellaColorsToGet.Where(color => !HasColor(color)).ToList()).ToList();
        if (missing.Count(colors => colors.Count == 0) >= umbrellas) return null;
        var colors = string.Join(" or ", missing.SelectMany(colors => colors).Distinct()).ToLowerInvariant();
        // No missing colour means that there are just too few umbrellas, which the later steps of
        // Shortage deal with.
        return colors == "" ? null : $"no {colors} pieces fall: add them to \"falling\"";
    }

    /// <summary>One that has mown nothing doesn't count. A belt may carry it to where it can.</summary>
    private string? LawnmowersWithoutWay(TargetModel target)
    {
        var mowers = CellsWith(ElementType.Lawnmower).ToLookup(cell => cell.HasConveyor || HasCellAhead(cell));
        return mowers[true].Count() < target.numReq && mowers[false].FirstOrDefault() is { } stuck
            ? $"the one in {LevelCheck.PlaceOf(stuck.pos)} drives straight off the board: turn it round"
            : null;
    }

    private bool HasCellAhead(CellModel cell)
    {
        // The column is x and the row is y. Any cell straight ahead counts, however far and across
        // gaps: 3 columns to the right normalizes to (1,0). The cell itself is left out, since a
        // zero step has no direction.
        var way = DirectionUtil.dirToV2(cell.element!.direction);
        return board.AllCells().Any(other =>
            other != cell && Vector2.Normalize(new(other.col - cell.col, other.row - cell.row)) == way);
    }

    /// <summary>Each jar fills one row or column.</summary>
    private int MostHoney()
    {
        if (Drops(ElementType.HoneyJar)) return Endless;
        // The longest row and column stand for all, which can only overrate a jar. With 7 and 9
        // cells, one horizontal jar and one other give at most 16.
        var widest = board.AllCells().CountBy(cell => cell.row).Max(row => row.Value);
        var highest = board.AllCells().CountBy(cell => cell.col).Max(column => column.Value);
        return CellsWith(ElementType.HoneyJar)
            .Sum(jar => jar.element!.subType == (int)HoneyJarType.Horizontal ? widest : highest);
    }

    /// <summary>It grows by one cell a move.</summary>
    private int MostFloss()
    {
        if (!IsDrawn(ElementType.CottonCandy) && !IsDrawn(ElementType.CottonCandyCreator)) return 0;
        // Extra moves lift the limit; otherwise a level of 20 moves adds at most 20 cells.
        return Has(ElementType.AddStep) ? Endless : board.level!.originalMoves;
    }

    /// <summary>Wherever a piece could ever come from to these cells, by any number of falls, swaps and rides.</summary>
    private HashSet<CellModel> CellsJoinedTo(IEnumerable<CellModel> start)
    {
        // Doubles as the record of visited cells, so each is pushed only once and loops come to an
        // end.
        var joined = start.ToHashSet();
        var open = new Stack<CellModel>(joined);
        while (open.TryPop(out var cell))
        {
            // The square of 3 by 3 takes in the diagonals and the cell itself, which is joined
            // already. Obstacles are not looked at, so more cells may be joined than a piece can
            // really pass.
            var around = new GridRange(cell.row - 1, cell.col - 1, 3, 3).Positions().Select(board.GetCellAt);
            var belt = board.conveyorBelts.Find(belt => belt.conveyorCells.Contains(cell))?.conveyorCells ?? [];
            // OfType drops the nulls, such as a missing prev or next.
            foreach (var next in around.Concat(belt).Append(cell.prev).Append(cell.next).OfType<CellModel>())
            {
                if (joined.Add(next)) open.Push(next);
            }
        }

        return joined;
    }
}
