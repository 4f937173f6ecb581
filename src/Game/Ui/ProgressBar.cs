namespace orvel.game;

/// <summary>Shows how far something is. It grows towards its target and never shrinks by itself.</summary>
public class ProgressBar : Component
{
    private Action? onTweenCompleted;
    private float targetValue;
    private float currValue;

    /// <summary>What grows: its right anchor is the progress.</summary>
    public UiRect? fill { get; set; }

    /// <summary>Shows the whole percent.</summary>
    public Label? progressText { get; set; }

    public Label? noticeText { get; set; }

    public float minValue { get; set; }

    public float MaxValue { get; set; } = 1;

    /// <summary>How much it grows in a second, or in a frame where <see cref="progressStep"/> is given.</summary>
    public float progressSpeed { get; set; } = 30;

    public float progressStep { get; set; }

    /// <summary>False reports a full bar one frame late, so that it is seen full.</summary>
    public bool invokeFinishImmedia { get; set; } = true;

    /// <summary>Called whenever a rise reaches the end.</summary>
    public Action? finishedCallback { get; set; }

    public float progress => (currValue - minValue) / (MaxValue - minValue);

    public float CurrValue
    {
        get => currValue;
        set
        {
            var isFinished = currValue < value && value >= MaxValue;
            currValue = Math.Clamp(value, minValue, MaxValue);
            UpdateFillView();
            if (progressText.Exists()) progressText.Text = $"{(int)(progress * 100)}%";
            if (!isFinished) return;
            if (invokeFinishImmedia || !IsLive) finishedCallback?.Invoke();
            else StartRoutine(FinishNextFrame());
        }
    }

    public void SetNoticeText(string text)
    {
        if (noticeText.Exists()) noticeText.Text = text;
    }

    /// <summary>Grows to a value. One that is reached already counts as arrived at once.</summary>
    public void SetValueTween(float per, Action? completed = null)
    {
        targetValue = Math.Min(per, MaxValue);
        if (per > currValue) onTweenCompleted = completed;
        else completed?.Invoke();
    }

    public void SetValueImmedia(float per)
    {
        targetValue = per;
        CurrValue = per;
    }

    protected virtual void UpdateFillView()
    {
        if (!fill.Exists()) return;
        fill.AnchorMax = fill.AnchorMax with { X = progress };
        fill.Object.SetActive(progress > 0);
    }

    protected override void OnCreated() => CurrValue = currValue;

    protected override void OnUpdate(float delta)
    {
        if (targetValue <= currValue) return;
        CurrValue = Math.Min(currValue + (progressStep > 0 ? progressStep : progressSpeed * delta), targetValue);
        if (targetValue == currValue) onTweenCompleted?.Invoke();
    }

    private IEnumerator<Wait?> FinishNextFrame()
    {
        yield return null;
        finishedCallback?.Invoke();
    }
}
