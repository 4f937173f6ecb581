using System.Net;
using System.Net.Sockets;
using System.Text;

namespace orvel.game;

/// <summary>Serves one file on this machine, under whatever name, and misbehaves when asked to.</summary>
public sealed class FileServer : IDisposable
{
    /// <summary>In so many pieces a right answer leaves.</summary>
    public const int Pieces = 20;

    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private string _fault;
    private TcpClient? _client;

    public FileServer(byte[] file, string fault)
    {
        _fault = fault;
        _listener.Start();
        new Thread(() => Serve(file)) { IsBackground = true }.Start();
    }

    public string Url => $"http://{_listener.LocalEndpoint}/";

    /// <summary>Where there is one, each piece of the right file waits for it.</summary>
    public SemaphoreSlim? Pace { get; init; }

    /// <summary>The first byte that each request asked for.</summary>
    public List<int> Starts { get; } = [];

    /// <summary>What each request asked for, with its query.</summary>
    public List<string> Paths { get; } = [];

    /// <summary>Hangs up at once.</summary>
    public void Dispose()
    {
        _listener.Dispose();
        _client?.Dispose();
    }

    /// <summary>
    /// What is wrong with the next answer: "missing", "empty", "wrong", "cut" short, a "stall", a web "page", or the "whole"
    /// file where a part was asked for.
    /// </summary>
    public void Spoil(string fault) => _fault = fault;

    private void Serve(byte[] file)
    {
        while (true)
        {
            try
            {
                using (_client = _listener.AcceptTcpClient())
                    Answer(_client.GetStream(), file, Interlocked.Exchange(ref _fault, ""));
            }
            catch (IOException)
            {
                // The client has hung up.
            }
            catch (Exception error) when (error is SocketException or InvalidOperationException)
            {
                return;
            }
        }
    }

    private void Answer(NetworkStream stream, byte[] file, string fault)
    {
        using var reader = new StreamReader(stream);
        Paths.Add(reader.ReadLine()?.Split(' ')[1] ?? "");
        var from = 0;
        while (reader.ReadLine() is { Length: > 0 } line)
        {
            if (line.Split("bytes=") is [_, var range]) from = int.Parse(range.TrimEnd('-'), null);
        }

        Starts.Add(from);
        var body = fault switch
        {
            "whole" => file,
            "wrong" or "missing" or "page" => new byte[file.Length - from],
            "empty" => [],
            _ => file[from..],
        };
        var status = fault switch { "missing" => "404 Not Found", "whole" or "page" => "200 OK", _ => "206 Partial Content" };
        var type = fault == "page" ? "text/html" : "application/octet-stream";
        stream.Write(Encoding.ASCII.GetBytes(
            $"HTTP/1.1 {status}\r\nConnection: close\r\nContent-Type: {type}\r\nContent-Length: {body.Length}\r\n\r\n"));
        foreach (var piece in (fault is "cut" or "stall" ? body[..2000] : body).Chunk((file.Length / Pieces) + 1))
        {
            if (fault == "") Pace?.Wait();
            stream.Write(piece);
        }

        if (fault == "stall") reader.Read();
    }
}
