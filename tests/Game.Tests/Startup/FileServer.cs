/*
 * Answers plain HTTP requests for one byte array, one connection at a time, on a background thread
 * that the constructor starts. Serve accepts and Answer reads the headers, notes the offset and
 * replies, spoiling only the first connection. Dispose stops the listener, which makes the waiting
 * accept throw and so ends the thread.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Game.Tests.Startup;

/// <summary>Serves one file on loopback, and misbehaves at the first request.</summary>
public sealed class FileServer : IDisposable
{
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);

    public FileServer(byte[] file, string fault)
    {
        // Port 0 lets the system choose, so Url has a usable port only once the listener has
        // started.
        _listener.Start();
        new Thread(() => Serve(file, fault)) { IsBackground = true }.Start();
    }

    public string Url => $"http://{_listener.LocalEndpoint}/";

    /// <summary>The first byte that each request asked for.</summary>
    public List<int> Starts { get; } = [];

    public void Dispose() => _listener.Dispose();

    private void Serve(byte[] file, string fault)
    {
        // The fault is cleared after the first pass, even if that pass ended in an IOException.
        for (; ; fault = "")
        {
            try
            {
                using var client = _listener.AcceptTcpClient();
                Answer(client.GetStream(), file, fault);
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
        var from = 0;
        while (reader.ReadLine() is { Length: > 0 } line)
        {
            // A header with bytes=1000- gives 1000; without one the answer starts at 0. Only
            // open-ended ranges can be read.
            if (line.Split("bytes=") is [_, var range]) from = int.Parse(range.TrimEnd('-'), null);
        }

        Starts.Add(from);
        var body = fault switch { "whole" => file, "wrong" or "missing" => new byte[file.Length - from], "empty" => [], _ => file[from..] };
        var status = fault switch { "missing" => "404 Not Found", "whole" => "200 OK", _ => "206 Partial Content" };
        // The length is that of the full body, so a cut answer of 19000 bytes announces 19000 and
        // delivers 2000.
        stream.Write(Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nConnection: close\r\nContent-Length: {body.Length}\r\n\r\n"));
        stream.Write(fault is "cut" or "stall" ? body[..2000] : body);
        // This blocks until the client hangs up, which keeps the connection open and silent.
        if (fault == "stall") reader.Read();
    }
}
