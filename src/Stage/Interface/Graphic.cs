namespace Stage;

/// <summary>Base of everything that is drawn into a rectangle on a canvas.</summary>
public abstract class Graphic : Renderer, IUsesUiRect
{
    /// <summary>True catches the pointer for itself and its parents; false lets it through to what lies behind.</summary>
    public bool CatchesPointer { get; set; } = true;

    public UiRect Rect => Object.GetUiRect();

    /// <summary>Tells the layout that it now wants another size.</summary>
    protected void AskForLayout() => Object?.UiRect?.ContentChanged();
}
