namespace orvel.game;

/// <summary>Shows what live events have gained in a won level, each on a plate. The coins' niche makes room for them.</summary>
public sealed class LevelGainNiche : Component
{
    /// <summary>What the coins give up of their width.</summary>
    public const float Room = 252;

    private const float Width = 240, Gap = 10;

    public required UiRect Coins { get; init; }

    /// <summary>Holds the plates.</summary>
    public required SceneObject Plates { get; init; }

    /// <summary>Tells what the events have paid.</summary>
    public required PresentHint Prize { get; init; }

    /// <summary>Puts it on the right end of the coins' niche, unseen until there is something to show.</summary>
    public static LevelGainNiche AddTo(SceneObject panel, SceneObject coins)
    {
        var place = coins.GetUiRect();
        var niche = panel.AddBox("EventNiche", (place.Width - Width) / 2, coins.LocalPosition.Y, Width, place.Height);
        niche.SetActive(false);
        return niche.AddComponent(new LevelGainNiche
        {
            Coins = place,
            Plates = niche.AddBox("Plates"),

            // Its upper end is that of the title, which stays readable below the bubble.
            Prize = niche.AddPresentHint(0, 76, 220, 370, static () => []),
        });
    }

    public void Show(IReadOnlyList<LevelGain> gains)
    {
        if (gains.Count == 0) return;
        Object.SetActive(true);
        var height = (Coins.Height - (Gap * (gains.Count - 1))) / gains.Count;
        foreach (var (i, gain) in gains.Index())
        {
            var y = (((gains.Count - 1) / 2f) - i) * (height + Gap);
            var plate = Plates.AddShowcase("Gain", ShowcaseLook.Violet, 0, y, Width, height);
            var picture = gains.Count == 1 ? AddTall(plate, gain, height) : AddFlat(plate, gain, height);

            // A long level may have sent it away.
            MapArt.ShowSoon(this, picture, gain.Picture);
        }

        SystemAwardItem[] prize = [.. gains.SelectMany(static gain => gain.Prize)];
        Prize.Object.SetActive(prize.Length > 0);
        Prize.Contents = () => [prize];
        Coins.Size -= new Vector2(Room, 0);
        Coins.Object.LocalPosition -= new Vector3(Room / 2, 0, 0);
    }

    /// <summary>Gives the coins their room back.</summary>
    public void Hide()
    {
        if (!Object.ActiveSelf) return;
        Object.SetActive(false);
        Coins.Size += new Vector2(Room, 0);
        Coins.Object.LocalPosition += new Vector3(Room / 2, 0, 0);
    }

    /// <summary>The number below the picture.</summary>
    private static Image AddTall(SceneObject plate, LevelGain gain, float height)
    {
        const float drawnFor = 236;
        var size = height / drawnFor;
        var picture = plate.AddFitted("Picture", null, 0, 34 * size, 136 * size);
        plate.AddAmount("Count", 0, -70 * size, 210, 74 * size, 62 * size).Text = gain.Count;
        return picture;
    }

    /// <summary>The number beside the picture.</summary>
    private static Image AddFlat(SceneObject plate, LevelGain gain, float height)
    {
        var picture = plate.AddFitted("Picture", null, -70, 0, height * 0.8f);
        plate.AddAmount("Count", 44, 0, 128, height * 0.7f, height * 0.56f).Text = gain.Count;
        return picture;
    }
}
