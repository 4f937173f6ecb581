namespace Stage;

/// <summary>Arranges its children from top to bottom.</summary>
public sealed class VerticalLayout() : LineLayout(1);
