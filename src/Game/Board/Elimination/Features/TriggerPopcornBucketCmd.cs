namespace orvel.game;

/// <summary>Full buckets erupt, and each throws popcorn on three jellies.</summary>
public sealed class TriggerPopcornBucketCmd(IReadOnlyList<CellModel> triggeredPopcorns) : TimedCommand(0.3f)
{
    public override void Start()
    {
        foreach (var bucket in triggeredPopcorns) engine.Discharge(bucket.element!);
        engine.sounds.BucketSprayOut();
    }

    protected override void Finish()
    {
        foreach (var bucket in triggeredPopcorns)
        {
            foreach (var target in engine.GetReplaceablePopcornTarget(GameConfig.GetSpawnNumber(ElementType.PopcornBucket)))
            {
                // The jelly changes a frame early, or the cell would be seen without popcorn after the landing.
                var flight = engine.effects.PopcornFlyCurve(new(bucket.col, bucket.row + 0.5f), target.pos);
                engine.ChangePopcorn(target.element!, flight - engine.World.Clock.Delta);
            }
        }
    }
}
