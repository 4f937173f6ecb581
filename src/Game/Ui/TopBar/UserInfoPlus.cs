namespace orvel.game;

/// <summary>A plus that fades in a moment after its counter, and can be pressed from then on.</summary>
public sealed class UserInfoPlus : Component
{
    private float _enableTime;
    private bool _isShown;

    /// <summary>The sign on it.</summary>
    public Image _contentImg { get; set; } = null!;

    public Image _image { get; set; } = null!;

    public float _hideTime { get; set; } = 0.5f;

    public float _fadeInTime { get; set; } = 0.25f;

    protected override void OnEnabled()
    {
        _enableTime = 0;
        Show(0);
    }

    protected override void OnUpdate(float delta)
    {
        if (_isShown) return;
        _enableTime += delta;
        Show(Math.Clamp((_enableTime - _hideTime) / _fadeInTime, 0, 1));
    }

    private void Show(float alpha)
    {
        _isShown = alpha >= 1;
        _image.Tint = _contentImg.Tint = Color.White.WithAlpha(alpha);
        _image.CatchesPointer = _contentImg.CatchesPointer = _isShown;
    }
}
