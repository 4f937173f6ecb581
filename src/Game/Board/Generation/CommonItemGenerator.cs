namespace orvel.game;

/// <summary>Makes plain pieces of all seven colours. It takes over when the finish of a won level goes on for long.</summary>
public static class CommonItemGenerator
{
    public static ElementModel CreatePiece(Chance chance) =>
        ElementModel.CreateJelly((ElementColor)chance.Int((int)ElementColor.Red, (int)ElementColor.Pink + 1));
}
