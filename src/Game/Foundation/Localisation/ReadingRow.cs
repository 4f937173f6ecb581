namespace orvel.game;

/// <summary>A row that is read from its picture on: in Arabic it stands the other way round.</summary>
public sealed class ReadingRow : Component
{
    private bool _isTurned;

    /// <summary>The alignment that a text has in Arabic.</summary>
    public static Alignment Turn(Alignment alignment) => alignment switch
    {
        Alignment.UpperLeft => Alignment.UpperRight,
        Alignment.MiddleLeft => Alignment.MiddleRight,
        Alignment.LowerLeft => Alignment.LowerRight,
        Alignment.UpperRight => Alignment.UpperLeft,
        Alignment.MiddleRight => Alignment.MiddleLeft,
        Alignment.LowerRight => Alignment.LowerLeft,
        var middle => middle,
    };

    protected override void OnEnabled()
    {
        if (_isTurned == LangConfig.Current.IsArabic()) return;
        _isTurned = !_isTurned;
        foreach (var part in Object.Children)
        {
            part.GetUiRect().AnchoredPosition *= new Vector2(-1, 1);
            if (part.GetComponent<Label>() is { } text) text.Alignment = Turn(text.Alignment);
        }
    }
}
