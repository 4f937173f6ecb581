namespace orvel.game;

/// <summary>A laid piece of red carpet. Conveyor belts leave it where it is.</summary>
public sealed class RedCarpetModel(int hp, int rowSpan, int colSpan)
    : AdditionModel(AdditionType.RedCarpet, hp, rowSpan, colSpan)
{
    public override string ResPath => "Level/Additions/RedCarpetAddition";

    public static bool VerifyFilter(CellModel cell) => cell.addition is { IsRedCarpet: true };
}
