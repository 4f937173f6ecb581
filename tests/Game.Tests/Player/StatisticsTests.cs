/*
 * Checks the posts StatisticsManager sends by listening on a loopback port and reading the raw
 * HTTP. Both tests start the listener before they set Host, because port 0 only becomes a real
 * port number then. NextPost takes one connection, returns its request line and body as one text,
 * and answers it.
 */
using System.Net;
using System.Net.Sockets;
using Game.Tests.Startup;

namespace Game.Tests.Player;

public sealed class StatisticsTests : UserTestBase
{
    [Fact]
    public void Forms_are_posted_only_to_a_host()
    {
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        World.SetSingle<IPublisherServices>(new Publisher());
        // Host has not been set yet, so this use must send nothing: the first post read below is
        // the one for Stripe.
        User.ReduceProp(PropsType.Spoon, 3, TrackGotSource.none);

        StatisticsManager.Instance.Host = $"http://{server.LocalEndpoint}";
        User.ReduceStartProp(StartPropType.Stripe, 3, TrackGotSource.none);
        Assert.Equal(
            "POST //api/Dot/LevelPopCountVer HTTP/1.1 appid=5&uid=a+%26+b&level_id=1&version=8&pop_name=Stripe&pop_num=3",
            NextPost(server));

        StatisticsManager.Instance.startUploadStartLevelVer(12);
        Assert.Equal(
            "POST //api/Dot/StartLevelVer HTTP/1.1 appid=5&uid=a+%26+b&level_id=12&level_name=level_12&version=8",
                NextPost(server));
    }

    [Fact]
    public void An_answer_that_would_fill_the_memory_is_not_waited_for()
    {
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        StatisticsManager.Instance.Host = $"http://{server.LocalEndpoint}";
        StatisticsManager.Instance.startUploadStartLevelVer(12);
        Assert.True(server.Server.Poll(RealTime.Limit, SelectMode.SelectRead));
        using var client = server.AcceptTcpClient();
        client.ReceiveTimeout = 10_000;
        var request = client.GetStream();
        // Announces 2,000,000,000 bytes and sends none of them. CopyTo returns only when the other
        // side closes, and a read that waits longer than 10 seconds throws, so the test can't
        // hang.
        request.Write("HTTP/1.1 200 OK\r\nContent-Length: 2000000000\r\n\r\n"u8);

        // It ends when the game hangs up.
        request.CopyTo(Stream.Null);
    }

    private static string NextPost(TcpListener server)
    {
        Assert.True(server.Server.Poll(RealTime.Limit, SelectMode.SelectRead));
        using var client = server.AcceptTcpClient();
        using var reader = new StreamReader(client.GetStream());
        var head = new List<string>();
        while (reader.ReadLine() is { Length: > 0 } line) head.Add(line);
        // The sender keeps the connection open for its answer, so the body is measured by its
        // length, not by the end of the stream. Bytes and characters agree because the escaped
        // form is ASCII.
        var body = new char[int.Parse(head.Single(line => line.StartsWith("Content-Length", StringComparison.Ordinal))
            .Split(' ')[1])];
        reader.ReadBlock(body);
        client.GetStream().Write("HTTP/1.1 204 No Content\r\nConnection: close\r\n\r\n"u8);
        return $"{head[0]} {new string(body)}";
    }

    private sealed class Publisher : IPublisherServices
    {
        /// <summary>
        /// The answer to 11 has a space and an ampersand to show the escaping: it is posted as
        /// a+%26+b.
        /// </summary>
        public string GetConfigValue(int number) => number switch { 1 => "5", 11 => "a & b", _ => $"{number}" };

        public bool HasVideo(string placement) => false;

        public void ShowVideo(string placement, Action<ServiceAnswer> answered) => answered(ServiceAnswer.Failed);

        public void ShowInterstitial(string placement)
        {
        }
    }
}
