/*
 * Answers HTTP requests on the loopback address from one root folder. Start opens the listener and
 * launches several Serve loops, which each wait for a request and pass it to OnHttpRequest. There
 * the host and origin are checked first, then Locate turns the address into a path, and the reply
 * is a folder page, the bytes of a file, or an error. A form posted to a folder is stored by
 * FormUpload before the page is written. Stop closes the listener, which ends the loops, and Start
 * can then be called again.
 */
using System.Net;
using System.Text;

namespace Velkit.Net;

/// <summary>
/// Lets a developer browse one folder, fetch its files and put others there, with a browser on the same machine.
/// </summary>
public sealed class SimpleHTTPServer(string docRoot, int httpPort, int reqHandlerNum) : IDisposable
{
    private const string Multipart = "multipart/form-data; boundary=";

    /// <summary>
    /// Has no separator at its end, because Locate trims its targets likewise and compares the two
    /// as text.
    /// </summary>
    private readonly string _docRoot = Path.TrimEndingDirectorySeparator(Path.GetFullPath(docRoot));
    private readonly Dictionary<string, string?> _mime = MimeTypes.Create();
    private HttpListener? _httpListener;

    public bool IsRunning => _httpListener != null;

    private string Host => $"127.0.0.1:{httpPort}";

    public bool Start()
    {
        if (!HttpListener.IsSupported || !DevTools.Current.IsDeveloper) return false;
        if (IsRunning) return true;
        var listener = new HttpListener { Prefixes = { $"http://{Host}/" } };
        try
        {
            listener.Start();
        }
        catch (HttpListenerException error)
        {
            Log.Warning($"The file server can't listen on {Host}: {error.Message}");
            listener.Close();
            return false;
        }

        _httpListener = listener;
        // A loop handles one request at a time, so this number is how many can be served at once.
        // Each loop keeps the listener it was given and never moves to one that a later Start
        // opens.
        for (var i = 0; i < reqHandlerNum; i++) _ = Task.Run(() => Serve(listener));
        return true;
    }

    public void Stop()
    {
        // Closing makes the waiting GetContextAsync calls throw; Serve catches that with no
        // context to abort, sees that the listener no longer listens, and returns.
        _httpListener?.Close();
        _httpListener = null;
    }

    public void Dispose() => Stop();

    /// <summary>
    /// Files are looked up by their extension with its dot and in lower case, such as ".png", so
    /// register it in that form.
    /// </summary>
    public void SetMimeType(string ext, string? type) => _mime[ext] = type;

    /// <summary>
    /// Copies the type as it is now; a later change to toExt does not carry over.
    /// </summary>
    public void SetMimeTypeEqualTo(string ext, string toExt) => SetMimeType(ext, GetMimeType(toExt));

    public string? GetMimeType(string ext) => _mime.GetValueOrDefault(ext);

    private async Task Serve(HttpListener listener)
    {
        while (listener.IsListening)
        {
            HttpListenerContext? context = null;
            try
            {
                context = await listener.GetContextAsync();
                OnHttpRequest(context.Request, context.Response);
            }
            catch (Exception)
            {
                // Only this request is lost, whatever was wrong with it.
                context?.Response.Abort();
            }
        }
    }

    private void OnHttpRequest(HttpListenerRequest request, HttpListenerResponse response)
    {
        // Any page that is open in the browser can send requests here.
        if (request.UserHostName != Host || (request.Headers["Origin"] is { } origin && origin != "http://" + Host))
        {
            Send(response, 403, ".txt", "403 Forbidden");
            return;
        }

        // The leading slash is cut off, since Path.Combine would take the rest for an absolute
        // path and drop the root. A request for "//etc" still leaves "/etc", which the prefix test
        // in Locate turns down.
        var target = Locate(Uri.UnescapeDataString(request.Url!.AbsolutePath)[1..]);
        if (Directory.Exists(target))
        {
            // The upload comes before the listing, so the page already shows the new files.
            if (request is { HttpMethod: "POST", ContentType: { } type } && type.StartsWith(Multipart, StringComparison.Ordinal))
                new FormUpload(type[Multipart.Length..].Trim('"'), request.ContentEncoding, target).Read(request.InputStream);
            var language = request.UserLanguages is [{ Length: > 0 } first, ..] ? first.Split('-')[0] : "zh";
            Send(response, 200, ".html", FolderPage.Write(target, target[_docRoot.Length..], language));
        }
        else if (File.Exists(target))
        {
            // The wide sharing lets a file be read while another process has it open for writing.
            using var file = File.Open(target, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
            response.ContentType = GetMimeType(Path.GetExtension(target).ToLowerInvariant()) ?? GetMimeType(".bin");
            response.ContentLength64 = file.Length;
            file.CopyTo(response.OutputStream);
            response.Close();
        }
        else
        {
            Send(response, 404, ".txt", "404 Not Found");
        }
    }

    /// <summary>None where the way leads out of the root, or over a link, which might.</summary>
    private string? Locate(string path)
    {
        // GetFullPath throws on a null character; returning here gives a 404 instead of an aborted
        // request.
        if (path.Contains('\0')) return null;
        var target = Path.TrimEndingDirectorySeparator(Path.GetFullPath(Path.Combine(_docRoot, path)));
        // The separator is part of the prefix so that with a root of /srv/a the neighbour /srv/ab
        // does not match.
        if (target != _docRoot && !target.StartsWith(_docRoot + Path.DirectorySeparatorChar, StringComparison.Ordinal))
        {
            return null;
        }

        // Climbs from the target to the root, testing each level but the root itself. The test
        // above guarantees that the root is met on the way up.
        for (var step = target; step != _docRoot; step = Path.GetDirectoryName(step)!)
        {
            if (new FileInfo(step).LinkTarget != null) return null;
        }

        return target;
    }

    private void Send(HttpListenerResponse response, int status, string extension, string text)
    {
        response.StatusCode = status;
        response.ContentType = GetMimeType(extension);
        response.Close(Encoding.UTF8.GetBytes(text), true);
    }
}
