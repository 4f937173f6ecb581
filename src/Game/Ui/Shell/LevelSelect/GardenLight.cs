namespace OrvelCore;

/// <summary>Every chapter of levels has its time of the day.</summary>
public sealed class GardenLight : Component
{
    private static readonly (string Sky, Color Light)[] Hours =
    [
        ("title/sky", Color.White), ("levelSelect/sky_afternoon", Color.Hex("#fff0cf")),
        ("levelSelect/sky_evening", Color.Hex("#ffd8cc")), ("levelSelect/sky_night", Color.Hex("#8ea4ea")),
    ];

    public Image Sky { get; set; } = null!;

    /// <summary>The windows of the house, lit once the sun is low.</summary>
    public SceneObject Windows { get; set; } = null!;

    /// <summary>What the light falls on.</summary>
    public Image[] Pictures { get; set; } = [];

    public static Sprite SkyOf(int chapter) => AssetStore.Current.Sprite(Hours[chapter % Hours.Length].Sky);

    /// <param name="chapter">Counted from 0.</param>
    public void Show(int chapter)
    {
        var light = Hours[chapter % Hours.Length].Light;
        Windows.SetActive(chapter % Hours.Length >= 2);
        Sky.Sprite = SkyOf(chapter);
        foreach (var picture in Pictures) picture.Tint = light;
    }
}
