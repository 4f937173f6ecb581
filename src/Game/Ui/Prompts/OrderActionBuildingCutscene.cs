namespace orvel.game;

/// <summary>Puts the builders back on their sites. The player sees nothing of it.</summary>
public sealed class OrderActionBuildingCutscene() : OnceAtRest(IOrderActionType.BuildingCutscne)
{
    protected override bool Show()
    {
        MapManager.Current?.ReplayBuildingCutscene();
        return false;
    }
}
