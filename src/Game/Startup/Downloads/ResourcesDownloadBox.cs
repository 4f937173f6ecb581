/*
 * Shows the progress of missing downloads as megabytes, parcels and a bar, and switches mobile
 * fetching on or off. OnStart and OnPause work through GameManager.CanDownloadAtCarrierData, whose
 * setter starts or stops the run and raises the status event that redraws this box. Progress
 * events bring their own numbers, while the status event makes UpdateView ask the bundle manager.
 * The box closes by itself when nothing is missing or the run completes.
 */
using System.Globalization;

namespace orvel.game;

/// <summary>Shows how far the wanted files are, and lets the player allow or stop fetching them over a mobile network.</summary>
[Box("Popup/ResourcesDownloadBox", PopupPanelType.ResourcesDownloadBox)]
public sealed class ResourcesDownloadBox : PopupPanel
{
    /// <summary>Megabytes that count as one parcel.</summary>
    private const float GROUP_SIZE = 3;

    /// <summary>The text moves into the room that a button would take.</summary>
    private const float LowerWithoutButton = -56;

    public required SceneObject disconnectView { get; init; }

    public required SceneObject downloadInfoView { get; init; }

    public required Label downloadSize { get; init; }

    public required Label downloadCount { get; init; }

    /// <summary>Of the parcel that is on its way.</summary>
    public required ProgressBar downloadProgress { get; init; }

    public required SceneObject downloadStartButton { get; init; }

    public required SceneObject downloadPauseButton { get; init; }

    private static AssetBundleManager Bundles => AssetBundleManager.Instance;

    /// <summary>
    /// Equality counts as too little, and the space kept for saves is taken off the free space
    /// first.
    /// </summary>
    private static bool HasNoRoom =>
        Bundles.GetMissingAssetsBytesTotal() >= NativeUtil.GetFreeDiskSpace() - AssetDownloader.RoomForSaves;

    public void OnStart()
    {
        if (HasNoRoom) PopupPanelManager.Current?.ShowNotEnoughStorageBox();
        else GameManager.Instance.CanDownloadAtCarrierData = true;
    }

    public void OnPause() => GameManager.Instance.CanDownloadAtCarrierData = false;

    public void OnClose() => PopupPanelManager.Current?.HideResourcesDownloadBox(this);

    public void UpdateView(float progress, int bytesTotal)
    {
        // Progress may still arrive while the box is leaving, and is then ignored.
        if (IsHiding() || !GameManager.GameIsActive) return;
        var network = NetworkStatus.Instance;
        disconnectView.SetActive(!network.CanFetchFiles);
        downloadInfoView.SetActive(network.CanFetchFiles);
        if (!network.CanFetchFiles) return;

        var megabytes = bytesTotal / 1024f / 1024;
        var isDone = progress >= 1;
        var runs = Bundles.isDownloadingMissingAssets;
        var share = Math.Min(progress, 1);
        // With 10 MB at progress 0.6 there are 4 parcels, as 10 / 3 is rounded up; the size reads
        // 6.0 of 10.0, the count 2/4, and the bar stands at 0.4 of the third parcel.
        var parcels = (int)MathF.Ceiling(megabytes / GROUP_SIZE);
        downloadSize.Text = string.Create(CultureInfo.CurrentCulture, $"{megabytes * share:F1}/{megabytes:F1}M");
        downloadCount.Text = $"{(int)(parcels * share)}/{parcels}";
        // A finished download gives a whole number of parcels, whose remainder is 0, so the full
        // bar is set outright.
        downloadProgress.SetValueImmedia(isDone ? 1 : parcels * share % 1);
        downloadStartButton.SetActive(!isDone && !runs);
        // Wi-Fi needs no consent, so taking consent away would not stop the run there, and no
        // pause is offered.
        downloadPauseButton.SetActive(!isDone && runs && network.ConnectType != NetworkStatusConnectType.Wifi);
        var hasButton = downloadStartButton.ActiveSelf || downloadPauseButton.ActiveSelf;
        downloadInfoView.GetUiRect().AnchoredPosition = new(0, hasButton ? 0 : LowerWithoutButton);
    }

    protected override void OnEscape() => OnClose();

    protected override void OnCreated()
    {
        base.OnCreated();
        Subscriptions.Of(this)
            .On(GameManager.ResourceDownloadStatusChange, UpdateView)
            .On<AssetDownloader.ErrorType>(AssetBundleManager.RunFailedEvent, OnFailed)
            .On<float, int>(AssetBundleManager.RunProgressEvent, UpdateView)
            .On<bool>(AssetBundleManager.RunCompleteEvent, _ => OnClose());
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();

        // It can only leave once it has begun to come.
        if (Bundles.GetMissingAssetsBytesTotal() < 1) After(0, OnClose);
        else UpdateView();
    }

    private void UpdateView()
    {
        if (Bundles.GetMissingAssetsBytesTotal() is >= 1 and var total)
        {
            UpdateView(Bundles.GetMissingAssetsDownloadProgress(), total);
        }
        else
        {
            OnClose();
        }
    }

    private void OnFailed(AssetDownloader.ErrorType error)
    {
        // A disk error with too little space left leads to the storage box; other failures only
        // refresh the view, as GameManager tries again later.
        if (IsHiding() || error != AssetDownloader.ErrorType.Disk || !HasNoRoom)
        {
            UpdateView();
            return;
        }

        PopupPanelManager.Current?.ShowNotEnoughStorageBox();
        OnClose();
    }
}
