namespace orvel.game;

/// <summary>
/// The dim layer that lies right under the topmost box and keeps every finger from what is below. With no box open it
/// fades out and is gone.
/// </summary>
public sealed class UIBoxOverlay : Component, UICacheInfo
{
    /// <summary>Raised after every look at the boxes.</summary>
    public const string UIBoxOverlayInfoUpdateEvent = "UIBoxOverlayInfoUpdate";

    /// <summary>Raised when it has moved under another box, or the last one has gone.</summary>
    public const string UIBoxOverlayInfoChangedEvent = "UIBoxOverlayInfoChangedEvent";

    public static UIBoxOverlay? Current =>
        UIManager.IsInstantiated ? UIManager.Instance.GetCacheGameObject<UIBoxOverlay>() : null;

    public ImageFade imageFade { get; set; } = null!;

    /// <summary>The box that it lies under.</summary>
    public UIBoxOverlayInfo? lastUIBoxOverlayInfo { get; private set; }

    /// <summary>How dark it is right now, also on its way in or out.</summary>
    public float Darkness => Object.ActiveSelf ? imageFade.image!.Tint.A : 0;

    public UIHolderType HolderType => UIHolderType.Box;

    public bool GlobalCache => true;

    public SceneObject CacheGameObject => Object;

    /// <summary>True while a box is open.</summary>
    public static bool HasBox() => Current?.lastUIBoxOverlayInfo != null;

    public static void StaticUpdateView() => Current?.UpdateView();

    public void UpdateView()
    {
        var before = lastUIBoxOverlayInfo;
        lastUIBoxOverlayInfo = Object.Parent?.Children.Reverse().Where(child => child.IsActive)
            .Select(child => child.GetComponent<UIBoxOverlayInfo>())
            .FirstOrDefault(info => info is { IsDestroyed: false, Enabled: true });
        if (lastUIBoxOverlayInfo != null) LieUnder(lastUIBoxOverlayInfo);
        else if (!imageFade.FadeOutAnim(FadeOutAnim)) FadeOutAnim();

        EventManager.ExecuteEvent(UIBoxOverlayInfoUpdateEvent);
        if (lastUIBoxOverlayInfo != before) EventManager.ExecuteEvent(UIBoxOverlayInfoChangedEvent);
    }

    public void OverlayClickHandler() => lastUIBoxOverlayInfo?.ActiveBoxOverlayClick();

    /// <summary>Where the next box is here already, it stays and goes on from the darkness that it has.</summary>
    public void FadeOutAnim()
    {
        if (lastUIBoxOverlayInfo == null) Object.SetActive(false);
    }

    protected override void OnCreated()
    {
        if (UIManager.Instance.AddCacheGameObject(this))
            Object.AddComponent(new ModalOverlay { clickHandler = OverlayClickHandler });
    }

    private void LieUnder(UIBoxOverlayInfo info)
    {
        var own = Object.SiblingIndex;
        var other = info.Object.SiblingIndex;
        Object.SiblingIndex = own < other ? other - 1 : other;
        if (imageFade.AlpValue != info.alphaValue || !Object.ActiveSelf || imageFade.image!.Tint.A != info.alphaValue)
        {
            imageFade.AlpValue = info.alphaValue;
            imageFade.ActionAnim(info.alphaValue, null);
        }

        Object.SetActive(true);
    }
}
