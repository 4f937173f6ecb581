namespace orvel.game;

/// <summary>A number that rolls to its new value instead of jumping.</summary>
public sealed class RollingNumber : Component
{
    private int value;
    private double speed;
    private double shown;
    private bool isFresh = true;

    /// <summary>How long it rolls.</summary>
    public float Seconds { get; set; } = 0.6f;

    public Func<int, string> Format { get; set; } = static number => StringUtil.FormatNum(number, 9);

    /// <summary>What it rolls to. The first value stands there at once.</summary>
    public int Value
    {
        get => value;
        set
        {
            if (this.value == value && !isFresh) return;
            speed = Math.Abs(value - shown) / Seconds;
            this.value = value;
            if (isFresh) Jump(value);
        }
    }

    /// <summary>Shows a number at once.</summary>
    public void Jump(int number)
    {
        isFresh = false;
        value = number;
        shown = number;
        Write();
    }

    protected override void OnUpdate(float delta)
    {
        if (shown == value) return;
        var step = speed * delta;
        shown = shown < value ? Math.Min(value, shown + step) : Math.Max(value, shown - step);
        Write();
    }

    private void Write() => GetComponent<Label>()!.Text = Format((int)Math.Round(shown));
}
