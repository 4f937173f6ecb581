namespace orvel.game;

/// <summary>What there is to know of the look of one kind of piece before it has a view.</summary>
/// <param name="Art">The template of its art; without one it is found by the name of the kind.</param>
/// <param name="Scale">The size of the art.</param>
/// <param name="Pool">Its art is kept ready in this pool for levels that hold such pieces.</param>
/// <param name="PoolIsCounted">The pool holds as many as the level. Otherwise it is as large as configured.</param>
/// <param name="Flying">What flies to the counter for a collected one, which is not there for an icon. A copy unless said
/// otherwise.</param>
/// <param name="TapSound">Heard at a tap on it.</param>
internal sealed record ElementLook(
    string? Art = null,
    float Scale = AssetUtility.ArtScale,
    PoolGroup? Pool = null,
    bool PoolIsCounted = true,
    Func<ElementModel?, ElementModel>? Flying = null,
    string TapSound = "");
