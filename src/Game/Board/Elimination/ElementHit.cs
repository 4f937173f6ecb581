/*
 * Carries one hit through the model, the level's goals, the display and the aftermath, in the
 * fixed order that Apply sets. The visit to the piece's cells gathers layers, neighbours and the
 * road flag, which the later steps use. Counting comes before the display command, because that
 * command needs the goal's index. The lists are filled once and not cleared, so an instance serves
 * a single Apply. Neighbours are not hit here but entered in the engine's side elimination lists.
 */
namespace orvel.game;

/// <summary>One hit on a piece: from the lost hit point to what its end leaves behind.</summary>
internal sealed class ElementHit(
    Engine engine, CellModel cell, ElementModel element, ElimSource source, CellModel? jamSourceCell, SideElimData? sideElimData)
{
    private const ElimSource ByHand = ElimSource.Spoon | ElimSource.Lawnmower;

    /// <summary>A door that counts opens and shows itself before it leaves its cells.</summary>
    private const float CollectedDoorDelay = 2;

    private readonly List<AdditionModel> _additions = [];
    private readonly List<CellModel> _neighbours = [];
    private bool _hasDied;
    private bool _hasRoadNode;

    public void Apply(bool silently)
    {
        // A piece that an earlier hit has killed is not counted again and leaves no second effect.
        if (element.isDead) return;
        // With notElim set the piece is not eliminated, yet all the steps below still run, so it
        // can fire and stay. ElementModel.BecomePlain clears the flag.
        if (!element.notElim) element.Eliminate();
        engine.levelPlay.OnCollectElementForCarEvent(element, 0);

        // An area piece counts as gone even where it only fires and stays.
        _hasDied = element.isDead || element.isSquareBomb;
        // Has to come before CrushAdditions, which reads this flag to decide whether the layer
        // under the stone goes too.
        if (element.type == ElementType.Stone) element.isSideElimByMatch = true;

        VisitCells();
        var targetIndex = CountForTarget();
        // A silent hit leaves out only the command and the round's bomb flag; goals, layers,
        // neighbours and effects are handled all the same.
        if (!silently) QueueCommand(targetIndex);
        CrushAdditions();
        RecordNeighbours();
        if (_hasDied) LeaveEffects();
    }

    private void VisitCells()
    {
        var range = element.range;
        for (var row = range.minRow; row <= range.maxRow; row++)
        {
            for (var col = range.minCol; col <= range.maxCol; col++)
            {
                // Both bounds are inclusive: a piece on rows 3 to 4 and columns 5 to 6 has four
                // cells to visit. A cell that is missing or holds another piece is passed over.
                if (engine.grid.GetCellAt(row, col) is { } part && part.element == element) VisitCell(part, range);
            }
        }
    }

    private void VisitCell(CellModel part, GridRange range)
    {
        part.OnEliminateElement();
        _hasRoadNode |= part.HasRoadNode;

        // Spoon and lawnmower reach only the layer of the cell they hit, even if the piece
        // survives. Other sources reach the layers under all its cells, but only once it has died.
        if (source.Has(ByHand) ? part == cell : _hasDied)
        {
            if (part.addition is { } addition) _additions.Add(addition);
        }

        if (_hasDied && element.isMatchElement && jamSourceCell is { hasJam: true }) engine.SprawlJam(part, 0);
        if (part.HasMice)
            engine.miceHelper.MouseTouched(new MouseModel(part.collectionModel!, part), source.Has(ElimSource.Spoon));

        // Other kinds leave the neighbour list empty, so their end sets off nothing beside them.
        if (!element.isMatchElement && !element.isColorBomb) return;
        foreach (var side in Engine.SIDE_DIRECTIONS)
        {
            // Cells of the piece itself do not count as neighbours, and a cell that touches two of
            // its parts is listed once.
            if (engine.grid.GetActiveCellAt(part.row + (int)side.Y, part.col + (int)side.X) is { } beside
                && !range.Contains(beside.pos) && !_neighbours.Contains(beside)) _neighbours.Add(beside);
        }
    }

    private int CountForTarget()
    {
        // The answer -1 means that no goal was served. These two kinds also get no display command
        // in MakeCommand.
        if (element.type is ElementType.Lawnmower or ElementType.TrainCarriage) return -1;
        // Kinds with CountsAtDeath count only on the hit that kills them; the others go on to be
        // counted at every hit.
        if (ElementRules.Of(element.type).CountsAtDeath && !element.isDead) return -1;
        if (element.isMarkedJelly) engine.TryCollectOriginal(element);
        var targetIndex = engine.CountForTarget(ItemType.Element, (int)element.type, element.color);
        if (targetIndex >= 0 && !element.isUmbrella) engine.currGridView.GetElement(element)?.ShowCollectAnim(targetIndex);
        if (targetIndex >= 0 && element.type == ElementType.Door) engine.SetCellRecvDelayTime(element.range, CollectedDoorDelay);
        return targetIndex;
    }

    private void QueueCommand(int targetIndex)
    {
        if (element.isBomb) engine.round.isAnyBombExploded = true;
        if (MakeCommand(targetIndex) is { } command) engine.commander.AddCommand(command);
    }

    private BaseCommand? MakeCommand(int targetIndex) => element.type switch
    {
        ElementType.Bomb => MakeBombCommand(),
        ElementType.Button => new ElimButtonElemCmd(element, targetIndex),
        ElementType.Lock => new ElimLockCmd(element, targetIndex),
        ElementType.Umbrella => MakeUmbrellaCommand(targetIndex),
        ElementType.Lamp => new ElimLampCmd(element),
        ElementType.RedCarpetRolls => new ElimRedCarpetRollsCmd(element),
        ElementType.FireWork => new ElimFireWorkCmd(element, targetIndex),
        ElementType.Fish => new ElimFishCmd(element),
        ElementType.AddStep => new ElimAddStepElemCmd(element),
        ElementType.EndlessWell => new ElimEndlessWallCmd(element),
        ElementType.Alternater => new ElimAlternatorCmd(element, targetIndex),
        ElementType.Key => new ElimKeyCmd(element),
        ElementType.TrainTicket => new ElimTicketCmd(element),
        ElementType.Lawnmower or ElementType.TrainCarriage => null,
        _ => new ElimElementCmd(element, targetIndex),
    };

    private BaseCommand? MakeBombCommand()
    {
        // Tested before the subtype, so a bomb of this colour fires as a striped piece whatever
        // its kind.
        if (element.color == ElementColor.MagicMirror) return new ElimStripedCmd(element);
        switch ((BombType)element.subType)
        {
            case BombType.Horizontal or BombType.Vertical: return new ElimStripedCmd(element);
            case BombType.Square: return Engine.MakeSquareCommand(element);
            case BombType.Cross: return new ElimSquareNoColorCmd(element, GameConfig.CrossBombArea);
            case BombType.Color: return new ElimColorCmd(element);
            // The order of these two cases matters: the last hit wipes the board, while a hit that
            // it survives only refreshes its view.
            case BombType.BigBomb2x2 when element.isDead: return new ElimColorColorCmd(element);
            case BombType.BigBomb2x2:
                engine.currGridView.GetElement(element)?.UpdateView();
                return null;
            default: return null;
        }
    }

    /// <summary>An umbrella takes the colour that hit it from the side; a firework brings it one that it wants.</summary>
    private ElimUmbrellaCmd MakeUmbrellaCommand(int targetIndex)
    {
        var color = sideElimData?.color ?? ElementColor.None;
        if (sideElimData == null && source.Has(ElimSource.FireWork) && element.umbrellaColorsToGet is { Count: > 0 } wanted)
            color = wanted.ElementAt(engine.chance.Int(0, Math.Max(1, wanted.Count - 1)));
        // Without a neighbour as the cause, the particle starts at the umbrella's own position.
        var from = sideElimData?.pos ?? element.position;
        engine.effects.UmbrellaSideElimParticleFly(
            new(from.col, from.row), new(element.col + 0.5f, element.row + 0.5f), color);
        return new ElimUmbrellaCmd(element, color, targetIndex);
    }

    private void CrushAdditions()
    {
        foreach (var addition in _additions)
        {
            // The layer must allow being crushed from above. Beyond that, a match piece, a bomb or
            // a hit by hand is enough; any other piece must react to matches beside it, and the
            // layer must accept that as well.
            if (addition.isElimOnUpDead && (element.isMatchElement || element.isBomb || source.Has(ByHand)
                || (element.isSideElimByMatch && addition.isElimBySideElimUp))) engine.CrushAddition(addition, true);
        }
    }

    /// <summary>Notes which neighbours react to an elimination beside them. They are hit at the end of the pass.</summary>
    private void RecordNeighbours()
    {
        if (_neighbours.Count == 0) return;
        var cause = new SideElimData(element.color, element.position);
        var isByMatch = source.Has(ElimSource.Match | ElimSource.ColorBomb);
        foreach (var beside in _neighbours)
        {
            // Matches and colour bombs ask for one flag of the neighbour, all other sources for
            // the other.
            if (!(isByMatch ? beside.isSideElimByMatch : beside.isSideElimByPoint)) continue;
            // Cells in the engine's current match check are not entered as side hits too.
            if (engine.currCheckMatchCells.Contains(beside)) continue;
            // A neighbour is entered once per pass, however many eliminations touch it, unless its
            // piece allows several side hits.
            if (beside.element is not { allowMultiSideElim: true } && engine.sideElimCells.Contains(beside)) continue;
            // The two lists run in parallel: the cause of a cell stands at the same index, so
            // always add to both.
            engine.sideElimCells.Add(beside);
            engine.sideElimSourceData.Add(cause);
        }
    }

    private void LeaveEffects()
    {
        switch (element.type)
        {
            // Bombs pay coins only in the bonus phase of a level that pays them.
            case ElementType.Bomb when engine.levelPlay is { PlayStep: LevelPlayStep.JammingTime, PaysCoins: true }:
                var coins = LevelSetConfig.Current.GetBombReward((BombType)element.subType);
                engine.commander.AddCommand(new FlyingCashCmd(coins, element.position));
                break;
            case ElementType.HoneyJar:
                engine.commander.AddCommand(new SplashHoneyCmd(element));
                break;
            case ElementType.CottonCandy:
                engine.round.isCottonEliminated = true;
                engine.currGridView.UpdateCornerItemViews(new GridRange(element.row, element.col, 1, 1));
                break;
            case ElementType.Telephone:
                engine.grid.OnTelephoneGone(element);
                break;
            case ElementType.WaterPot:
                engine.grid.water.SetWaterOffset(-1);
                break;
            case ElementType.Jelly or ElementType.MarkedJelly:
                engine.comboElimCount++;
                engine.AddCollectJellyForLawnmoverCmd(element);
                break;
            case ElementType.AntiqueBox:
                if (engine.grid.GetCellAt(element.position) is { collectionModel.type: CollectionType.Antique } hidden)
                    hidden.ReleaseCollection();
                break;
            case ElementType.Lawnmower:
                engine.TriggerLawnmower(element);
                break;
        }

        // One road cell anywhere under the piece is enough, since the flag is gathered over all
        // its cells.
        if (_hasRoadNode && (element.isCottonCandy || element.isWaffle)) engine.CheckFairy();
    }
}
