namespace orvel.game;

/// <summary>The counter of moves: two digits that roll when moves are added and jump when some are spent.</summary>
public sealed class TopBarMovesPanel : Component
{
    private const float DigitStep = 72;

    private readonly Queue<int> _savedTens = new();

    /// <summary>Plays the digits at rest, 0 to 9, and the way from each to the next: 0_1 to 8_9 and 9_0.</summary>
    public SkeletonRenderer? onesSpine { get; set; }

    /// <summary>The same, but it comes up with x_1.</summary>
    public SkeletonRenderer? tensSpine { get; set; }

    /// <summary>The number that the counter shows or is rolling to.</summary>
    public int currentMoves { get; private set; }

    /// <summary>Shows a number at once.</summary>
    public void SetMoves(int moves)
    {
        if (moves < 0) return;
        ShowTens(moves >= 10);
        Rest(onesSpine, moves % 10);
        if (moves >= 10) Rest(tensSpine, moves / 10);
        currentMoves = moves;
        _savedTens.Clear();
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
