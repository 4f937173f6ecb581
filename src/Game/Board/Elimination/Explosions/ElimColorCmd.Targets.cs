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
        while (_timeCount > ShotInterval && _nextTarget < _targets.Count)
        {
            _timeCount -= ShotInterval;
            ShootNext();

            // Pieces of the colour that have fallen in meanwhile are shot at too.
            if (_nextTarget == _targets.Count) engine.GetColorBombTargets(_targetColor, _targets, IsOtherComplex);
        }

        if (_nextTarget < _targets.Count || _lasers.Count > 0) return;
        if (_hasPickedColor) engine.colorBombs.Free(_targetColor);
        if (_targets.Count > 0) _look.Burst();
        GoTo(Phase.Pausing);
    }

    private void ShootNext()
    {
        while (_nextTarget < _targets.Count)
        {
            var target = _targets[_nextTarget];
            if (target.isDead || target.isElimLocked)
            {
                _targets.RemoveAt(_nextTarget);
                continue;
            }

            target.elimLocker = _bomb;
            if ((target.isMoving ? target.moveInfo.destCell : engine.grid.GetCellAt(target.position)) is { } place)
            {
                place.AddOneDropLocker();
                _lockedCells.Add(place);
            }

            var (dCol, dRow) = (target.col - _bomb.col, target.row - _bomb.row);
            _lasers.Add(new(_nextTarget++, FlightTime(Math.Abs(dCol) + Math.Abs(dRow))));
            _look.Shoot(new(dCol, dRow));
            engine.sounds.RainbowBombBoomStep("StartTrail");
            if (_other is { isBomb: true }) CountNow(target);
            return;
        }
    }

    /// <summary>A piece that turns into a special one counts as collected before it does.</summary>
    private void CountNow(ElementModel target)
    {
        if (target.isMarkedJelly) engine.TryCollectOriginal(target);
        var index = engine.CountForTarget(ItemType.Element, (int)target.type, target.color);
        if (index >= 0) engine.currGridView.GetElement(target)?.ShowCollectAnim(index);
        engine.ChargeLawnmower(target);
    }

    private void LandLasers(float deltaTime)
    {
        for (var i = _lasers.Count - 1; i >= 0; i--)
        {
            var laser = _lasers[i] with { TimeLeft = _lasers[i].TimeLeft - deltaTime };
            _lasers[i] = laser;
            if (laser.TimeLeft > 0) continue;
            _lasers.RemoveAt(i);
            var target = _targets[laser.Target];
            if (Converts && target is { isDead: false, IsJellyOrMarkedJelly: true }) _targets[laser.Target] = target = Convert(target);
            _look.Land(target);
        }
    }

    private ElementModel Convert(ElementModel target)
    {
        var kind = !_other!.isStripedBomb ? (BombType)_other.subType
            : engine.chance.Value < 0.5f ? BombType.Horizontal : BombType.Vertical;
        var special = _other.isFish
            ? ElementModel.CreateFish(_targetColor, BombType.None)
            : ElementModel.CreateBomb(kind, ElementColor.None);
        special.isMadeByRainbow = special.isBomb;
        engine.levelPlay.OnCollectElementForCarEvent(target, 0);
        engine.ReplaceElement(target, special, true, true);
        return special;
    }

    private void HitTargets()
    {
        // A magic-mirror match that formed a special piece goes off by itself.
        var mirrored = _targetColor == ElementColor.MagicMirror && _matches is [{ complex: not null } only] ? only : null;
        foreach (var target in _targets)
        {
            if (engine.grid.GetCellAt(target.position) is not { } place || mirrored?.matchCells.Contains(place) == true) continue;
            engine.TryAddSideShake(place.pos, null, Push, PushTime);
            Hit(place);
            if (engine.GetDelayBornElement(target) is { } born) Bear(born, place);
        }

        _targets.Clear();
        if (mirrored != null) engine.EliminateMatches(_matches);
        engine.StartSideEliminate();
        engine.StartSideShake();
    }

    /// <summary>Sets off the piece shot last of those that are left.</summary>
    private void TriggerNext()
    {
        while (_targets.Count > 0)
        {
            var target = _targets[^1];
            _targets.RemoveAt(_targets.Count - 1);
            if (target.isDead || target.isElimLocked || engine.grid.GetCellAt(target.position) is not { } place) continue;
            Hit(place);
            engine.StartSideEliminate();
            return;
        }
    }

    private void Hit(CellModel place)
    {
        engine.EliminateCell(place, Source, jamSourceCell: _cell);
        engine.SetCellRecvDelayTime(place, CellDelay);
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
