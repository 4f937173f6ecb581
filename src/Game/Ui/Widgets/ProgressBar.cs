namespace orvel.game;

/// <summary>Shows how far something is. It grows towards its target and never shrinks by itself.</summary>
public class ProgressBar : Component
{
    private Action? _onTweenCompleted;
    private float _targetValue;
    private float _currValue;

    public enum ProgressType
    {
        /// <summary>It grows by <see cref="progressSpeed"/> in a second.</summary>
        Speed,

        /// <summary>It grows by <see cref="progressStep"/> in a frame.</summary>
        Step,
    }

    /// <summary>What grows. A filled picture is cut off at the progress; any other ends there with its rim.</summary>
    public Image? FillImage { get; set; }

    /// <summary>Shows the whole percent.</summary>
    public Label? progressText { get; set; }

    public Label? noticeText { get; set; }

    public float minValue { get; set; }

    public float MaxValue { get; set; } = 1;

    public ProgressType progressType { get; set; }

    public float progressSpeed { get; set; } = 30;

    public float progressStep { get; set; } = 0.05f;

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
            if (progressText.Exists()) progressText.Text = StringUtil.ProgressString(progress);
            if (!isFinished) return;
            if (invokeFinishImmedia || !IsLive) InvokeFinished();
            else StartRoutine(FinishNextFrame());
        }
    }

    public void SetNoticeText(string text)
    {
        if (noticeText.Exists()) noticeText.Text = text;
    }

    /// <summary>Grows to a value. One that is reached already counts as arrived at once.</summary>
    public void SetValueTween(float per, Action? onTweenCompleted = null)
    {
        _targetValue = Math.Min(per, MaxValue);
        if (per > _currValue) _onTweenCompleted = onTweenCompleted;
        else onTweenCompleted?.Invoke();
    }

    public void SetValueImmedia(float per)
    {
        _targetValue = Math.Min(per, MaxValue);
        CurrValue = per;
    }

    public void InvokeFinished() => finishedCallback?.Invoke();

    protected virtual void UpdateFillView()
    {
        if (FillImage.Exists()) FillImage.FillTo(progress);
    }

    protected override void OnCreated() => CurrValue = _currValue;

    protected override void OnUpdate(float delta)
    {
        if (_targetValue <= _currValue) return;
        var step = progressType == ProgressType.Step ? progressStep : progressSpeed * delta;
        CurrValue = Math.Min(_currValue + step, _targetValue);
        if (_targetValue == _currValue) _onTweenCompleted?.Invoke();
    }

    private IEnumerator<Wait?> FinishNextFrame()
    {
        yield return null;
        InvokeFinished();
    }
}
