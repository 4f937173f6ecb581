namespace Velkit.Net;

/// <summary>A short text asked of a server. A routine yields it and goes on when the answer or an error is there.</summary>
public sealed class WebText(string url) : Wait
{
    private const int LongestAnswer = 64 * 1024;

    private readonly Task<(string? Text, string Error)> _answer = Task.Run(() => Get(url));

    public override bool IsOver => _answer.IsCompleted;

    /// <summary>None where it failed.</summary>
    public string? Text => _answer.Result.Text;

    public string Error => _answer.Result.Error;

    private static async Task<(string?, string)> Get(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https")) return (null, "No server is set.");
        using var handler = new SocketsHttpHandler { AllowAutoRedirect = false, UseProxy = !address.IsLoopback };
        using var client = new HttpClient(handler) { Timeout = TimeSpan.FromSeconds(10), MaxResponseContentBufferSize = LongestAnswer };
        try
        {
            return (await client.GetStringAsync(address), "");
        }
        catch (Exception error) when (error is HttpRequestException or TaskCanceledException or InvalidOperationException)
        {
            return (null, error.Message);
        }
    }
}
