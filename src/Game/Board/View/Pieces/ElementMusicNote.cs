/*
 * At rest the note loops its still animation. Sub types 0 and 1 share the skin MusicNote_1, and a
 * fresh note, not a copy, flies to the counter.
 */
namespace orvel.game;

/// <summary>A music note. Nothing breaks it: it wants out.</summary>
public sealed class ElementMusicNote : Element
{
    internal override ElementLook Look => new("Level/Elements/SpineChandelier", Flying: static _ => new(ElementType.MusicNote));

    protected override bool needToPlayStillAfterDrop => true;

    public override void ShowStillAnim() => ShowAnim("still", true);

    protected override string SkinOf(ElementModel piece) => "MusicNote_" + Math.Max(1, piece.subType);
}
