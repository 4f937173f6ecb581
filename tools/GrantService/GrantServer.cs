/*
 * Answers requests on the loopback address with a signed, expiring grant or a refusal. The
 * constructor settles the key, publishes its address and public part in Settings, and starts Serve
 * in the background, which hands requests to Answer one after another until Dispose closes the
 * listener.
 */
using System.Net;
using System.Security.Cryptography;
using System.Text;
using Velkit;

namespace GrantService;

/// <summary>Signs a grant for whoever asks on this machine with the right tap code. The key is made at the first start.</summary>
public sealed class GrantServer : IDisposable
{
    public const int DaysOfAGrant = 30;

    private readonly HttpListener _listener = new();
    private readonly ECDsa _key = Grant.NewKey();
    private readonly Func<DateTime> _utcNow;

    public GrantServer(string keyFolder, int port, Func<DateTime> utcNow)
    {
        _utcNow = utcNow;
        // Has to come before Settings, which takes the public part of whichever key is then in
        // place.
        LoadOrKeepKey(Path.Combine(Directory.CreateDirectory(keyFolder).FullName, "grant-key.pem"));
        Settings = new($"http://127.0.0.1:{port}/", Grant.PublicPartOf(_key));
        _listener.Prefixes.Add(Settings.BaseUrl);
        _listener.Start();
        _ = Task.Run(Serve);
    }

    public GrantSettings Settings { get; }

    /// <summary>Another one at every start.</summary>
    public string Code { get; } = RandomNumberGenerator.GetString("123", VaxoCheat.codeCount);

    public void Dispose()
    {
        // Closing makes the waiting call in Serve throw, which is caught there, and the loop then
        // ends.
        _listener.Close();
        _key.Dispose();
    }

    private void LoadOrKeepKey(string file)
    {
        if (File.Exists(file))
        {
            // Replaces the key made with the field, so grants signed before a restart still match
            // the public part.
            _key.ImportFromPem(File.ReadAllText(file));
            return;
        }

        // CreateNew fails rather than overwrite a key that has appeared since the check.
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        // Setting this mode on Windows would throw.
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using var writer = new StreamWriter(file, options);
        writer.Write(_key.ExportPkcs8PrivateKeyPem());
    }

    private async Task Serve()
    {
        while (_listener.IsListening)
        {
            try
            {
                Answer(await _listener.GetContextAsync());
            }
            catch (Exception error) when (error is HttpListenerException or IOException or ObjectDisposedException)
            {
                // The caller has hung up, or the service ends.
            }
        }
    }

    private void Answer(HttpListenerContext context)
    {
        var query = context.Request.QueryString;
        var response = context.Response;
        // A missing parameter is null and so matches nothing; the id must not be empty, because it
        // goes into the signed grant.
        var isGranted = query["appId"] == VaxoCheat.appId && query["code"] == Code && !string.IsNullOrEmpty(query["id"]);
        var text = isGranted ? Grant.Sign(_key, VaxoCheat.appId, query["id"]!, _utcNow().AddDays(DaysOfAGrant)) : "Refused.";
        response.StatusCode = isGranted ? 200 : 403;
        response.ContentType = "text/plain";
        response.Close(Encoding.UTF8.GetBytes(text), true);
    }
}
