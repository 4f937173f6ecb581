/*
 * Takes the sheet name that AddMovesConfig reads from the enum member, so renaming that changes
 * the sheet.
 */
namespace orvel.game;

public static class AddMovesEnums
{
    public enum AddMovesEnumsFileEnum
    {
        AddMoves,
    }

    public static IReadOnlyList<string> fileNames { get; } = Enum.GetNames<AddMovesEnumsFileEnum>();
}
