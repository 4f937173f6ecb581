namespace orvel.game;

/// <summary>Shows how far something is. It grows towards its target and never shrinks by itself.</summary>
public class ProgressBar : Component
{
    private Action? _onTweenCompleted;
    private float _targetValue;
    private float _currValue;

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

    public float progress => (_currValue - minValue) / (MaxValue - minValue);

    public float CurrValue
    {
        get => _currValue;
        set
        {
            var isFinished = _currValue < value && value >= MaxValue;
            _currValue = Math.Clamp(value, minValue, MaxValue);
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
        _targetValue = Math.Min(per, MaxValue);
        if (per > _currValue) _onTweenCompleted = completed;
        else completed?.Invoke();
    }

    public void SetValueImmedia(float per)
    {
        _targetValue = per;
        CurrValue = per;
    }

    protected virtual void UpdateFillView()
    {
        if (!fill.Exists()) return;
        fill.AnchorMax = fill.AnchorMax with { X = progress };
        fill.Object.SetActive(progress > 0);
    }

    protected override void OnCreated() => CurrValue = _currValue;

    protected override void OnUpdate(float delta)
    {
        if (_targetValue <= _currValue) return;
        CurrValue = Math.Min(_currValue + (progressStep > 0 ? progressStep : progressSpeed * delta), _targetValue);
        if (_targetValue == _currValue) _onTweenCompleted?.Invoke();
    }

    private IEnumerator<Wait?> FinishNextFrame()
    {
        yield return null;
        finishedCallback?.Invoke();
    }
}
