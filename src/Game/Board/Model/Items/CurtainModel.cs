namespace orvel.game;

/// <summary>A curtain over three by three cells, its lower left cell first.</summary>
public sealed class CurtainModel : ItemModel
{
    public CurtainModel(CurtainConfig conf, int row, int col)
    {
        SetPosition(row, col);
        SetSize(3, 3);
        isOpen = conf.isOpen;
    }

    /// <summary>Counts from the moment the curtain starts to move.</summary>
    public bool isOpen { get; private set; }

    public void SwitchState() => isOpen = !isOpen;
}
