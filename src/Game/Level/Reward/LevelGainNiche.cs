namespace orvel.game;

/// <summary>Shows what a live event has gained in a won level. The coins' niche makes room for it.</summary>
public sealed class LevelGainNiche : Component
{
    /// <summary>What the coins give up of their width.</summary>
    public const float Room = 252;

    private const float Width = 240;

    public required UiRect Coins { get; init; }

    public required Image Picture { get; init; }

    public required Label Count { get; init; }

    /// <summary>Tells what the event has paid.</summary>
    public required PresentHint Prize { get; init; }

    /// <summary>Puts it on the right end of the coins' niche, unseen until there is something to show.</summary>
    public static LevelGainNiche AddTo(SceneObject panel, SceneObject coins)
    {
        const float drawnFor = 236;
        var place = coins.GetUiRect();
        var size = place.Height / drawnFor;
        var niche = panel.AddShowcase(
            "EventNiche", ShowcaseLook.Violet, (place.Width - Width) / 2, coins.LocalPosition.Y, Width, place.Height);
        niche.SetActive(false);
        return niche.AddComponent(new LevelGainNiche
        {
            Coins = place,
            Picture = niche.AddFitted("Picture", null, 0, 34 * size, 136 * size),
            Count = niche.AddAmount("Count", 0, -70 * size, 210, 74 * size, 62 * size),

            // Its upper end is that of the title, which stays readable below the bubble.
            Prize = niche.AddPresentHint(0, 76, 220, 370, static () => []),
        });
    }

    public void Show(LevelGain gain)
    {
        Object.SetActive(true);

        // A long level may have sent it away.
        MapArt.ShowSoon(this, Picture, gain.Picture);
        Count.Text = gain.Count;
        Prize.Object.SetActive(gain.Prize.Count > 0);
        Prize.Contents = () => [gain.Prize];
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
}
