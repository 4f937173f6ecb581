/*
 * Names the harp's animations and tap sound, and gives what flies from it the art of a music note.
 * On collection "show" plays once, and "flying" loops after a hold of 0.933 seconds.
 */
namespace orvel.game;

/// <summary>A harp that gives notes without end.</summary>
public sealed class ElementEndlessWell : Element
{
    internal override ElementLook Look => new(
        "Level/Elements/EndlessWell", FlyingArt: "Level/Elements/MusicNote", TapSound: "Harp_Tap_On_Ver_1_Nrm");

    protected override bool needToPlayStillAfterClick => true;

    protected override CollectFlight WayToCounter => new(EffectController.CURVE_MUSIC_BALLOON, "show", "flying", Hold: 0.933f);

    public override void ShowStillAnim() => ShowAnim("still", true);

    public override void ShowClickAnim() => ShowAnim("click");
}
