/*
 * Takes the sheet name that PropConfig reads from the enum member, so renaming that changes the
 * sheet.
 */
namespace orvel.game;

public static class PropConfEnums
{
    public enum PropConfEnumsFileEnum
    {
        PropConf,
    }

    public static IReadOnlyList<string> fileNames { get; } = Enum.GetNames<PropConfEnumsFileEnum>();
}
