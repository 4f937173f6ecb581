namespace orvel.game;

/// <summary>The view of a layer under the pieces: ice or floor tiles.</summary>
public class Addition : ItemView, IAdditionView
{
    public AdditionModel? addition => model as AdditionModel;

    /// <summary>Adds the view for a kind of layer to an object. None for kinds that are not drawn.</summary>
    public static Addition? Create(SceneObject view, AdditionType type) => type switch
    {
        AdditionType.IceLayer or AdditionType.Tiles or AdditionType.Honey => view.AddComponent<Addition>(),
        AdditionType.RedCarpet => view.AddComponent<RedCarpetAddition>(),
        _ => null,
    };

    public override void UpdateHolder(Grid grid) => MoveTo(grid, GridHolderType.Addition);

    public override void UpdateAnimSkin(string? animName = null, bool loop = false, float startTime = 0) => SetAnimSkin(
        addition?.type switch
        {
            AdditionType.IceLayer => "IceLayer_" + model!.hp,
            AdditionType.Tiles => "FloorLayer_" + model!.hp,
            AdditionType.Honey => "Honey",
            _ => null,
        },
        animName,
        loop,
        startTime);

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
            if (layer.IsTiles) SoundManager.Instance?.PlayTileSound(SoundManager.TileSoundType.Collect);
            var hidesToy = grid?.model?.GetCellAt(layer.position) is { collectionModel.type: CollectionType.ToyUnicorn };
            if (layer.IsIceLayer) SoundManager.Instance?.CrushIceLayer(hidesToy);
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
        var target = scene.level.targets[index];
        if (AssetUtility.CreateFlyingTargetByTargetModel(target, null) is not { } copy) return false;
        if (target.subType == (int)AdditionType.Tiles)
            copy.GetComponent<Addition>()?.SetAnimSkin("FloorLayer_" + (model!.hp + 1), "FloorLayer_fly");
        copy.Position = Object.Position;
        copy.LocalScale = Vector3.One;
        scene.effects.ItemFlyToTargetByAnimCurve(copy, index, inform: true);
        return true;
    }
}
