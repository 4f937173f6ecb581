/*
 * Plays the record of GamePlayTracker on a ReplayBoard. StartGameReplay merges boards and
 * operations into one list of rounds, sorted by number, and shows the first. From then on OnUpdate
 * drives it: Advance moves the clock until the next round is due, then draws its board or begins
 * its operation, and Operate runs that operation to its end. While _running is set, the clock
 * stands still. CurrentRound counts the rounds shown, so it is also the index of the next one.
 */
namespace orvel.game;

/// <summary>Shows the last recorded attempt again: its boards at their times, and the swaps between them.</summary>
public sealed class ReplayScene : Component, IEscape
{
    /// <summary>Milliseconds, like all times here.</summary>
    private const int ExchangeTotalTime = 400;

    private Round[] _rounds = [];
    private GridStateItem? _shown;
    private long _clock;
    private int _timeLeft;
    private OperationItem? _running;
    /// <summary>
    /// Null when the operation is not a swap or when one of its cells shows no piece.
    /// </summary>
    private (SceneObject First, SceneObject Second)? _swapped;
    private bool _goesBack;

    public static ReplayScene? Instance => SingleObject.Get<ReplayScene>();

    public required ReplayBoard board { get; init; }

    public required Label stateText { get; init; }

    public required Label operationText { get; init; }

    public required Label speedRate { get; init; }

    public required SceneObject targetRoot { get; init; }

    public bool IsPlaying { get; private set; }

    /// <summary>How many rounds have been shown.</summary>
    public int CurrentRound { get; private set; }

    /// <summary>
    /// The first value goes straight into the field and not through the setter, which needs the
    /// label.
    /// </summary>
    public float PlaySpeed
    {
        get;
        set
        {
            field = value;
            speedRate.Text = FormattableString.Invariant($"{value}X");
        }
    } = 1;

    private Round? Next => CurrentRound < _rounds.Length ? _rounds[CurrentRound] : null;

    /// <summary>Opens over whatever scene there is.</summary>
    public static ReplayScene? Open()
    {
        if (GamePlayTracker.Instance.ReplayDataGridState.Count == 0)
        {
            ToolTexts.Alert("Play a level first.");
            return null;
        }

        // A viewer that is already open is used again, so a second call starts it over instead of
        // making another.
        var viewer = Instance ?? World.Current.Templates.Create(ReplayTemplate.Path)!.GetComponentInChildren<ReplayScene>()!;
        viewer.StartGameReplay();
        return viewer;
    }

    public void StartGameReplay()
    {
        var record = GamePlayTracker.Instance;
        if (record.ReplayDataGridState is not [var first, ..]) return;
        if (first.roundId != 1) GameDebug.LogError("StartGameReplay error: first round is not grid state!");
        // Operations from before the first board are dropped, so the first round is a board. GoTo
        // relies on this, as it needs a board at or before its round.
        _rounds = [.. record.ReplayDataGridState.Select(state => new Round(state.roundId, state.time, state, null))
            .Concat(record.ReplayDataOperation.Select(done => new Round(done.roundId, done.time, null, done)))
            .Where(round => round.Id >= first.roundId).OrderBy(round => round.Id)];
        GoTo(1);
        IsPlaying = true;
    }

    public void StopGameReplay()
    {
        IsPlaying = false;
        _running = null;
        _swapped = null;
        board.Clear();
    }

    /// <summary>Marks the swaps that were possible. The clock runs on.</summary>
    public void Pause()
    {
        if (_shown != null) board.MarkSwaps(_shown);
    }

    public void Continue() => ReplayBoard.Empty(board.exchangeHintHolder);

    /// <summary>
    /// Puts the clock at the next round's time, so that the next Advance shows it even if no time
    /// has passed. A running operation is finished first.
    /// </summary>
    public void NextStep() => _clock = Next?.Time ?? _clock;

    /// <summary>A replay that is over stands still there.</summary>
    public void PriorStep()
    {
        if (CurrentRound >= 2) GoTo(CurrentRound - 1);
    }

    public void Slower() => PlaySpeed = Math.Max(0.25f, PlaySpeed / 2);

    /// <summary>
    /// Doubling from 1 gives 2, 4, 8 and 16, where it stops; halving stops at 0.25.
    /// </summary>
    public void Faster() => PlaySpeed = Math.Min(16, PlaySpeed * 2);

    public void Close() => Object.Parent!.Destroy();

    public bool CanEscape()
    {
        Close();
        return true;
    }

    protected override void OnUpdate(float delta)
    {
        // Milliseconds of the replay: 0.25 seconds at speed 2 are 500.
        var passed = (int)(delta * 1000 * PlaySpeed);
        // Operate has to come first: when it ends the operation, _running is null and Advance goes
        // on in the same frame.
        if (IsPlaying && _running != null) Operate(_running, passed);
        if (IsPlaying && _running == null) Advance(passed);
        stateText.Text = DescribeState();
        operationText.Text = ToolTexts.Say("剩余操作次数: {0} / {1}", OperationsFrom(CurrentRound), OperationsFrom(0));
    }

