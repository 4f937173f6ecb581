namespace orvel.game;

/// <summary>The joined pieces of laid red carpet.</summary>
public sealed class RedCarpetSmoothGrid(Grid grid) : BaseSmoothGrid
{
    protected override SceneObject Holder => grid.GetHolder(GridHolderType.RedCarpet);

    protected override string GetAssetPath(int assetID) => "Level/RedCarpetSmooth/RedCarpetSmooth" + assetID;
}
