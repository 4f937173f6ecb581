namespace OrvelCore;

/// <summary>Sets the letters of the game's name on the bones of its skeleton. A letter that hops catches the light.</summary>
public sealed class TitleLogo : Component
{
    /// <summary>The height of a hop at which a letter is lightest.</summary>
    private const float Hop = 24;

    private Vector2[] _places = [];
    private string[] _bones = [];

    /// <summary>The letters from left to right.</summary>
    public Label[] Letters { get; set; } = [];

    /// <summary>The rims behind them, which lie below all letters.</summary>
    public Label[] Rims { get; set; } = [];

    protected override void OnCreated()
    {
        _places = [.. Letters.Select(letter => letter.Rect.AnchoredPosition)];
        _bones = [.. Letters.Select((_, i) => $"letter{i}")];
    }

    protected override void OnLateUpdate(float delta)
    {
        var skeleton = GetComponent<SkeletonRenderer>()!;
        for (var i = 0; i < Letters.Length; i++)
        {
            var bone = skeleton.LocalBone(_bones[i]);
            Letters[i].Highlight = skeleton.Current() is { Loops: true } ? Math.Clamp(bone.Y / Hop, 0, 1) : 0;
            Letters[i].Rect.AnchoredPosition = Rims[i].Rect.AnchoredPosition = _places[i] + new Vector2(bone.X, bone.Y);
            Letters[i].Object.LocalScale = Rims[i].Object.LocalScale = new(bone.ScaleX, bone.ScaleY, 1);
        }
    }
}
