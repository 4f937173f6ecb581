namespace orvel.game;

/// <summary>Holds the scene until the player has made one of the gestures that it waits for.</summary>
public sealed class WaitingForOperationEvent : PausingItem
{
    /// <summary>Pixels in one frame.</summary>
    private const float OperationAgility = 3;

    private float? _timeCount;

    public bool waitClick { get; set; }

    public bool waitScale { get; set; }

    public bool waitDrag { get; set; }

    /// <summary>Seconds that the scene still waits after the gesture.</summary>
    public float actionFinishWaitTimeLength { get; set; } = -1;

    protected override void StartAction() => _timeCount = null;

    protected override void OnUpdate(float delta)
    {
        if (!IsRunning) return;
        if (_timeCount == null)
        {
            _timeCount = IsMade(World.Input) ? 0 : null;
            return;
        }

        _timeCount += delta;
        if (_timeCount >= actionFinishWaitTimeLength) End();
    }

    private bool IsMade(InputState input) => input.Touches is [var touch]
        ? (waitDrag && touch.Phase == TouchPhase.Moved && touch.Delta.Length() > OperationAgility)
            || (waitClick && touch.Phase == TouchPhase.Ended)
        : waitScale && Math.Abs(input.Pinch) > OperationAgility;
}
