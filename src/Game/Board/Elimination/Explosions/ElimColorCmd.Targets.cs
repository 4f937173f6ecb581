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
        while (timeCount > ShotInterval && nextTarget < targets.Count)
        {
            timeCount -= ShotInterval;
            ShootNext();

            // Pieces of the colour that have fallen in meanwhile are shot at too.
            if (nextTarget == targets.Count) engine.GetColorBombTargets(targetColor, targets, IsOtherComplex);
        }

        if (nextTarget < targets.Count || lasers.Count > 0) return;
        if (hasPickedColor) engine.colorBombs.Free(targetColor);
        if (targets.Count > 0) look.Burst();
        GoTo(Phase.Pausing);
    }

    private void ShootNext()
    {
        while (nextTarget < targets.Count)
        {
            var target = targets[nextTarget];
            if (target.isDead || target.isElimLocked)
            {
                targets.RemoveAt(nextTarget);
                continue;
            }

            target.elimLocker = bomb;
            if ((target.isMoving ? target.moveInfo.destCell : engine.grid.GetCellAt(target.position)) is { } place)
            {
                place.AddOneDropLocker();
                lockedCells.Add(place);
            }

            var (dCol, dRow) = (target.col - bomb.col, target.row - bomb.row);
            lasers.Add(new(nextTarget++, FlightTime(Math.Abs(dCol) + Math.Abs(dRow))));
            look.Shoot(new(dCol, dRow));
            engine.sounds.RainbowBombBoomStep("StartTrail");
            if (other is { isBomb: true }) CountNow(target);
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
        for (var i = lasers.Count - 1; i >= 0; i--)
        {
            var laser = lasers[i] with { TimeLeft = lasers[i].TimeLeft - deltaTime };
            lasers[i] = laser;
            if (laser.TimeLeft > 0) continue;
            lasers.RemoveAt(i);
            var target = targets[laser.Target];
            if (Converts && target is { isDead: false, IsJellyOrMarkedJelly: true }) targets[laser.Target] = target = Convert(target);
            look.Land(target);
        }
    }

    private ElementModel Convert(ElementModel target)
    {
        var kind = !other!.isStripedBomb ? (BombType)other.subType
            : engine.chance.Value < 0.5f ? BombType.Horizontal : BombType.Vertical;
        var special = other.isFish
            ? ElementModel.CreateFish(targetColor, BombType.None)
            : ElementModel.CreateBomb(kind, ElementColor.None);
        special.isMadeByRainbow = special.isBomb;
        engine.levelPlay.OnCollectElementForCarEvent(target, 0);
        engine.ReplaceElement(target, special, true, true);
        return special;
    }

    private void HitTargets()
    {
        // A magic-mirror match that formed a special piece goes off by itself.
        var mirrored = targetColor == ElementColor.MagicMirror && matches is [{ complex: not null } only] ? only : null;
        foreach (var target in targets)
        {
            if (engine.grid.GetCellAt(target.position) is not { } place || mirrored?.matchCells.Contains(place) == true) continue;
            engine.TryAddSideShake(place.pos, null, Push, PushTime);
            Hit(place);
            if (engine.GetDelayBornElement(target) is { } born) Bear(born, place);
        }

        targets.Clear();
        if (mirrored != null) engine.EliminateMatches(matches);
        engine.StartSideEliminate();
        engine.StartSideShake();
    }

    /// <summary>Sets off the piece shot last of those that are left.</summary>
    private void TriggerNext()
    {
        while (targets.Count > 0)
        {
            var target = targets[^1];
            targets.RemoveAt(targets.Count - 1);
            if (target.isDead || target.isElimLocked || engine.grid.GetCellAt(target.position) is not { } place) continue;
            Hit(place);
            engine.StartSideEliminate();
            return;
        }
    }

    private void Hit(CellModel place)
    {
        engine.EliminateCell(place, Source, jamSourceCell: cell);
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
