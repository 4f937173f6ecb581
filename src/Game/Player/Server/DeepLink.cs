/*
 * Turns the link that opened the game into a help page or an award key, and exchanges that key at
 * the server. A link is held in _url until Activate runs; after that OpenURL handles each one at
 * once. An award link only stores its key: the request goes out when TryGetAwards is polled and
 * has no result, or when TryRequestAwards is called.
 */
namespace orvel.game;

/// <summary>Follows a link that opened the game: to a page of help, or to a gift whose key the server exchanges.</summary>
public sealed class DeepLink : Singleton<DeepLink>
{
    private const int NoResult = -1;

    private bool _active;
    private string? _url;
    private string? _awardsKey;
    private bool _requestingAwards;

    public string SupportHost { get; set; } = "support";

    public int AwardsStatus { get; private set; } = NoResult;

    public IReadOnlyList<SystemAwardItem> Awards { get; private set; } = [];

    public static string? GetHost(string url) =>
        url.Split("://", 2) is [_, var rest] && rest.Split('/', 2) is [var host, _] ? host : null;

    public static string? GetParamValue(string url, string paramName, bool trim)
    {
        // The mark includes the "?" or "&" before the name, so "key" isn't found inside "monkey=".
        // The value isn't percent-decoded.
        var value = (After($"?{paramName}=") ?? After($"&{paramName}="))?.Split('&')[0];
        return trim ? value?.Trim(' ') : value;

        string? After(string mark) => url.Split(mark, 2) is [_, var rest] ? rest : null;
    }

    /// <summary>Links wait until the player is at home for the first time.</summary>
    public void Activate()
    {
        if (_active) return;
        // Set before the replay, because OpenURL would otherwise put the link back into _url and
        // stop.
        _active = true;
        OpenURL(_url);
    }

    public void OpenURL(string? url)
    {
        _url = url;
        if (!_active || string.IsNullOrEmpty(url)) return;
        _url = null;
        var host = GetHost(url);
        if (host == "award") _awardsKey = GetParamValue(url, "key", true);
        if (host != SupportHost) return;
        if (GetParamValue(url, "faqid", true) is { Length: > 0 } article) CustomerSupport.Instance.ShowSingleFAQ(article);
        else if (GetParamValue(url, "sectionid", true) is { Length: > 0 } section)
        {
            CustomerSupport.Instance.ShowFAQSection(section);
        }
    }

    /// <summary>Hands a result out, once. While there is none, it asks for one.</summary>
    public bool TryGetAwards(out int status, out IReadOnlyList<SystemAwardItem> awards)
    {
        status = AwardsStatus;
        awards = Awards;
        AwardsStatus = NoResult;
        Awards = [];
        if (status == NoResult) TryRequestAwards();
        return status != NoResult;
    }

    public bool TryRequestAwards()
    {
        if (_requestingAwards || string.IsNullOrEmpty(_awardsKey)) return false;
        _requestingAwards = true;
        GameServerHelper.Instance.GetDeepLinkAward(_awardsKey, (status, awards) =>
        {
            _requestingAwards = false;
            // On -1 the key stays, so the next poll asks again; a real result drops the key and
            // ends the asking.
            if (status != NoResult)
            {
                AwardsStatus = status;
                Awards = awards ?? [];
                _awardsKey = null;
            }
        });
        return true;
    }
}
