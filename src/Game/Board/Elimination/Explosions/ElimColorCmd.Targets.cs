/*
 * Aims the colour bomb's lasers at its targets and later hits them. Shoot fires one laser per
 * interval through TrailTargets, while LandLasers counts the flights down and may swap a landed
 * target for a special piece. After a pause the targets go either together in HitTargets or singly
 * through EliminateNext and EliminateOneByOne. Entries of _targetElems before _targetIndex have
 * been shot at, and lasers hold indexes into that list, so nothing before _targetIndex may be
 * removed while lasers fly.
 */
namespace orvel.game;

public sealed partial class ElimColorCmd
{
    /// <summary>Seconds that a laser needs for so many steps to its target.</summary>
    private static float FlightTime(int steps) => steps switch
    {
        <= 3 => 0.1f,
        <= 5 => 0.1333f,
        <= 7 => 0.2f,
        <= 9 => 0.2667f,
        _ => 0.3333f,
    };

    private void Shoot()
    {
        while (_timeCount > GameConfig.COLOR_START_TRAIL_INTERVAL && _targetIndex < _targetElems.Count)
        {
            // The rest of the time is carried over, so a long frame fires several lasers: with an
            // interval of 0.05, say, 0.12 seconds give two shots and leave 0.02.
            _timeCount -= GameConfig.COLOR_START_TRAIL_INTERVAL;
            TrailTargets();

            // Pieces of the colour that have fallen in meanwhile are shot at too.
            if (_targetIndex == _targetElems.Count) engine.GetColorBombTargets(_targetColor, _targetElems, IsOtherElemComplex);
        }

        // Shooting ends when no target waits and no laser flies; with no targets at all that is so
        // on the first call.
        if (_targetIndex < _targetElems.Count || _lasers.Count > 0) return;
        if (_hasPickedColor) engine.colorBombs.Free(_targetColor);
        // A plain partner has gone already, but the bomb bursts for it all the same.
        if (_targetElems.Count > 0 || (_otherElem != null && !IsOtherElemComplex)) _look.Burst();
        GoTo(Phase.Pausing);
    }

    private void TrailTargets()
    {
        // Runs until one laser is off or the list ends. Unfit targets are removed without moving
        // the index, since the next one slides into their place.
        while (_targetIndex < _targetElems.Count)
        {
            var target = _targetElems[_targetIndex];
            if (target.isDead || target.isElimLocked)
            {
                _targetElems.RemoveAt(_targetIndex);
                continue;
            }

            target.elimLocker = _effectElem;
            // A moving piece has the cell it is heading for locked, not the one it is passing.
            // Each lock is noted so that Done can release it.
            if ((target.isMoving ? target.moveInfo.destCell : engine.grid.GetCellAt(target.position)) is { } place)
            {
                place.AddOneDropLocker();
                _lockCells.Add(place);
            }

            var dCol = target.col - _effectElem.col;
            var dRow = target.row - _effectElem.row;
            // Steps are columns plus rows: a target 2 columns and 3 rows away takes 5, so 0.1333
            // seconds.
            _lasers.Add(new(_targetIndex++, FlightTime(Math.Abs(dCol) + Math.Abs(dRow))));
            _look.Shoot(new(dCol, dRow));
            engine.sounds.RainbowBombBoomStep("StartTrail");
            if (_otherElem is { isBomb: true }) CountNow(target);
            return;
        }
    }

    /// <summary>A piece that turns into a special one counts as collected before it does.</summary>
    private void CountNow(ElementModel target)
    {
        if (target.isMarkedJelly) engine.TryCollectOriginal(target);
        var index = engine.CountForTarget(ItemType.Element, (int)target.type, target.color);
        if (index >= 0) engine.currGridView.GetElement(target)?.ShowCollectAnim(index);
        engine.AddCollectJellyForLawnmoverCmd(target);
    }

