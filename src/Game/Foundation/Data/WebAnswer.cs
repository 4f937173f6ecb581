using System.Text;

namespace Velkit.Net;

/// <summary>What a server answers to an address. A routine yields it and goes on when the answer or an error is there.</summary>
/// <param name="url">Anything but http or https fails.</param>
/// <param name="mostBytes">A longer answer fails.</param>
public sealed class WebAnswer(string url, int mostBytes = 64 * 1024) : Wait
{
    private readonly Task<(byte[]? Bytes, string Error)> _answer = Task.Run(() => Get(url, mostBytes));

    public override bool IsOver => _answer.IsCompleted;

    /// <summary>None where it failed.</summary>
    public byte[]? Bytes => _answer.Result.Bytes;

    public string? Text => Bytes is { } bytes ? Encoding.UTF8.GetString(bytes) : null;

    public string Error => _answer.Result.Error;

    private static async Task<(byte[]?, string)> Get(string url, int mostBytes)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
        {
            return (null, "No server is set.");
        }

        using var handler = new SocketsHttpHandler { AllowAutoRedirect = false, UseProxy = !address.IsLoopback };
        using var client =
            new HttpClient(handler) { Timeout = TimeSpan.FromSeconds(10), MaxResponseContentBufferSize = mostBytes };
        try
        {
            return (await client.GetByteArrayAsync(address), "");
        }
        catch (Exception error) when (error is HttpRequestException or TaskCanceledException or InvalidOperationException)
        {
            return (null, error.Message);
        }
    }
}
