namespace orvel.game;

/// <summary>
/// Who lies over whom on the sorting layer "UI": the windows of a scene and its HUD, boxes, windows that pop up, tutorials,
/// notices. The curtain between two scenes has a layer of its own above.
/// </summary>
public static class UIOrder
{
    public const int Windows = -10;
    public const int Boxes = 5;
    public const int PopUps = 10;
    public const int Tutorials = 20;
    public const int Notices = 30;

    public static int Of(UIHolderType type) => type switch
    {
        UIHolderType.HUD => 0,
        UIHolderType.Box => Boxes,
        UIHolderType.Info => Notices,
        _ => Notices + 1,
    };
}
