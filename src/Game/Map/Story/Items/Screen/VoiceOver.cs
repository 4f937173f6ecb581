namespace orvel.game;

/// <summary>A narrator's line, which fades in and out over its span.</summary>
public sealed class VoiceOver : TimelineItem
{
    private Label? _text;

    /// <summary>Lies behind the line, so that it can be read before anything.</summary>
    private Image? _plate;

    /// <summary>The line, or its key.</summary>
    public string Voice_Over { get; set; } = "";

    public float FadeTime { get; set; } = 1;

    public override void Initialize()
    {
        _text = World.Scenes.Find(nameof(VoiceOver) + "/Text", true)?.GetComponent<Label>();
        _plate = World.Scenes.Find(nameof(VoiceOver) + "/Plate", true)?.GetComponent<Image>();
    }

    public override void Trigger() => _text?.Text = LabelItem.Translated(Voice_Over);

    public override void UpdateTime(float time)
    {
        var fade = FadeTime > 0 ? FadeTime : 0.01f;
        Show(time < fade ? time / fade : Math.Min(1, (Duration - time) / fade));
    }

    public override void EndSpan() => Show(0);

    public override void Reverse() => Show(0);

    private void Show(float alpha)
    {
        _text.OrNull()?.Tint = Color.White.WithAlpha(alpha);
        _plate.OrNull()?.Tint = Color.White.WithAlpha(alpha);
    }
}
