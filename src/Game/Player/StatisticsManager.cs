using System.Globalization;

namespace orvel.game;

/// <summary>
/// Tells a statistics server how levels are played: one small form for each event, sent at once and never again. While no
/// host is set nothing leaves the machine.
/// </summary>
public sealed class StatisticsManager : Singleton<StatisticsManager>
{
    private HttpClient? _client;

    /// <summary>Scheme and host without a slash at the end; empty sends nothing.</summary>
    public string Host { get; set; } = "";

    public int AppId { get; set; }

    public string UserId { get; set; } = "";

    public string Version { get; set; } = "";

    /// <summary>Sends a form to an address and returns what the server said. Replace it in tests.</summary>
    public Func<string, IReadOnlyList<KeyValuePair<string, string>>, Task<string>>? Post { get; set; }

    public void startUploadStartLevelVer(int level) => Upload("StartLevelVer", level, named: true);

    public void startUploadLevelSuccessVer(int level) => Upload("LevelSuccessVer", level);

    public void startUploadLevelFailedVer(int level) => Upload("LevelFailedVer", level);

    public void startUploadLevelRestartVer(int level) => Upload("LevelRestartVer", level);

    public void startUploadLevelPopCountVer(int level, string propname, int propcount) =>
        Upload("LevelPopCountVer", level, false, new("pop_name", propname), new("pop_num", Text(propcount)));

    protected override void OnDestroyed()
    {
        _client?.Dispose();
        base.OnDestroyed();
    }

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    private void Upload(string statistic, int level, bool named = false, params KeyValuePair<string, string>[] more)
    {
        if (Host.Length == 0) return;
        List<KeyValuePair<string, string>> form = [new("appid", Text(AppId)), new("uid", UserId), new("level_id", Text(level))];
        if (named) form.Add(new("level_name", $"level_{level}"));
        form.Add(new("version", Version));
        form.AddRange(more);
        StartRoutine(Send(statistic, form));
    }

    private IEnumerator<Wait?> Send(string statistic, List<KeyValuePair<string, string>> form)
    {
        var answer = (Post ?? PostForm)($"{Host}//api/Dot/{statistic}", form);
        yield return Wait.Until(() => answer.IsCompleted);
        if (!answer.IsCompletedSuccessfully)
        {
            Log.Warning(statistic + ".error!");
            yield break;
        }

        Log.Info(statistic + " upload complete!");
        Log.Info(answer.Result);
    }

    private async Task<string> PostForm(string address, IReadOnlyList<KeyValuePair<string, string>> form)
    {
        _client ??= new() { Timeout = TimeSpan.FromSeconds(15) };
        using var content = new FormUrlEncodedContent(form);
        using var answer = await _client.PostAsync(new Uri(address), content).ConfigureAwait(false);
        answer.EnsureSuccessStatusCode();
        return await answer.Content.ReadAsStringAsync().ConfigureAwait(false);
    }
}
