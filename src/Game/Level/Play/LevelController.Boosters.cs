namespace orvel.game;

/// <content>Puts special pieces on the board: chosen boosters, gifts of live events, and what comes with bought moves.</content>
public sealed partial class LevelController
{
    /// <summary>So long a piece takes to replace the plain one under it.</summary>
    private const float FORM_ANIM_TIME = 0.5f;

    private const float FORM_INTERVAL = 0.1f;

    /// <summary>In it the gifts of live events fall onto the board. It goes by itself.</summary>
    public const string GiftParcel = "Effects/Spine/GiftParcel";

    private const float ParcelSeconds = 2;

    private readonly List<ElementModel> _elementBuffer = [];
    private List<AutoStartPropType>? _lsActivityAward;

    /// <summary>
    /// Places what the player chose before the level and what live events give. Returns whether there was anything.
    /// </summary>
    public bool UseStartProps()
    {
        _lsActivityAward ??= [.. ActivityManager.Instance.GetStartGifts()];
        if (_lsActivityAward.Count == 0 && Game.SelectedStartPropDict.Count == 0) return false;
        if (GetCellsPropReplace() is not { } cells) return false;

        var used = 0;
        for (var i = _lsActivityAward.Count - 1; i >= 0 && used < cells.Count; i--)
        {
            if (StartPieces.Of(_lsActivityAward[i], level.context.Chance) is not { } piece) continue;
            engine.effects.ShowEffectAndDestroy(
                GiftParcel, new(cells[used].col, cells[used].row, -2), used * FORM_INTERVAL, ParcelSeconds);
            Place(piece, cells, used++);
            levelLog.AddAutoStartPropUsed(_lsActivityAward[i], 1);
            _lsActivityAward.RemoveAt(i);
        }

        foreach (var (booster, count) in Game.SelectedStartPropDict.ToArray())
        {
            var pieces = StartPieces.Of(booster);
            if (count < 1 || pieces.Length == 0 || used + pieces.Length > cells.Count) continue;
            foreach (var piece in pieces) Place(piece, cells, used++);
            levelLog.AddStartPropUsed(booster, 1);
            Game.UseSelectedStartProp(booster);
        }

        if (used > 0) engine.Run();
        return used > 0;
    }

    /// <summary>How many gifts of this kind still wait for a cell.</summary>
    public int RemainLsActivityAward(AutoStartPropType type) => _lsActivityAward?.Count(gift => gift == type) ?? 0;

    public void AddElementToBuffer(ElementModel model) => _elementBuffer.Add(model);

    /// <summary>Places waiting pieces, the last one first. Those without room wait for the next move.</summary>
    public bool AddElementFromBufferToBoard()
    {
        if (_elementBuffer.Count == 0 || GetCellsPropReplace() is not { } cells) return false;
        for (var used = 0; used < cells.Count && _elementBuffer.Count > 0; used++)
        {
            Place(_elementBuffer[^1], cells, used);
            _elementBuffer.RemoveAt(_elementBuffer.Count - 1);
        }

        engine.Run();
        return true;
    }

    /// <summary>
    /// Where special pieces may come: first in place of sweets that no target needs, then of those that never run out.
    /// </summary>
    public List<CellModel>? GetCellsPropReplace()
    {
        var spare = engine.GetActiveCells(Grid, cell => IsPlain(cell) && Needed(cell) <= 0, true, int.MaxValue) ?? [];
        var refilled = engine.GetActiveCells(Grid, IsNeededButEndless, true, int.MaxValue) ?? [];
        return spare.Length + refilled.Length == 0 ? null : [.. spare, .. refilled];
    }

    private static bool IsPlain(CellModel cell) => cell is { obstacle: null, element.isJelly: true };

    private bool IsNeededButEndless(CellModel cell) =>
        IsPlain(cell) && Needed(cell) > 0
        && level.ItemGeneratorManager?.countUnlimitedJelly.Contains(cell.element!.color) == true;

    private int Needed(CellModel cell) =>
        level.CheckThenGetRemainNumOfTarget(ItemType.Element, (int)cell.element!.type, cell.element.color);

    private void Place(ElementModel piece, List<CellModel> cells, int index) =>
        engine.ReplaceElementWithEffect(cells[index].element!, piece, FORM_ANIM_TIME, index * FORM_INTERVAL);
}
