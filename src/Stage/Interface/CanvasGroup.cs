namespace Stage;

/// <summary>Changes everything drawn on its object and below at once.</summary>
public sealed class CanvasGroup : Component
{
    /// <summary>From 0, invisible, to 1.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>False switches all controls below off; they still catch the pointer.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>False lets the pointer through to what lies behind.</summary>
    public bool CatchesPointer { get; set; } = true;

    /// <summary>True takes nothing over from groups above it.</summary>
    public bool IgnoresParents { get; set; }
}
