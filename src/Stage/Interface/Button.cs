namespace Stage;

/// <summary>Something to click.</summary>
public sealed class Button : Control, IClickHandler
{
    public event Action? Clicked;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (Counts(pointer)) Click();
    }

    /// <summary>Does what a click of the player does; nothing while the button is switched off.</summary>
    public void Click()
    {
        if (!CanBeUsed) return;
        World.Pointers.Report(this);
        Clicked?.Invoke();
    }

    /// <summary>Drops everybody who listens to clicks.</summary>
    public void RemoveListeners() => Clicked = null;
}
