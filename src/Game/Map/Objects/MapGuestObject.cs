namespace orvel.game;

/// <summary>A thing that has come here from an earlier room, in the style that the player has chosen there.</summary>
public sealed class MapGuestObject : MapEnviromentObject
{
    public required string Wears { get; init; }

    public override string Slot => Wears;

    public override int Skin => Math.Max(1, MapManager.Current?.User.GetSkinStatus(Wears).CurrSkin ?? 1);
}
