namespace Velkit;

/// <summary>
/// Reads taps on the title as a code for the gate: the left, middle and right third of the screen are 1, 2 and 3.
/// </summary>
public sealed class VaxoCheatView : Component
{
    private const double LongestGap = 3;

    private double _lastCodeTime;
    private string _code = "";

    /// <summary>Raised with the place in the world, the digit, and whether the code is complete.</summary>
    public event Action<Vector3, int, bool>? myCoded;

    protected override void OnUpdate(float delta)
    {
        if (VaxoCheat.Authorized || !GameManager.IsInstantiated || !GameManager.Instance.isLauncherScene) return;
        var touches = World.Input.Touches;
        for (var i = 0; i < touches.Count; i++)
        {
            if (touches[i].Phase != TouchPhase.Began) continue;
            AddDigit(touches[i].Position);
            return;
        }
    }

    private void AddDigit(Vector2 pixels)
    {
        if (World.Clock.Now - _lastCodeTime > LongestGap) _code = "";
        _lastCodeTime = World.Clock.Now;
        var digit = (int)(3 * pixels.X / World.Screen.Width) + 1;
        _code += digit;
        var isComplete = _code.Length == VaxoCheat.codeCount;
        myCoded?.Invoke(Camera.Main?.ScreenToWorld(pixels) ?? default, digit, isComplete);
        if (isComplete) (VaxoCheat.Instance.Code, _code) = (_code, "");
    }
}
