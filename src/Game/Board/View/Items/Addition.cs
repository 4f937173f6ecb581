namespace orvel.game;

/// <summary>The view of a layer under the pieces. Each kind has a class in Board/View/Pieces that says how it differs.</summary>
public class Addition : ItemView, IAdditionView
{
    public AdditionModel? addition => model as AdditionModel;

    /// <summary>What flies up when a layer goes.</summary>
    public virtual Burst? CrushBurst => null;

    /// <summary>What is seen when one is added.</summary>
    public virtual Burst? SpreadBurst => null;

    /// <summary>Adds the view for a kind of layer to an object. None for kinds that are not drawn.</summary>
    public static Addition? Create(SceneObject view, AdditionType type) => type switch
    {
        AdditionType.IceLayer => view.AddComponent<AdditionIceLayer>(),
        AdditionType.Tiles => view.AddComponent<AdditionTiles>(),
        AdditionType.Honey => view.AddComponent<AdditionHoney>(),
        AdditionType.RedCarpet => view.AddComponent<RedCarpetAddition>(),
        _ => null,
    };

    public override void UpdateHolder(Grid grid) => MoveTo(grid, GridHolderType.Addition);

    public override void UpdateAnimSkin(string? animName = null, bool loop = false, float startTime = 0)
    {
        if (addition is { } layer) SetAnimSkin(SkinOf(layer), animName, loop, startTime);
    }

    public override void UpdateView()
    {
        base.UpdateView();
        ShowStillAnim();
    }

    public void ShowStillAnim() => ShowAnim("still");

    public override void OnHPChange()
    {
        if (addition is not { } layer) return;
        var effects = grid?.scene?.effects;
        if (layer.hp < layer.lastHp)
        {
            effects?.PlayCrushAdditionEffect(this);
            if (SoundManager.Instance is { } sounds) PlayHitSound(sounds);
        }
        else
        {
            effects?.PlayAddAdditionEffect(this);
        }

        base.OnHPChange();
    }

    public override bool ShowCollectAnim(int index)
    {
        if (index < 0 || grid?.scene is not { } scene) return false;
        if (AssetUtility.CreateFlyingTargetByTargetModel(scene.level.targets[index], null) is not { } copy) return false;
        if (copy.GetComponent<Addition>() is { } flier) Dress(flier);
        copy.Position = Object.Position;
        copy.LocalScale = Vector3.One;
        scene.effects.ItemFlyToTargetByAnimCurve(copy, index, inform: true);
        return true;
    }

    /// <summary>The skin for the state of a layer; none where it keeps the one it has.</summary>
    protected virtual string? SkinOf(AdditionModel layer) => null;

    /// <summary>What a hit sounds like.</summary>
    protected virtual void PlayHitSound(SoundManager sounds)
    {
    }

    /// <summary>Lets what flies to the counter look like what went.</summary>
    protected virtual void Dress(Addition copy)
    {
    }
}
