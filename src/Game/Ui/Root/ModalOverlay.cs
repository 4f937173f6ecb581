namespace orvel.game;

/// <summary>Covers its parent and takes every finger there, also from the things of the world behind it.</summary>
public sealed class ModalOverlay : Component, IUsesUiRect
{
    private BoxCollider? _collider;
    private bool _isNewView;
    private bool _isNewCollider;

    /// <summary>The picture of its object, or a plain area that it made itself.</summary>
    public Image? view { get; private set; }

    /// <summary>The colour of that plain area; unseen unless given.</summary>
    public Color color { get; set; }

    public bool addCollider { get; set; } = true;

    public Action? clickHandler { get; set; }

    public void OnClick(SceneObject target) => clickHandler?.Invoke();

    protected override void OnCreated()
    {
        _isNewView = GetComponent<Image>() == null;
        view = Object.GetOrAddComponent<Image>();
        if (_isNewView) view.Tint = color;
        view.Rect.Stretch();
        EventTriggerListener.Get(Object).onClick += OnClick;
        if (!addCollider) return;
        _isNewCollider = GetComponent<BoxCollider>() == null;
        _collider = Object.GetOrAddComponent<BoxCollider>();
    }

    protected override void OnEnabled() => Switch(true);

    protected override void OnDisabled() => Switch(Enabled);

    /// <summary>The window may change its shape at any time.</summary>
    protected override void OnLateUpdate(float delta) => _collider?.Size = Object.GetUiRect().Size;

    protected override void OnDestroyed()
    {
        if (_isNewView) view.OrNull()?.Remove();
        if (_isNewCollider) _collider.OrNull()?.Remove();
    }

    private void Switch(bool isOn)
    {
        view.OrNull()?.Enabled = isOn;
        _collider.OrNull()?.Enabled = isOn;
    }
}
