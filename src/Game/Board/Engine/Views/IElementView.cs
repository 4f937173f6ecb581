namespace orvel.game;

/// <summary>What the engine asks of the view of a piece.</summary>
public interface IElementView : IItemView
{
    /// <summary>Redraws the view from its model.</summary>
    void UpdateView()
    {
    }

    /// <summary>Puts the view back into its layer of the board.</summary>
    void UpdateHolder()
    {
    }

    void ShowStillAnim()
    {
    }

    void ShowFallingAnim(Vector2 direction)
    {
    }

    void ShowDroppedAnim(Vector2 direction)
    {
    }

    /// <summary>The creation animation of a special piece.</summary>
    void ShowBombAnim()
    {
    }

    void ShowExplodeColor()
    {
    }

    void ShowShakeAnim()
    {
    }

    void ShowSecondrySquare()
    {
    }

    /// <summary>The look of a piece that merges into a new special piece.</summary>
    void ShowGroup()
    {
    }

    /// <summary>The reaction to a hit that did not count, or to a neighbour's shake.</summary>
    void PlayAffectedAni()
    {
    }

    void ShakeSlightly(IReadOnlyList<ElementShakeInfo> steps)
    {
    }

    /// <summary>One step of the countdown of a bucket, a jar or a nozzle.</summary>
    void OnTriggerCDChange()
    {
    }

    void ShowTriggerAnim()
    {
    }

    void ShowJump(bool toLeft, float jumpHeightScale)
    {
    }

    /// <summary>A mouse runs through its box towards a side, such as "_l".</summary>
    void ShowMouseMoveAnim(string suffix)
    {
    }

    void ShowMoveToLawnmowerAnim(Direction direction)
    {
    }
}
