namespace orvel.game;

/// <summary>The kind of network that the machine is on.</summary>
public enum NetworkStatusConnectType
{
    Wifi = 1,
    CarrierData = 2,
    Unknow = 9,
}
