namespace orvel.game;

/// <summary>Ice under a piece.</summary>
public sealed class AdditionIceLayer : Addition
{
    public override Burst CrushBurst => new("Effects/Particle/ice_layer/ice_layer_break");

    protected override string SkinOf(AdditionModel layer) => "IceLayer_" + layer.hp;

    /// <summary>Ice over something hidden sounds hollow.</summary>
    protected override void PlayHitSound(SoundManager sounds) => sounds.CrushIceLayer(
        grid?.model?.GetCellAt(model!.position) is { collectionModel.type: CollectionType.ToyUnicorn });
}
