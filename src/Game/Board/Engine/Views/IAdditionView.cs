namespace orvel.game;

/// <summary>What the engine asks of the view of an addition, the layer below the pieces.</summary>
public interface IAdditionView : IItemView;
