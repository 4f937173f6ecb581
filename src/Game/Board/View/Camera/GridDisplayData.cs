namespace orvel.game;

/// <summary>Depths, sorting layers and orders that everything on the board shares.</summary>
public static class GridDisplayData
{
    public const string AboveGrid_SortingLayer = "AboveGrid";
    public const string Grid_SortingLayer = "Grid";

    public const int SortingOrder_Flying_Element_For_Lawnmower = -30;
    public const int SortingOrder_Flying_Key_For_Door = -40;
    public const int SortingOrder_Flying_Element_For_Purple_Box = -60;
}
