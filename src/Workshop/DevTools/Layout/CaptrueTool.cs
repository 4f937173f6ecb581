/*
 * Pressing A turns the camera's size into a scale, and the world's photographer saves a picture at
 * that scale in the data folder's Test directory. Unless the screen is 1080 high, an error is
 * logged instead.
 */
using System.Globalization;

namespace orvel.game;

/// <summary>Saves what its camera sees when A is pressed, at a size that follows from the camera's.</summary>
public sealed class CaptrueTool : Component
{
    private const int ViewHeight = 1080;

    public float ScaleOffset { get; set; } = 1;

    private Camera Eye => GetComponent<Camera>()!;

    /// <summary>
    /// With a ScaleOffset of 1, a camera size of 5.4 gives scale 0.5, so a 1920 by 1080 screen is
    /// saved as 960 by 540.
    /// </summary>
    public void CaptureOrginalPic() => Save(100 * ScaleOffset * Eye.Size / ViewHeight);

    /// <summary>The whole screen, enlarged by a whole number.</summary>
    public void Capture() => Save(Math.Max(1, MathF.Round(Eye.Size / (ViewHeight / 200f))));

    protected override void OnCreated() => Log.Info(ToolTexts.Say("按\"a\"截图"));

    protected override void OnUpdate(float delta)
    {
        if (World.Input.Text.Contains('a')) CaptureOrginalPic();
    }

    private void Save(float scale)
    {
        if (World.Screen.Height != ViewHeight)
        {
            GameDebug.LogError(ToolTexts.Say("请设置Game窗口分辨率为1920x1080"));
            return;
        }

        // A slash left in the date would split the path into folders.
        var name = string.Join('-', World.Clock.LocalNow.ToString(CultureInfo.CurrentCulture).Split('/', ' ', ':'));
        var path = Path.Combine(Directory.CreateDirectory(Path.Combine(World.Folders.Data, "Test")).FullName, name + ".png");
        World.Single<Photographer>().Save((int)(World.Screen.Width * scale), (int)(ViewHeight * scale), path);
        Log.Info(ToolTexts.Say("截屏了一张照片: {0}", path));
    }
}