    private string DescribeState()
    {
        // After the last round Next is null until Advance ends the play, and the time then shows
        // as 0.
        if (IsPlaying)
            return ToolTexts.Say(Next?.Operation != null ? "下次操作: {0}" : "正在消除: {0}", Math.Max(0, (Next?.Time ?? 0) - _clock));
        return ToolTexts.Say(
            GamePlayTracker.Instance.Result switch { GameResult.Pass => "过关!", GameResult.Fail => "失败!", _ => "放弃游戏!" });
    }

    private int OperationsFrom(int index) => _rounds.Skip(index).Count(round => round.Operation != null);

    private void GoTo(int round)
    {
        CurrentRound = round;
        _clock = _rounds[round - 1].Time;
        _running = null;
        _swapped = null;
        // If the round is an operation, the last board before it is drawn and the operation is not
        // run: going back to round 2, a swap, shows the board of round 1.
        Draw(_rounds.Take(round).Last(earlier => earlier.State != null).State!);
    }

    private void Advance(int passed)
    {
        IsPlaying = Next != null;
        if (Next is not { } round) return;
        _clock += passed;
        if (_clock < round.Time) return;
        // A gap in the numbers is only logged, and the round is shown all the same.
        if (round.Id != _rounds[CurrentRound - 1].Id + 1)
            GameDebug.LogError(
                "StartGameReplay error: "
                    + (round.State != null ? "state round is not grid state!" : "operation round is not operation!"));
        // Drops what a late frame ran over, so the wait for the round after is not shortened: 4990
        // plus 33 is 5023, and a round due at 5000 sets the clock to 5000.
        _clock = round.Time;
        // Has to go up before Draw, which marks Next and must see the round after this one.
        CurrentRound++;
        if (round.State != null) Draw(round.State);
        else Begin(round.Operation!);
    }

    private void Begin(OperationItem operation)
    {
        _running = operation;
        // Boosters and shuffles carry success false too, but turning back also needs a swapped
        // pair.
        _goesBack = !operation.success;
        // A shuffle has nothing to show here and ends at the next Operate.
        _timeLeft = operation.OperType == OperationItem.Shuffle ? 0 : ExchangeTotalTime;
        if (operation.OperType == OperationItem.Booster) board.ShowBooster(operation);
        _swapped = operation.OperType == OperationItem.Swap
            && board.PieceAt(operation.c1, operation.r1) is { } first && board.PieceAt(operation.c2, operation.r2) is { } second
            ? (first, second)
            : null;
    }

    private void Operate(OperationItem operation, int passed)
    {
        _timeLeft -= passed;
        if (_swapped is var (first, second))
        {
            // Runs from 0 to 1: with 200 of 400 left it is 0.5 and the pieces are halfway.
            var share = 1 - (Math.Max(0, _timeLeft) / (float)ExchangeTotalTime);
            var from = new Vector2(operation.c1, operation.r1);
            var to = new Vector2(operation.c2, operation.r2);
            first.LocalPosition = new(from + ((to - from) * share), first.LocalPosition.Z);
            second.LocalPosition = new(to + ((from - to) * share), second.LocalPosition.Z);
            if (_timeLeft < 1 && _goesBack)
            {
                // A failed swap runs a second leg: with the two pieces exchanged, the same formula
                // takes them home in another 400. Clearing _goesBack keeps it to one return.
                _swapped = (second, first);
                _goesBack = false;
                _timeLeft = ExchangeTotalTime;
            }
        }

        if (_timeLeft >= 1) return;
        _running = null;
        _swapped = null;
        ReplayBoard.Empty(board.propsHolder);
        board.MarkNext(Next?.Operation);
    }

    private void Draw(GridStateItem state)
    {
        board.Draw(_shown = state);
        board.MarkNext(Next?.Operation);
        for (var i = 0; i < targetRoot.Children.Count; i++)
        {
            var slot = targetRoot.Children[i];
            // Slots without a target are hidden, and targets beyond the number of slots are not
            // shown.
            slot.SetActive(i < state.targets.Count);
            if (i >= state.targets.Count) continue;
            var target = state.targets[i];
            slot.Find("Icon")?.DestroyNow();
            TargetIcon.CreateTargetSpine(
                new(new TargetConfig((ItemType)target.type, target.subType, target.numReq, (ElementColor)target.color)),
                slot, 80);
            slot.Find("Text")!.GetComponent<Label>()!.Text = $"{target.numElim}/{target.numReq}";
        }
    }

    /// <summary>
    /// Either State or Operation is set and the other is null; Id is the count that boards and
    /// operations share.
    /// </summary>
    private sealed record Round(int Id, long Time, GridStateItem? State, OperationItem? Operation);
}
