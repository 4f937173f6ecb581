namespace orvel.game;

/// <summary>Uncovers the very first scene of the program. In later ones it is gone before anything is drawn.</summary>
public sealed class FullScreenFadeIn : Component
{
    private Image? _image;
    private float _passedTime;

    public float changeTime { get; set; } = 0.8f;

    /// <summary>The alpha of the image by seconds since the start.</summary>
    public Curve curve { get; set; } = Curve.From(1, 0, 0.8f, Ease.InOutSine);

    protected override void OnCreated()
    {
        _image = GetComponent<Image>();
        if (GameManager.Instance.LastSceneType != SceneType.None) Object.DestroyNow();
    }

    protected override void OnUpdate(float delta)
    {
        _passedTime += delta;
        if (_image.Exists()) _image.Tint = _image.Tint.WithAlpha(curve.At(_passedTime));
        if (_passedTime >= changeTime) Object.Destroy();
    }
}
