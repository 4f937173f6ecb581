namespace orvel.game;

/// <summary>
/// Keeps an idle board breathing: now and then some piece that rests stretches, looks about or catches the light.
/// </summary>
internal sealed class BoardLife : Component
{
    private const float ShortestPause = 0.25f, LongestPause = 0.9f;

    private readonly List<Element> _resting = [];
    private float _pause = 1;

    protected override void OnUpdate(float delta)
    {
        _pause -= delta;
        if (_pause > 0) return;
        var chance = World.Single<ParticleChance>().Numbers;
        _pause = chance.Float(ShortestPause, LongestPause);

        _resting.Clear();
        foreach (var view in GetComponent<Grid>()!.items.Values)
        {
            if (view is Element { IsResting: true } piece) _resting.Add(piece);
        }

        if (_resting.Count > 0) _resting[chance.Int(0, _resting.Count)].ShowIdleAnim();
    }
}
