using System.Net.NetworkInformation;

namespace orvel.game;

/// <summary>Whether the game is connected to a server, and over what.</summary>
public sealed class NetworkStatus : Singleton<NetworkStatus>
{
    public const string ConnectivityChange = "NetworkStatusConnectivityChange";
    public const string ConnectTypeChange = "NetworkStatusConnectTypeChange";

    public bool IsConnectivity => TimeManager.Instance.IsConnectActive;

    public NetworkStatusConnectType ConnectType { get; private set; } = NetworkStatusConnectType.Unknow;

    /// <summary>Tells the player where the answer is no.</summary>
    public bool IsConnectivityWithFailedNotice()
    {
        if (!IsConnectivity) PopupPanelManager.Current?.ShowNetworkDisconnectivityBox();
        return IsConnectivity;
    }

    /// <summary>What kind of network the machine has, whether a server answers or not.</summary>
    public static NetworkStatusConnectType GetReachability()
    {
        var kinds = NetworkInterface.GetAllNetworkInterfaces().Where(card => card.OperationalStatus == OperationalStatus.Up)
            .Select(card => card.NetworkInterfaceType).Where(kind => kind != NetworkInterfaceType.Loopback).ToList();
        return kinds.Count == 0 ? NetworkStatusConnectType.Unknow
            : kinds.TrueForAll(kind => kind is NetworkInterfaceType.Wwanpp or NetworkInterfaceType.Wwanpp2)
                ? NetworkStatusConnectType.CarrierData
                : NetworkStatusConnectType.Wifi;
    }

    public void UpdateConnectType()
    {
        var type = GetReachability();
        if (type == ConnectType) return;
        ConnectType = type;
        EventManager.ExecuteEvent(ConnectTypeChange);
    }
}
