/*
 * Plays the creator's launch towards the target while Plant, from the base, puts the cotton there;
 * Finish stills the creator before the base cleans up.
 */
namespace orvel.game;

/// <summary>A creator throws cotton candy on the cell beside it.</summary>
public sealed class SprawlCottonFromCreatorCmd(CellModel target, ElementModel creator) : NewCottonCmd(target, 1)
{
    public override void Start()
    {
        // A target one column to the right gives (1, 0).
        var way = new Vector2(targetCell.col - creator.col, targetCell.row - creator.row);
        engine.currGridView.GetElement(creator)?.ShowAnim("launch" + ItemView.GetDirectionalName(way, false));
        Plant()?.ShowAnim("cotton_generate");
    }

    protected override void Finish()
    {
        engine.currGridView.GetElement(creator)?.ShowStillAnim();
        base.Finish();
    }
}
