namespace orvel.game;

/// <content>What lay hidden in the board comes out, shows itself and flies to its target.</content>
public sealed partial class LevelController
{
    private const string Glitter = "Effects/Particle/target/target_flying";
    private const string Companion = "Effects/Particle/target/target_flying2";
    private const float GlitterTime = 2;

    /// <summary>Turn in degrees, seconds, size and step upward of each part of the dance before a toy flies off.</summary>
    private static readonly (float Angle, float Time, float Scale, float Y)[] Dance =
    [
        (95, 0.2f, 1.8f, 0.24f), (105, 0.1f, 1.57f, -0.07f), (94, 0.13f, 1.4f, -0.03f), (80, 0.13f, 1.49f, 0.015f),
        (88, 0.17f, 1.6f, 0.005f), (93, 0.1f, 1.56f, -0.01f), (90, 0.17f, 1.5f, -0.02f),
    ];

    public void PlayCollectionAnim(CollectionModel collection)
    {
        if (board is not { } shown || shown.currGridView.GetCollection(collection) is not { } view) return;
        view.SetActive(true);
        view.SetSortingLayer(GridDisplayData.AboveGrid_SortingLayer);
        shown.gridMask.UnmaskGameObject(view);
        view.SetParent(shown.effects.uiEffectsHolder);
        view.LocalPosition = view.LocalPosition with { Z = 0 };
        if (collection.type is CollectionType.Antique or CollectionType.Mice) ShowFind(shown.effects, collection, view);
        else ShowToy(shown.effects, collection, view);
    }

    private static KKSpawn CreateCollectionShake(float angle, float duration, float scale, float yOffset) =>
        new(new KKRotateTo(duration, 0, 0, angle), new KKScaleTo(duration, scale), new KKMoveBy(duration, new(0, yOffset, 0)));

    /// <summary>The target that asks for this kind, else the last one for hidden things.</summary>
    private int TargetOf(CollectionModel collection)
    {
        var own = level.GetTargetIndexByItem(ItemType.Collection, (int)collection.type, ElementColor.None);
        return own >= 0 ? own : Math.Max(0, level.targets.FindLastIndex(target => target.type == ItemType.Collection));
    }

    private void ShowFind(EffectController effects, CollectionModel found, SceneObject view)
    {
        var isMouse = found.type == CollectionType.Mice;
        if (isMouse)
            view.Position = board!.currGridView.Object.LocalToWorld(new(found.col, found.row, 0)) with { Z = view.Position.Z };
        view.ShowSpineAnim(isMouse ? "mice_show" : "antiquebox_show");
        effects.ShowEffectAndDestroy(Glitter, view.LocalPosition, duration: GlitterTime, parent: view.Parent);
        var companion = effects.ShowEffectAndDestroy(Companion, view.LocalPosition, parent: view.Parent);
        After(isMouse ? 0.633f : 0.833f, () =>
        {
            var target = TargetOf(found);
            if (view.Exists()) effects.CollectionFlyToTargetByAnimCurve(view, target, true, true, 0, CollectionType.None, false);
            if (companion.Exists())
                effects.CollectionFlyToTargetByAnimCurve(companion, target, false, true, 1, CollectionType.None, true);
        });
    }

    private void ShowToy(EffectController effects, CollectionModel toy, SceneObject view)
    {
        effects.ShowEffectAndDestroy(
            "Effects/Particle/target/target_flying_xin", view.LocalPosition, duration: GlitterTime, parent: view.Parent);
        var size = view.LocalScale.X * Math.Max(toy.rowSpan, toy.colSpan) switch
        {
            <= 2 => 1,
            3 => 0.9f,
            4 => 0.8f,
            _ => 0.7f,
        };
        var turn = view.LocalAngle - Dance[^1].Angle;
        KKFiniteTimeAction[] steps =
        [
            new KDelayTime(0.1f),
            .. Dance.Select(step => CreateCollectionShake(turn + step.Angle, step.Time, size * step.Scale, step.Y)),
            new VaxoCallFunc(() => effects.CollectionFlyToTargetByAnimCurve(view, TargetOf(toy), true, true, 0, toy.type, false)),
        ];
        view.RunActions(steps);
        Sound.CollectToy();
    }
}
