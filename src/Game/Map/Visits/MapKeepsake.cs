namespace orvel.game;

/// <summary>What the story has left in the player's home. The neighbours have lived through other things.</summary>
public sealed class MapKeepsake : MapEnviromentObject
{
    public override void ShowSkin(int index, bool isShown) =>
        base.ShowSkin(index, isShown && MapManager.Current?.IsSelfMap() == true);
}
