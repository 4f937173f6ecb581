/*
 * Books the hit and its colour in Start and, on the last hit only, runs a timed show in Update:
 * opening, blast, then square rings of cells cleared around the umbrella's range. Other hits end
 * on the first Update. _timeCount drives the moments and _ring counts the rings already cleared;
 * the command ends once the last ring is done and CollectTime has passed.
 */
namespace orvel.game;

/// <summary>
/// A hit on an umbrella, which may bring it a colour. With its last colour it opens and clears the window, ring by ring.
/// </summary>
public sealed class ElimUmbrellaCmd(ElementModel umbrella, ElementColor sideElimColor, int target)
    : ElimElementCmd(umbrella, target)
{
    private const float OpeningTime = 0.78f;
    private const float ChargeTime = 1.31f;
    private const float RingInterval = 0.2f;
    private const float CellDelay = 1.2f;
    private const float CollectTime = OpeningTime + ChargeTime + 0.15f;

    private readonly GridRange _range = umbrella.range;
    private float _timeCount;
    private int _ring;

    /// <summary>Rings up to the farthest edge of the window.</summary>
    private int LastRing
    {
        get
        {
            var window = engine.grid.activeRange;
            // An umbrella on rows and columns 3 to 4, in a window from 0 to 8 both ways, has 3
            // cells on one side and 4 on the other, so 4 rings are needed.
            return Math.Max(
                Math.Max(_range.minRow - window.minRow, window.maxRow - _range.maxRow),
                Math.Max(_range.minCol - window.minCol, window.maxCol - _range.maxCol));
        }
    }

    public override string ToString() => "ElimUmbrellaCmd";

    public override void Start()
    {
        // Remove gives false for a colour that isn't awaited, so such a colour is not added to
        // those got.
        if (sideElimColor != ElementColor.None && element.umbrellaColorsToGet.Remove(sideElimColor))
            element.umbrellaColorsGot.Add(sideElimColor);
        if (element.lastHp != element.hp)
        {
            view?.OnHPChange();
            element.umbrellaColorsNum = element.umbrellaColorsGot.Count;
        }

        if (isLastHit) engine.SetCellRecvDelayTime(_range, OpeningTime + ChargeTime + RingInterval);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        if (!isLastHit)
        {
            Done();
            return;
        }

        var before = _timeCount;
        _timeCount += deltaTime;
        if (Passes(OpeningTime)) ShowOpen();
        if (Passes(OpeningTime + ChargeTime)) ShowBlast();
        if (Passes(CollectTime) && targetIndex >= 0) view?.ShowCollectAnim(targetIndex);

        // The first ring is due at 0.78 + 1.31 = 2.09 seconds, the next at 2.29. If a long frame
        // spans several, the loop clears them in order within one Update.
        var last = LastRing;
        while (_ring < last && _timeCount >= OpeningTime + ChargeTime + (_ring * RingInterval)) HitRing(++_ring);
        if (_ring >= last && _timeCount > CollectTime) Done();

        // True only in the Update in which the time crosses the moment, so each show starts once.
        bool Passes(float moment) => before < moment && _timeCount >= moment;
    }

    private void HitRing(int distance)
    {
        for (var row = _range.minRow - distance; row <= _range.maxRow + distance; row++)
        {
            var isEdge = row == _range.minRow - distance || row == _range.maxRow + distance;
            // The first and last rows are taken whole, those between only at their two ends: with
            // a colSpan of 2 and distance 1 the step is 3, straight from minCol - 1 to maxCol + 1.
            var step = isEdge ? 1 : _range.colSpan + (2 * distance) - 1;
            for (var col = _range.minCol - distance; col <= _range.maxCol + distance; col += step)
            {
                if (engine.grid.GetActiveCellAt(row, col) is not { } cell) continue;
                engine.EliminateCell(cell, ElimSource.Umbrella);
                engine.SetCellRecvDelayTime(cell, CellDelay);
            }
        }

        engine.StartSideEliminate();
    }

    private void ShowOpen()
    {
        engine.sounds.PlayUmbrellaSound(SoundManager.UmbrellaSoundType.Celected);
        // Without a picture the effect has no parent to hang on, so only the sound is played.
        if (view?.Object is not { } picture) return;
        engine.currGridView.SetBetweenItemTopAndEffect(picture);
        engine.effects.ShowEffectAndDestroy(
            "Effects/Particle/Umbrella/Umbrella_eliminate", Vector3.Zero, duration: ChargeTime, parent: picture);
    }

    private void ShowBlast()
    {
        engine.effects.ShowEffectAndDestroy(
            "Effects/Particle/Color_ColorBomb_brume/ColorBomb_ColorBomb_2",
            new(_range.minCol + 0.5f, _range.minRow + 0.5f, 0), duration: 2);
        engine.sounds.PlayUmbrellaSound(SoundManager.UmbrellaSoundType.Explosion, 0.25f);
    }
}
