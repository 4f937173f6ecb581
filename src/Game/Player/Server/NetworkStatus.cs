using System.Net.NetworkInformation;

namespace orvel.game;

/// <summary>Whether the game is connected to a server, and over what.</summary>
public sealed class NetworkStatus : Singleton<NetworkStatus>
{
    public const string ConnectivityChange = "NetworkStatusConnectivityChange";
    public const string ConnectTypeChange = "NetworkStatusConnectTypeChange";

    private const float SecondsBetweenLooks = 5;

    public bool IsConnectivity => TimeManager.Instance.IsConnectActive;

    public NetworkStatusConnectType ConnectType { get; private set; } = NetworkStatusConnectType.Unknow;

    /// <summary>Files have a server of their own, which may answer while the game's does not.</summary>
    public bool CanFetchFiles =>
        IsConnectivity || (AssetBundleManager.Instance.Host.Length > 0 && ConnectType != NetworkStatusConnectType.Unknow);

    /// <summary>Tells the kind of network, whether a server answers or not.</summary>
    public Func<NetworkStatusConnectType> Reachability { get; set; } = GetReachability;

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
        if (kinds.Count == 0) return NetworkStatusConnectType.Unknow;
        var isMobile = kinds.TrueForAll(kind => kind is NetworkInterfaceType.Wwanpp or NetworkInterfaceType.Wwanpp2);
        return isMobile ? NetworkStatusConnectType.CarrierData : NetworkStatusConnectType.Wifi;
    }

    public void UpdateConnectType() => Note(Reachability());

    /// <summary>Follows changes of the network from now on.</summary>
    public void Watch() => StartRoutine(Watching());

    private void Note(NetworkStatusConnectType type)
    {
        if (type == ConnectType) return;
        ConnectType = type;
        EventManager.ExecuteEvent(ConnectTypeChange);
    }

    /// <summary>Some systems take longer than a frame to answer.</summary>
    private IEnumerator<Wait?> Watching()
    {
        while (true)
        {
            var question = Reachability;
            var answer = Task.Run(question);
            yield return Wait.Until(() => answer.IsCompleted);
            if (question == Reachability) Note(answer.IsCompletedSuccessfully ? answer.Result : NetworkStatusConnectType.Unknow);
            yield return Wait.UnscaledSeconds(SecondsBetweenLooks);
        }
    }
}
