namespace orvel.game;

/// <summary>Keeps an idle board breathing: now and then some piece that rests stretches, looks about or catches the light.</summary>
internal sealed class BoardLife : Component
{
    private const float ShortestPause = 0.25f, LongestPause = 0.9f;

    private readonly List<Element> resting = [];
    private float pause = 1;

    protected override void OnUpdate(float delta)
    {
        pause -= delta;
        if (pause > 0) return;
        var chance = World.Single<ParticleChance>().Numbers;
        pause = chance.Float(ShortestPause, LongestPause);

        resting.Clear();
        foreach (var view in GetComponent<Grid>()!.items.Values)
        {
            if (view is Element { IsResting: true } piece) resting.Add(piece);
        }

        if (resting.Count > 0) resting[chance.Int(0, resting.Count)].ShowIdleAnim();
    }
}
