/*
 * Names a bomb's skin from its BombType and its hit points, and starts a looping "alive" animation
 * on track 1 when the view is set up. The still loop is started separately, and is added again
 * behind each bomb animation.
 */
namespace orvel.game;

/// <summary>A special piece. It never rests, and no two of them move in step.</summary>
public sealed class ElementBomb : Element
{
    private const string Alive = "alive";

    internal override ElementLook Look => new("Level/Elements/SpineNewBomb");

    public override string AnimPrefix => "Bomb_";

    protected override bool KeepsPose => true;

    protected override bool needToPlayStillAfterDrop => true;

    protected override string ElimAnim => "eliminate";

    protected override string FallingPrefix => "";

    protected override string HintPrefix => AnimPrefix;

    public override void ShowStillAnim() => ShowAnim("Bomb_still", true);

    public override void ShowBombAnim()
    {
        base.ShowBombAnim();
        // Added after the base has started the bomb animation, so that the piece returns to its
        // still loop.
        AddAnim("Bomb_still", true);
    }

    protected override string? SkinOf(ElementModel piece)
    {
        var skin = (BombType)piece.subType switch
        {
            BombType.Horizontal => "brick0_heng",
            BombType.Vertical => "brick0_shu",
            BombType.Square => "bomb_square",
            BombType.Color => "brick_color",
            BombType.Cross => "bomb_cross",
            BombType.BigBomb2x2 => "BigBomb2x2_" + piece.hp,
            _ => null,
        };
        // A Square bomb made by a rainbow gets bomb_square_cai; an unlisted type stays null and
        // takes no suffix.
        return skin != null && piece.isMadeByRainbow ? skin + "_cai" : skin;
    }

    protected override void PostInitView()
    {
        if (element is { subType: not (int)BombType.BigBomb2x2 }) AssetUtility.InitBombSparkle(this);
        if (anim is not { } skeleton || !skeleton.Has(Alive)) return;
        var life = skeleton.Play(Alive, true, track: 1);
        // The loop starts at a random point of its own length, which is what keeps bombs set up
        // together apart.
        life.Time = LookChance.Float(0, life.Length);
    }
}
