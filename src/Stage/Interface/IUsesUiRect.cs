namespace Stage;

/// <summary>Marks components that fill a rectangle: an object gets one together with them.</summary>
public interface IUsesUiRect;
