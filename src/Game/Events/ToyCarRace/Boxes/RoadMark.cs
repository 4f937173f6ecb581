namespace orvel.game;

/// <summary>A score on the edge of the track, at the place that a car with so many points has.</summary>
public sealed class RoadMark : Component
{
    public required Label Score { get; init; }

    /// <summary>The X of place 0, and how much further each place is.</summary>
    public required (float Start, float Step) Road { get; init; }

    public void Show(int score, float place)
    {
        Score.Text = StringUtil.FormatNum(score);
        Object.LocalPosition = Object.LocalPosition with { X = Road.Start + (Road.Step * place) };
    }
}
