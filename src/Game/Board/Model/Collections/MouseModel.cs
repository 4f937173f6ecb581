namespace orvel.game;

/// <summary>A mouse that was touched and is about to run.</summary>
public sealed class MouseModel(CollectionModel collectionModel, CellModel fromCell)
{
    public CollectionModel collectionModel { get; } = collectionModel;

    public CellModel fromCell { get; } = fromCell;

    /// <summary>None before it has chosen.</summary>
    public CellModel? toCell { get; set; }

    /// <summary>Cleared when the mouse is startled again before it is in its box.</summary>
    public bool isValid { get; set; } = true;

    public override string ToString() =>
        $"[MouseModel] cm:{collectionModel.pos} from:{fromCell.pos}{(toCell == null ? "" : $" to:{toCell.pos}")}";
}