    private void LandLasers(float deltaTime)
    {
        // Backwards, so that removing a landed laser doesn't shift those still to be visited.
        for (var i = _lasers.Count - 1; i >= 0; i--)
        {
            var laser = _lasers[i] with { TimeLeft = _lasers[i].TimeLeft - deltaTime };
            _lasers[i] = laser;
            if (laser.TimeLeft > 0) continue;
            _lasers.RemoveAt(i);
            OnTrailFlyEnd(laser.Target);
        }
    }

    private void OnTrailFlyEnd(int index)
    {
        // A target that died in flight stays as it is. A converted one takes over the same slot,
        // so the hitting stage sets off the new piece.
        if (Converts && _targetElems[index] is { isDead: false, IsJellyOrMarkedJelly: true } jelly)
            _targetElems[index] = Convert(jelly);
        _look.Land(_targetElems[index]);
    }

    private ElementModel Convert(ElementModel target)
    {
        var kind = (BombType)_otherElem!.subType;
        if (_otherElem.isStripedBomb) kind = engine.chance.Value < 0.5f ? BombType.Horizontal : BombType.Vertical;
        var special = _otherElem.isFish
            ? ElementModel.CreateFish(_targetColor, BombType.None)
            : ElementModel.CreateBomb(kind, ElementColor.None);
        // ElimSquareNoColorCmd reads this flag to cut a cross piece's blast down to power 1.
        special.isMadeByRainbow = special.isBomb;
        engine.levelPlay.OnCollectElementForCarEvent(target, 0);
        engine.ReplaceElement(target, special, true, true, isCollected: true);
        return special;
    }

    private void HitTargets()
    {
        // A magic-mirror match that formed a special piece goes off by itself.
        var mirrored = _targetColor == ElementColor.MagicMirror && _bombsGen is [{ complex: not null } only] ? only : null;
        foreach (var target in _targetElems)
        {
            // Cells of the mirrored match are left to EliminateMatches below, so that they aren't
            // hit here as well.
            if (engine.grid.GetCellAt(target.position) is not { } place || mirrored?.matchCells.Contains(place) == true) continue;
            engine.TryAddSideShake(place.pos, null, Push, PushTime);
            Hit(place);
            if (engine.GetDelayBornElement(target) is { } born) Bear(born, place);
        }

        // The empty list lets Update finish the command once ELIMINATE_TIME is over.
        _targetElems.Clear();
        if (mirrored != null) engine.EliminateMatches(_bombsGen);
        engine.StartSideEliminate();
        engine.StartSideShake();
    }

    private void EliminateOneByOne(float deltaTime)
    {
        _elimTimeCount += deltaTime;
        // StartEliminate has set off the first piece already, so the next one waits a full
        // interval.
        while (_elimTimeCount > GameConfig.COLOR_TRIGGER_INTERVAL && _targetElems.Count > 0)
        {
            _elimTimeCount -= GameConfig.COLOR_TRIGGER_INTERVAL;
            EliminateNext();
        }
    }

    /// <summary>Sets off the piece shot last of those that are left.</summary>
    private void EliminateNext()
    {
        while (_targetElems.Count > 0)
        {
            var target = _targetElems[^1];
            _targetElems.RemoveAt(_targetElems.Count - 1);
            // An earlier blast may have taken this piece; going on to the next keeps the turn from
            // being wasted.
            if (target.isDead || target.isElimLocked || engine.grid.GetCellAt(target.position) is not { } place) continue;
            Hit(place);
            engine.StartSideEliminate();
            return;
        }
    }

    private void Hit(CellModel place)
    {
        engine.EliminateCell(place, Source, jamSourceCell: _colorCell);
        engine.SetCellRecvDelayTime(place, GameConfig.ELIMINATE_TIME);
    }

    private void Bear(ElementModel born, CellModel place)
    {
        if (place.element != null) return;
        born.SetPosition(place.row, place.col);
        place.AddElement(born);
        var view = engine.currGridView.CreateElement(born, true);
        engine.currGridView.AddItem(view);
        engine.effects.PlayComplexBornEffect(view);
    }

    private readonly record struct Laser(int Target, float TimeLeft);
}
