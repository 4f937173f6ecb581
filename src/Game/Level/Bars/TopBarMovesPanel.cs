namespace orvel.game;

/// <summary>
/// The counter of moves: two digits that roll when moves are added and jump when some are spent. The last few stand on red.
/// </summary>
public sealed class TopBarMovesPanel : Component
{
    /// <summary>So many moves or fewer are few.</summary>
    public const int FewMoves = 5;

    private const float DigitStep = 72;
    private const float HopScale = 1.28f;

    private readonly Queue<int> _savedTens = new();

    /// <summary>Plays the digits at rest, 0 to 9, and the way from each to the next: 0_1 to 8_9 and 9_0.</summary>
    public SkeletonRenderer? onesSpine { get; set; }

    /// <summary>The same, but it comes up with x_1.</summary>
    public SkeletonRenderer? tensSpine { get; set; }

    /// <summary>What the digits stand on, and its picture for many moves and for few.</summary>
    public Image? Plate { get; set; }

    public Sprite? CalmPlate { get; set; }

    public Sprite? UrgentPlate { get; set; }

    /// <summary>How large the digits are.</summary>
    public float DigitScale { get; set; } = 1;

    /// <summary>The level is won: moves that are spent now are no loss.</summary>
    public bool IsWon { get; private set; }

    /// <summary>The number that the counter shows or is rolling to.</summary>
    public int currentMoves { get; private set; }

    /// <summary>Shows a number at once.</summary>
    public void SetMoves(int moves)
    {
        if (moves < 0) return;
        if (moves < currentMoves)
        {
            Hop(onesSpine);
            Hop(tensSpine);
        }

        ShowTens(moves >= 10);
        Rest(onesSpine, moves % 10);
        if (moves >= 10) Rest(tensSpine, moves / 10);
        currentMoves = moves;
        _savedTens.Clear();
        ShowPlate();
    }

    /// <summary>From now on few moves are nothing to worry about.</summary>
    public void CalmDown()
    {
        IsWon = true;
        ShowPlate();
    }

    /// <summary>Rolls up to a larger number.</summary>
    public void StartUpdateMovesAnim(int actualMoves)
    {
        if (onesSpine is not { } ones) return;
        var isFirst = ones.Current() is not { } running || !running.Animation.Contains('_') || running.HasCompleted;
        for (var moves = currentMoves; moves < actualMoves; moves++)
        {
            if (moves % 10 == 9) _savedTens.Enqueue(moves / 10);
            var animation = $"{moves % 10}_{(moves + 1) % 10}";
            if (isFirst) ones.Play(animation);
            else ones.Queue(animation);
            isFirst = false;
        }

        currentMoves = Math.Max(currentMoves, actualMoves);
        ShowPlate();
    }

    protected override void OnFirstFrame()
    {
        if (onesSpine != null) onesSpine.Started += OnAnimStart;
    }

    protected override void OnDestroyed()
    {
        if (onesSpine != null) onesSpine.Started -= OnAnimStart;
    }

    /// <summary>A digit that already rests stays as it is; one that is still rolling breaks off.</summary>
    private static void Rest(SkeletonRenderer? digit, int number)
    {
        if (digit?.CurrentAnimation != $"{number}") digit?.Play($"{number}");
    }

    private void Hop(SkeletonRenderer? digit)
    {
        if (digit?.Object is not { IsActive: true } thing) return;
        thing.StopAllActions();
        thing.RunActions(
            new KKScaleTo(0.07f, DigitScale * HopScale, DigitScale * HopScale, 1),
            new KKEaseBackOut(new KKScaleTo(0.26f, DigitScale, DigitScale, 1)));
    }

    private void ShowPlate()
    {
        if (Plate != null) Plate.Sprite = currentMoves <= FewMoves && !IsWon ? UrgentPlate : CalmPlate;
    }

    /// <summary>A single digit stands in the middle.</summary>
    private void ShowTens(bool shown)
    {
        tensSpine?.Object.SetActive(shown);
        Place(onesSpine, shown ? DigitStep / 2 : 0);
        Place(tensSpine, -DigitStep / 2);
    }

    private static void Place(SkeletonRenderer? digit, float x)
    {
        if (digit != null) digit.Object.LocalPosition = digit.Object.LocalPosition with { X = x };
    }

    /// <summary>The tens follow when the ones pass nine.</summary>
    private void OnAnimStart(SkeletonPlay play)
    {
        if (play.Animation != "9_0" || tensSpine is not { } tens || !_savedTens.TryDequeue(out var before)) return;
        ShowTens(true);
        tens.Play(before == 0 ? "x_1" : $"{before}_{before + 1}");
    }
}
