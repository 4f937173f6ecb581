/*
 * Shows on the side button how many eggs have arrived. The number is the count of the model less
 * the pending steps, which the controller adds when an egg sets out and removes when it lands.
 */
namespace orvel.game;

/// <summary>The eggs on the side button, without those that are still flying to it.</summary>
public sealed class EasterDayActivityEntryEggCounter : PropertyView<int>
{
    private const float ShakeSeconds = 0.85f;

    /// <summary>
    /// False until the first update is over, so that the bar starts at its value and does not run
    /// up to it.
    /// </summary>
    private bool _inited;

    public required ProgressBar progressBar { get; init; }
    public required Label text { get; init; }

    /// <summary>What shakes.</summary>
    public required SceneObject icon { get; init; }

    private static bool IsClosed => ActivityManager.Instance.GetActivityStatus(ActivityType.EasterDay) == ActivityStatus.Closed;

    public void UpdateProgressBar()
    {
        // A full set in flight has a step of -4, so 0 - (-4) shows 4 until the egg lands.
        var count = IsClosed ? 0 : EasterDayActivityController.Current!.userModel.eggsCount - Pending().Sum();
        // Only a rise is animated; a fall, as after a full set, jumps.
        if (_inited && count > progressBar.CurrValue) progressBar.SetValueTween(count);
        else progressBar.SetValueImmedia(count);
        text.Text = HuntParts.CountText(count);
    }

    public override void UpdateView()
    {
        if (!IsClosed) Shake();
    }

    public override void PlayArrivedAni() => UpdateView();

    public void Shake()
    {
        // Swings that die down: five turns of 0.85 / 5 = 0.17 seconds each, ending upright at 0.
        int[] angles = [16, -14, 10, -6, 0];
        icon.StopAllActions();
        icon.RunActions([.. angles.Select(angle => new KKRotateTo(ShakeSeconds / angles.Length, new Vector3(0, 0, angle)))]);
        UpdateProgressBar();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        UpdateProgressBar();
        _inited = true;
    }
}
