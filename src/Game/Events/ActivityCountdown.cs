namespace orvel.game;

/// <summary>Hands every event the time that passes: each frame's, and the whole of a pause when it ends.</summary>
public sealed class ActivityCountdown : Singleton<ActivityCountdown>
{
    private double _pauseTime;

    protected override void OnCreated()
    {
        _pauseTime = World.Clock.Worked.TotalSeconds;
        World.PauseChanged += OnPauseChanged;
    }

    protected override void OnUpdate(float delta) => Refresh(World.Clock.UnscaledDelta);

    protected override void OnDestroyed()
    {
        World.PauseChanged -= OnPauseChanged;
        base.OnDestroyed();
    }

    private static void Refresh(float seconds)
    {
        foreach (var controller in ActivityManager.Instance.Controllers.Values) controller.Refresh(seconds);
    }

    private void OnPauseChanged(bool isPaused)
    {
        if (isPaused) _pauseTime = World.Clock.Worked.TotalSeconds;
        else Refresh((float)Math.Max(0, World.Clock.Worked.TotalSeconds - _pauseTime));
    }
}
