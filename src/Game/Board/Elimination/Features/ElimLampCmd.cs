/*
 * Uses isInvincible as the mark of a lit lamp. Start lights this one and, if it finds the active
 * lamps all lit, lists them in _dying with a time for each; Update clears the mark and eliminates
 * a lamp when its time comes. While some lamp is still dark the list stays empty, and the command
 * ends on its first Update.
 */
namespace orvel.game;

/// <summary>
/// A hit lights a lamp. Once all lamps in the window are lit they go out together, the farther ones a little later.
/// </summary>
public sealed class ElimLampCmd(ElementModel lamp) : ElimElementCmd(lamp, -1)
{
    private const float FirstDeath = 0.6f;
    private const float Spread = 0.05f;
    private const float Afterglow = 0.5f;

    private readonly List<(CellModel Cell, ElementModel Lamp, float Time)> _dying = [];
    private float _timeCount;
    private float _endTime;

    public override string ToString() => "ElimLampCmd";

    public override void Start()
    {
        if (element.isDead)
        {
            base.Start();
            return;
        }

        ShowHit();
        element.isInvincible = true;
        var lamps = engine.GetActiveCells(engine.grid, ElementType.Lamp, ElementColor.None, false, int.MaxValue) ?? [];
        if (lamps.Length == 0 || Array.Exists(lamps, cell => !cell.element!.isInvincible)) return;

        engine.sounds.PlayLampSound(SoundManager.LampSoundType.ClearAndCollect, FirstDeath);
        foreach (var cell in lamps)
        {
            // The larger of the two distances counts: a lamp 2 rows and 3 columns away goes out at
            // 0.6 + 0.05 * 3 = 0.75 seconds.
            var distance = Math.Max(Math.Abs(cell.row - element.row), Math.Abs(cell.col - element.col));
            _dying.Add((cell, cell.element!, FirstDeath + (Spread * distance)));
        }

        _endTime = _dying[^1].Time + Afterglow;
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeCount += deltaTime;
        // Runs backwards, so that RemoveAt doesn't shift the entries still to be visited.
        for (var i = _dying.Count - 1; i >= 0; i--)
        {
            var (cell, lit, time) = _dying[i];
            if (_timeCount < time) continue;
            _dying.RemoveAt(i);
            if (cell.element != lit) continue;
            lit.isInvincible = false;
            engine.EliminateCell(cell, ElimSource.Undefined);
        }

        if (_timeCount >= _endTime && _dying.Count == 0) Done();
    }
}
