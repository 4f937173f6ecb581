/*
 * Turns level events into form posts to a statistics host. Each public method names its statistic
 * and calls Upload, which builds the fields and starts Send as a routine; Send waits for PostForm
 * without blocking the game and logs the outcome. App id, user id and version are read once at
 * creation and go into every form.
 */
using System.Globalization;

namespace orvel.game;

/// <summary>
/// Tells a statistics server how levels are played: one small form for each event, sent at once and never again. While no
/// host is set nothing leaves the machine.
/// </summary>
public sealed class StatisticsManager : Singleton<StatisticsManager>
{
    // The numbers under which the publisher's services keep what every form carries.
    private const int AppIdValue = 1;
    private const int VersionValue = 8;
    private const int UserIdValue = 11;

    /// <summary>
    /// In bytes, 65536. A longer answer makes the request fail, and Send logs it as an error.
    /// </summary>
    private const int LongestAnswer = 64 * 1024;

    private HttpClient? _client;
    private int _appid;
    private string _uid = "";
    private string _version = "";

    /// <summary>Scheme and host without a slash at the end; empty sends nothing.</summary>
    public string Host { get; set; } = BuildKeys.StatisticsHost;

    public void startUploadStartLevelVer(int level) => Upload("StartLevelVer", level, named: true);

    public void startUploadLevelSuccessVer(int level) => Upload("LevelSuccessVer", level);

    public void startUploadLevelFailedVer(int level) => Upload("LevelFailedVer", level);

    public void startUploadLevelRestartVer(int level) => Upload("LevelRestartVer", level);

    public void startUploadLevelPopCountVer(int level, string propname, int propcount) =>
        Upload("LevelPopCountVer", level, false, new("pop_name", propname), new("pop_num", Text(propcount)));

    protected override void OnCreated()
    {
        // Without publisher services the forms still go out, with app id 0 and an empty user id
        // and version.
        if (IPublisherServices.Current is not { } services) return;
        _appid = int.TryParse(services.GetConfigValue(AppIdValue), CultureInfo.InvariantCulture, out var id) ? id : 0;
        _uid = services.GetConfigValue(UserIdValue);
        _version = services.GetConfigValue(VersionValue);
    }

    protected override void OnDestroyed()
    {
        // This also cancels requests that are still under way.
        _client?.Dispose();
        base.OnDestroyed();
    }

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    private void Upload(string statistic, int level, bool named = false, params KeyValuePair<string, string>[] more)
    {
        if (Host.Length == 0) return;
        List<KeyValuePair<string, string>> form = [new("appid", Text(_appid)), new("uid", _uid), new("level_id", Text(level))];
        // Level 12 is sent as level_id=12, and for a named statistic also as level_name=level_12.
        if (named) form.Add(new("level_name", $"level_{level}"));
        form.Add(new("version", _version));
        form.AddRange(more);
        StartRoutine(Send(statistic, form));
    }

    private IEnumerator<Wait?> Send(string statistic, List<KeyValuePair<string, string>> form)
    {
        var answer = PostForm($"{Host}//api/Dot/{statistic}", form);
        yield return Wait.Until(() => answer.IsCompleted);
        // A timeout, a refused connection and an error status all end here. Result is read only
        // after success, as it would throw otherwise.
        if (!answer.IsCompletedSuccessfully)
        {
            GameDebug.Log(statistic + ".error!");
            yield break;
        }

        GameDebug.Log(statistic + " upload complete!");
        GameDebug.Log(answer.Result);
    }

    /// <summary>
    /// Being async, it puts even the exception of a malformed address into the task, where Send
    /// finds it.
    /// </summary>
    private async Task<string> PostForm(string address, IReadOnlyList<KeyValuePair<string, string>> form)
    {
        // Made with the first form and shared by later ones, so an empty Host never creates a
        // client.
        _client ??= new() { Timeout = TimeSpan.FromSeconds(15), MaxResponseContentBufferSize = LongestAnswer };
        using var content = new FormUrlEncodedContent(form);
        // What follows may run on a pool thread, so it must not touch game objects.
        using var answer = await _client.PostAsync(new Uri(address), content).ConfigureAwait(false);
        answer.EnsureSuccessStatusCode();
        return await answer.Content.ReadAsStringAsync().ConfigureAwait(false);
    }
}
