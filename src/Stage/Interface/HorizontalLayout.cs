namespace Stage;

/// <summary>Arranges its children from left to right.</summary>
public sealed class HorizontalLayout() : LineLayout(0);
