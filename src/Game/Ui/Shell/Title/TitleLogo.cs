namespace OrvelCore;

/// <summary>The name of the game: its letters drop in one after the other, and now and then a glint runs over them.</summary>
public sealed class TitleLogo : Component
{
    private const float Gap = 0.07f;
    private const float FirstGlint = 1.6f;
    private const float GlintEvery = 5;

    private CurveSet _curves = null!;
    private float[] _heights = [];
    private float _time;

    /// <summary>The letters from left to right.</summary>
    public Label[] Letters { get; set; } = [];

    /// <summary>The rims behind them, which lie below all letters.</summary>
    public Label[] Rims { get; set; } = [];

    protected override void OnCreated()
    {
        _curves = AssetStore.Current.Curves("title");
        _heights = [.. Letters.Select(letter => letter.Rect.AnchoredPosition.Y)];
        Pose();
    }

    protected override void OnUpdate(float delta)
    {
        _time += delta;
        Pose();
    }

    private void Pose()
    {
        for (var i = 0; i < Letters.Length; i++)
        {
            var since = _time - (i * Gap);
            var glint = since < FirstGlint ? -1 : (since - FirstGlint) % GlintEvery;
            var height = _heights[i] + _curves["fall"].At(since) + _curves["hop"].At(glint);
            var scale = new Vector3(_curves["width"].At(since), _curves["height"].At(since), 1);
            Letters[i].Highlight = _curves["glint"].At(glint);
            Move(Letters[i], height, scale);
            Move(Rims[i], height, scale);
        }
    }

    private static void Move(Label letter, float height, Vector3 scale)
    {
        letter.Rect.AnchoredPosition = letter.Rect.AnchoredPosition with { Y = height };
        letter.Object.LocalScale = scale;
    }
}
