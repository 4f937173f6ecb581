namespace orvel.game;

/// <summary>Somebody's portrait in a box.</summary>
public sealed class CharacterUISpine : Component
{
    private SkeletonRenderer? _sg;
    private string _currCharacterId = "";
    private bool _init;

    public string initSkinId { get; init; } = "";

    public string initAnimationName { get; init; } = "";

    public bool loop { get; init; }

    /// <summary>False where nothing can be shown.</summary>
    /// <param name="skinId">Such as "C1_happy": who it is stands before the underscore.</param>
    /// <param name="animationName">It loops as <see cref="loop"/> says.</param>
    public bool UpdateView(string skinId, string animationName)
    {
        if (skinId.Split('_') is not [var who, _, ..] || animationName.Length == 0) return false;
        if (who != _currCharacterId || !_sg.Exists())
        {
            _sg.OrNull()?.Object.Destroy();
            _sg = AssetUtility.CreateCharacterSkeletonGraphic(who);
            _currCharacterId = who;
            if (_sg == null) return false;
            _sg.Object.SetParent(Object, false);
        }

        _sg.Skin = skinId;
        _sg.Play(animationName, loop);
        return _init = true;
    }

    protected override void OnEnabled()
    {
        if (!_init) UpdateView(initSkinId, initAnimationName);
    }
}
