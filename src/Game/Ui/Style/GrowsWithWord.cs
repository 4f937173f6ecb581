namespace orvel.game;

/// <summary>Widens a button or a plate for a long word, as far as its place allows; only then the word grows smaller.</summary>
public sealed class GrowsWithWord : Component, IUsesUiRect
{
    private string? _seen;

    public required Label Word { get; init; }

    /// <summary>What stays free on each side of the word.</summary>
    public float Air { get; init; } = HouseStyle.ButtonAir;

    public required float Least { get; init; }

    public required float Most { get; init; }

    protected override void OnUpdate(float delta)
    {
        if (_seen == Word.Text) return;
        _seen = Word.Text;
        var width = Math.Clamp(Word.PreferredWidth + (2 * Air), Least, Most);
        Object.UiRect!.Width = width;
        Word.Rect.Width = width - (2 * Air);
    }
}
