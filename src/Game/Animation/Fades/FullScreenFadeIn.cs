namespace orvel.game;

/// <summary>Uncovers the very first scene of the program. In later ones it is gone before anything is drawn.</summary>
public sealed class FullScreenFadeIn : Component
{
    private Image? image;
    private float passedTime;

    public float changeTime { get; set; } = 0.8f;

    /// <summary>The alpha of the image by seconds since the start.</summary>
    public Curve curve { get; set; } = Curve.From(1, 0, 0.8f, Ease.InOutSine);

    protected override void OnCreated()
    {
        image = GetComponent<Image>();
        if (GameManager.Instance.LastSceneType != SceneType.None) Object.DestroyNow();
    }

    protected override void OnUpdate(float delta)
    {
        passedTime += delta;
        if (image.Exists()) image.Tint = image.Tint.WithAlpha(curve.At(passedTime));
        if (passedTime >= changeTime) Object.Destroy();
    }
}
