namespace orvel.game;

/// <summary>What there is to know of the look of one kind of piece before it has a view.</summary>
/// <param name="Art">The template of its art; without one it is found by the name of the kind.</param>
/// <param name="Variant">What the name of its art ends with, where there are several.</param>
/// <param name="Scale">The size of the art.</param>
/// <param name="Pool">Its art is kept ready in this pool for levels that hold such pieces.</param>
/// <param name="PoolIsCounted">The pool holds as many as the level. Otherwise it is as large as configured.</param>
/// <param name="Flying">What flies to the counter for a collected one, which is not there for an icon. A copy unless said
/// otherwise.</param>
/// <param name="FlyingArt">A template that flies instead. The icon of a target then shows the piece itself.</param>
/// <param name="IconCells">Cells across, as the icon of a target measures it; as many as it covers unless said otherwise.</param>
/// <param name="TapSound">Heard at a tap on it.</param>
internal sealed record ElementLook(
    string? Art = null,
    Func<ElementModel, string>? Variant = null,
    float Scale = AssetUtility.ArtScale,
    PoolGroup? Pool = null,
    bool PoolIsCounted = true,
    Func<ElementModel?, ElementModel>? Flying = null,
    string? FlyingArt = null,
    float? IconCells = null,
    string TapSound = "");
