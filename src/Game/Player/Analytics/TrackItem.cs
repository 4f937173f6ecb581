namespace orvel.game;

/// <summary>One recorded event. The time is in UTC seconds; an empty value keeps its place.</summary>
public sealed record TrackItem(int time, string action, string[] v, int level, int confVersion, string appVersion, bool persist)
{
    public string GetUniqueKey() =>
        FormattableString.Invariant($"{time}_{action}_{level}_{confVersion}_{appVersion}")
            + string.Concat(v.Select(value => "_" + value));
}
