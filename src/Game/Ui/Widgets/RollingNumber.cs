namespace orvel.game;

/// <summary>A number that rolls to its new value instead of jumping.</summary>
public sealed class RollingNumber : Component
{
    private int _value;
    private double _speed;
    private double _shown;
    private bool _isFresh = true;

    /// <summary>How long it rolls.</summary>
    public float Seconds { get; set; } = 0.6f;

    /// <summary>What it rolls to. The first value stands there at once.</summary>
    public int Value
    {
        get => _value;
        set
        {
            if (_value == value && !_isFresh) return;
            _speed = Math.Abs(value - _shown) / Seconds;
            _value = value;
            if (_isFresh) Jump(value);
        }
    }

    /// <summary>Shows a number at once.</summary>
    public void Jump(int number)
    {
        _isFresh = false;
        _value = number;
        _shown = number;
        Write();
    }

    protected override void OnUpdate(float delta)
    {
        if (_shown == _value) return;
        var step = _speed * delta;
        _shown = _shown < _value ? Math.Min(_value, _shown + step) : Math.Max(_value, _shown - step);
        Write();
    }

    private void Write() => GetComponent<Label>()!.Text = StringUtil.FormatNum((int)Math.Round(_shown));
}
