namespace orvel.game;

/// <summary>Floor tiles under a piece. They lie in several layers.</summary>
public sealed class AdditionTiles : Addition
{
    public override Burst CrushBurst => new("Effects/Particle/Floor/Floor_eliminate");

    protected override string SkinOf(AdditionModel layer) => "FloorLayer_" + layer.hp;

    protected override void PlayHitSound(SoundManager sounds) => sounds.PlayTileSound(SoundManager.TileSoundType.Collect);

    /// <summary>The one that was on top flies.</summary>
    protected override void Dress(Addition copy) => copy.SetAnimSkin("FloorLayer_" + (model!.hp + 1), "FloorLayer_fly");
}
