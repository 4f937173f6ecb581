namespace orvel.game;

/// <summary>The end of the train's line. Its arch lights up when the train has made it, and gulps with each carriage.</summary>
public sealed class ElementTrainStation : Element
{
    internal override ElementLook Look => new(Variant: static piece =>
        piece.subType switch { 1 => "_Left", 2 => "_Up", 3 => "_Right", _ => "_Down" });

    public void TrainRollBegin() => ShowAnim("in_1", true);

    public void OneCarriageIn() => ShowAnim("in_2");

    /// <summary>Its gate faces the track.</summary>
    protected override string SkinOf(ElementModel piece) =>
        piece.subType switch { 1 => "left", 2 => "up", 3 => "right", _ => "down" };

    protected override void InitView()
    {
        base.InitView();

        // Before the carriages, which drive into it.
        zOffset = -0.06f;
        if (grid != null) AdjustZOrder(grid);
    }
}
