namespace OrvelCore;

/// <summary>
/// Sets the letters of the game's name on the bones of its skeleton. A letter that hops catches the light. Languages with a
/// script of their own have the whole name as a picture, which moves like the first letter.
/// </summary>
public sealed class TitleLogo : Component
{
    /// <summary>The height of a hop at which a letter is lightest.</summary>
    private const float Hop = 24;

    /// <summary>The picture is higher than letters are.</summary>
    private static readonly Vector2 _placeOfSign = new(0, -16);

    private Vector2[] _places = [];
    private string[] _bones = [];

    /// <summary>The letters from left to right.</summary>
    public Label[] Letters { get; set; } = [];

    /// <summary>The rims behind them, which lie below all letters.</summary>
    public Label[] Rims { get; set; } = [];

    /// <summary>The name as a picture.</summary>
    public required Image Sign { get; init; }

    protected override void OnCreated()
    {
        _places = [.. Letters.Select(letter => letter.Rect.AnchoredPosition)];
        _bones = [.. Letters.Select((_, i) => $"letter{i}")];
        var isSpelled = string.Concat(Letters.Select(letter => letter.Text)) == LangConfig.Current.AppNameLocalization();
        foreach (var letter in Letters.Concat(Rims)) letter.Object.SetActive(isSpelled);
        Sign.Object.SetActive(!isSpelled);
    }

    protected override void OnLateUpdate(float delta)
    {
        var skeleton = GetComponent<SkeletonRenderer>()!;
        for (var i = 0; i < Letters.Length; i++)
        {
            var bone = skeleton.LocalBone(_bones[i]);
            Follow(bone, Letters[i], _places[i]);
            Follow(bone, Rims[i], _places[i]);
            Letters[i].Highlight = skeleton.Current() is { Loops: true } ? Math.Clamp(bone.Y / Hop, 0, 1) : 0;
        }

        Follow(skeleton.LocalBone(_bones[0]), Sign, _placeOfSign);
    }

    private static void Follow(BonePose bone, Graphic part, Vector2 place)
    {
        part.Rect.AnchoredPosition = place + new Vector2(bone.X, bone.Y);
        part.Object.LocalScale = new(bone.ScaleX, bone.ScaleY, 1);
    }
}
