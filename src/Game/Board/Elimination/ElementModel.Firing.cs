namespace orvel.game;

public sealed partial class ElementModel
{
    /// <summary>Turns the piece into one of another kind where it stands. Its colour stays.</summary>
    public void TurnInto(ElementType type, int subType)
    {
        this.type = type;
        this.subType = subType;
        ResetProperties();
    }

    /// <summary>A special piece that fired without going stays as a plain one.</summary>
    public void BecomePlain()
    {
        notElim = false;
        TurnInto(ElementType.Jelly, 0);
    }
}
