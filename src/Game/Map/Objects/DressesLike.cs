namespace orvel.game;

/// <summary>
/// Dresses a look to the style of another thing in its room, whatever else decides which look is shown. The drawing for it is
/// named like the plain one, with the style's number added.
/// </summary>
public sealed class DressesLike : Component
{
    private Sprite? _plain;
    private int _style;

    public required string Wears { get; init; }

    protected override void OnUpdate(float delta)
    {
        if (MapManager.Current?.GetMapEnviromentObject(Wears)?.CurrentSkinIndex is not { } style || style == _style) return;
        var picture = GetComponent<SpriteRenderer>()!;
        _plain ??= picture.Sprite!;
        var look = AssetUtility.FindSprite($"{_plain.Name}_{style}") ?? _plain;
        _style = style;
        MapArt.BringSoon(this, look, () =>
        {
            if (_style == style) picture.Sprite = look;
        });
    }

    /// <summary>What it was waiting for then doesn't come any more.</summary>
    protected override void OnDisabled() => _style = 0;
}
