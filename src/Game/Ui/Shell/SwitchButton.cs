/*
 * Turns one of two user settings on and off. BindMusic or BindSound supplies a reader and a
 * writer, and Show asks the reader anew after each click, so no copy of the state is kept here.
 */
namespace OrvelCore;

/// <summary>Switches music or sounds: grey and struck through while they are off.</summary>
public sealed class SwitchButton : Component
{
    private static readonly Color Off = new(140 / 255f, 140 / 255f, 140 / 255f);

    private Func<bool> _read = null!;
    private Action<bool> _write = null!;

    public Image Icon { get; set; } = null!;

    public Image Stroke { get; set; } = null!;

    private static UserModel User => GameManager.Instance.User!;

    public void BindMusic() => Bind(static () => User.MusicEnabled, static on => User.MusicEnabled = on);

    public void BindSound() => Bind(static () => User.SoundEnabled, static on => User.SoundEnabled = on);

    /// <summary>
    /// Call it once per button: a second call adds a second handler, and one click would then flip
    /// the setting twice.
    /// </summary>
    private void Bind(Func<bool> readState, Action<bool> writeState)
    {
        _read = readState;
        _write = writeState;
        GetComponent<Button>()!.Clicked += () =>
        {
            _write(!_read());
            Show();
        };
        Show();
    }

    private void Show()
    {
        var isOn = _read();
        Stroke.Object.SetActive(!isOn);
        Icon.Tint = GetComponent<Image>()!.Tint = isOn ? Color.White : Off;
    }
}
