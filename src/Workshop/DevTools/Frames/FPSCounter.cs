namespace orvel.game;

/// <summary>Writes the frame rate of the last frames into the label of its object.</summary>
public sealed class FPSCounter : Component
{
    protected override void OnLateUpdate(float delta)
    {
        var frames = FPSHelper.Instance;
        GetComponent<Label>()!.Text =
            FormattableString.Invariant(
                $"Avg: {frames.CacheAverageFPS:f2}    Max: {frames.CacheMaxFPS:f2}   Min: {frames.CacheMinFPS:f2}");
    }
}
