namespace orvel.game;

/// <summary>Shows a hit on a wall, or its end.</summary>
public sealed class ElimBorderCmd(BorderModel border) : BaseCommand
{
    public override string ToString() => "ElimBorderCmd";

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        if (border.CanRemove) engine.currGridView.RemoveBorderView(border);
        else engine.currGridView.ShowBorderAnim(border, "still");
        Done();
    }
}
