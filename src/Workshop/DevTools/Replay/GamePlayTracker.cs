/*
 * Records an attempt as it is played and answers questions about it. StartTrackGamePlay clears the
 * old record, the Track methods then add boards and operations, and UploadGamePlayTrack closes it
 * with a result. A board has to come before the operations on it, because TrackGridState sets the
 * range from whose corner their cells are counted. When created, the tracker sets itself as the
 * recorder of DevTools, and ReplayScene later reads the two lists.
 */
namespace orvel.game;

/// <summary>Keeps the last attempt at a level in memory: every board at rest, and what was done between them.</summary>
public sealed partial class GamePlayTracker : Singleton<GamePlayTracker>, IPlayRecorder
{
    /// <summary>
    /// Goes up only when something is added to a list, so a recording has no gaps in its numbers.
    /// ReplayScene logs an error where it finds one.
    /// </summary>
    private int _roundId;
    private long _startTimeStamp;
    private bool _isTracking;
    private GridRange _range;
    private int _groupId;
    private int _seedId;

    public bool active { get; set; } = true;

    /// <summary>Boards and operations share one count of rounds, from 1.</summary>
    public List<GridStateItem> ReplayDataGridState { get; } = [];

    public List<OperationItem> ReplayDataOperation { get; } = [];

    public GameResult Result { get; private set; }

    public int GetMaxMoves { get; private set; }

    public int GetShuffleNum => ReplayDataOperation.Count(done => done.OperType == OperationItem.Shuffle);

    /// <summary>
    /// Boosters and shuffles carry success false as well, so the type has to be tested too.
    /// </summary>
    public int GetFailedOperation => ReplayDataOperation.Count(done => done is { OperType: OperationItem.Swap, success: false });

    public int GetUsePropsNum => ReplayDataOperation.Count(done => done.OperType == OperationItem.Booster);

    public long GetGameTimeFromLevelBegin => TimeUtil.GetUTCTimestamp(false) - _startTimeStamp;

    private bool IsRecording => active && _isTracking;

    public void StartTrackGamePlay(LevelModel level)
    {
        // While inactive, the record of the attempt before is kept.
        if (!active) return;
        _roundId = 0;
        _startTimeStamp = TimeUtil.GetUTCTimestamp(false);
        _isTracking = true;
        _groupId = GameConfig.Instance.groupID;
        GetMaxMoves = level.moves;
        // Stands until UploadGamePlayTrack sets the result, so an attempt that is not closed
        // counts as quit.
        Result = GameResult.Quit;
        ReplayDataGridState.Clear();
        ReplayDataOperation.Clear();
    }

    public void TrackGridState(GridModel? grid, LevelModel? level)
    {
        if (!IsRecording || grid == null) return;
        _range = grid.activeRange;
        var state = new GridStateItem(++_roundId, GetGameTimeFromLevelBegin);
        foreach (var cell in grid.AllActiveCells())
        {
            var row = cell.row - _range.minRow;
            var col = cell.col - _range.minCol;
            // Cells beyond the 9 rows and 12 columns of a state are left out. Row 2, column 5 goes
            // to index 29.
            if (row < GridStateItem.MAX_ROW && col < GridStateItem.MAX_COL)
            {
                state.State[(row * GridStateItem.MAX_COL) + col] = CellWord.Of(cell).Value;
            }
        }

        // Like the cells, all that lies on them counts from the corner of the part in play.
        foreach (var thing in grid.collections)
            state.collection.Add(
                new(thing.row - _range.minRow, thing.col - _range.minCol, thing.rowSpan, thing.colSpan, (int)thing.type));
        foreach (var pair in Engine.Instance.GetAllSwapablePairs(_range) ?? [])
        {
            // The two cells of a pair stay next to each other, as ReplayBoard.MarkSwaps takes them
            // by twos.
            foreach (var cell in (CellModel[])[pair.activeCell, pair.passiveCell])
            {
                state.swapable.Add((cell.col - _range.minCol, cell.row - _range.minRow));
            }
        }

        foreach (var target in level?.targets ?? [])
        {
            state.targets.Add(new((int)target.type, target.subType, (int)target.color, target.numReq, target.numElim));
        }

        // Without a level, the seed known before stays.
        _seedId = level?.seedId ?? _seedId;
        ReplayDataGridState.Add(state);
    }

    public void TrackExchangeOperation(int r1, int c1, int r2, int c2, bool success)
    {
        if (!IsRecording) return;
        var row = _range.minRow;
        var col = _range.minCol;
        ReplayDataOperation.Add(
            new(OperationItem.Swap, ++_roundId, GetGameTimeFromLevelBegin, r1 - row, c1 - col, r2 - row, c2 - col, success));
    }

    public void TrackShuffle()
    {
        if (IsRecording) ReplayDataOperation.Add(new(OperationItem.Shuffle, ++_roundId, GetGameTimeFromLevelBegin));
    }

    public void TrackUsePropOperation(PropsType type, int row, int col)
    {
        if (!IsRecording) return;
        var r = row - _range.minRow;
        var c = col - _range.minCol;
        ReplayDataOperation.Add(new(OperationItem.Booster, ++_roundId, GetGameTimeFromLevelBegin, r, c, propIdx: (int)type));
    }

    /// <summary>Nothing takes the record, so it only stays for the replay.</summary>
    public void UploadGamePlayTrack(GameResult result)
    {
        // The first call closes the record, so a second one cannot change the result.
        if (IsRecording)
        {
            _isTracking = false;
            Result = result;
        }
    }

    /// <summary>
    /// Looks among the boards first, then among the operations. An unknown round gives 0.
    /// </summary>
    public long GetRoundTimeStamp(int roundId) =>
        ReplayDataGridState.Find(state => state.roundId == roundId)?.time
            ?? ReplayDataOperation.Find(done => done.roundId == roundId)?.time
            ?? 0;

    /// <summary>
    /// The time from the round before to this one: with round 2 at 4800 and round 3 at 5200, round
    /// 3 gives 400. Round 1 has none before it.
    /// </summary>
    public long GetRoundTime(int roundId) => roundId < 2 ? 0 : GetRoundTimeStamp(roundId) - GetRoundTimeStamp(roundId - 1);

    protected override void OnCreated() => DevTools.Current.Recorder = this;
}
