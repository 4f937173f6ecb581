namespace orvel.game;

/// <summary>The board's clipping mask.</summary>
public interface IBoardMask
{
    void Mask(IItemView view)
    {
    }

    void Unmask(IItemView view)
    {
    }
}
