/*
 * Checks who gets the developer tools, from the tapped code through the grant service to the grant
 * kept in the data folder. The worlds and services of a test share one temporary folder, so a
 * second start finds what the first has stored. FreePort also serves the tests of the file server.
 */
using System.Net;
using System.Net.Sockets;
using Game.Tests.Startup;
using GrantService;

namespace Game.Tests.Workshop;

public sealed class GateTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("kestrand-gate").FullName;

    public void Dispose() => Directory.Delete(_folder, true);

    [Fact]
    public void The_tapped_code_brings_a_grant_that_opens_the_tools_at_the_next_start()
    {
        using var service = new GrantServer(Path.Combine(_folder, "service"), FreePort(), () => DateTime.UtcNow.AddYears(50));
        // The world reads the service's address and public key from this folder, so they are
        // written before it starts.
        service.Settings.Write(_folder);
        using (var asking = Start())
        {
            CheatPanel.Show();
            asking.Run(0.5);
            Assert.Null(Cheat.Current);
            Assert.Null(SingleObject.Get<CheatPanel>());

            // A tap that is too long ago belongs to no code.
            var driver = new WorldDriver(asking);
            driver.Tap("100,50");
            driver.Wait(3.1);
            // The screen counts as strips 640 wide, one for each digit from 1: digit 1 is tapped
            // at x = 5, digit 2 at 645 and digit 3 at 1285.
            foreach (var digit in service.Code) driver.Tap($"{((digit - '1') * 640) + 5},50");
            // The answer comes over a real connection, so the wait goes by real time and not by
            // the world's.
            RealTime.Until(asking, () => VaxoCheat.Authorized);
            Assert.True(GameConfig.useCheatServer);
            asking.Run(0.5);
            Assert.NotNull(asking.Scenes.FindComponent<Alert>());
        }

        using var again = Start();
        Assert.True(Cheat.Current!.Object.IsActive);
        Assert.True(VaxoCheat.Instance.DeleteLocalDataFile());
        // The first deletion also ends the permission. The second has nothing left to delete and
        // gives false.
        Assert.Equal((false, false), (VaxoCheat.Authorized, VaxoCheat.Instance.DeleteLocalDataFile()));
    }

    [Theory]
    [InlineData("sound", true)]
    [InlineData("forged", false)]
    [InlineData("prolonged", false)]
    [InlineData("expired", false)]
    [InlineData("another user's", false)]
    [InlineData("rubbish", false)]
    public void A_stored_grant_is_checked(string kind, bool isAccepted)
    {
        using var key = Grant.NewKey();
        using var other = Grant.NewKey();
        using var world = new World { Folders = { Data = _folder } };
        new GrantSettings("", Grant.PublicPartOf(key)).Write(_folder);
        var user = UserModel.GetUniqueID();
        var now = world.Clock.UtcNow;
        var sound = Grant.Sign(key, VaxoCheat.appId, user, now.AddDays(1));
        var expired = Grant.Sign(key, VaxoCheat.appId, user, now.AddSeconds(-1));
        Assert.Equal(isAccepted, VaxoCheat.Instance.CheckAuthor(kind switch
        {
            "sound" => sound,
            "forged" => Grant.Sign(other, VaxoCheat.appId, user, now.AddDays(1)),
            "prolonged" => string.Join('\n', [.. sound.Split('\n')[..3], expired.Split('\n')[3]]),
            "expired" => expired,
            "another user's" => Grant.Sign(key, VaxoCheat.appId, "somebody", now.AddDays(1)),
            _ => sound[..^9] + "?",
        }));
    }

    /// <summary>
    /// Some of these are not valid JSON, one is a list instead of an object, and the last is well
    /// formed with an address and a key that cannot be used. Start must still reach the play button
    /// each time.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("""{ "baseUrl": http://127.0.0.1:8000 }""")]
    [InlineData("""{ "publicKey": 12.5.3 }""")]
    [InlineData("""["publicKey"]""")]
    [InlineData("""{ "baseUrl": "nowhere", "publicKey": "no key" }""")]
    public void A_slip_in_the_settings_lets_nobody_in_and_stops_nothing(string settings)
    {
        File.WriteAllText(Path.Combine(_folder, "developer.json"), settings);
        File.WriteAllText(Path.Combine(_folder, "author.db"), "a grant");
        using var world = Start();
        VaxoCheat.Instance.TryGetAuth();
        Assert.False(VaxoCheat.Authorized);
    }

    [Fact]
    public async Task The_service_refuses_a_wrong_code_and_keeps_its_key()
    {
        // Both services use one folder, and equal public keys show that the second took over the
        // key of the first instead of making its own.
        using var first = new GrantServer(_folder, FreePort(), () => DateTime.UtcNow);
        using var second = new GrantServer(_folder, FreePort(), () => DateTime.UtcNow);
        using var client = new HttpClient(new SocketsHttpHandler { UseProxy = false });
        var reply = await client.GetAsync(
            $"{first.Settings.BaseUrl}?appId={VaxoCheat.appId}&id=me&code=4", TestContext.Current.CancellationToken);
        Assert.Equal((HttpStatusCode.Forbidden, first.Settings.PublicKey), (reply.StatusCode, second.Settings.PublicKey));
    }

    /// <summary>One below those that systems give to connections, so that none takes it before the server does.</summary>
    internal static int FreePort()
    {
        while (true)
        {
            try
            {
                // Binding shows that the port, from 10000 to 31999, is free. The probe is disposed
                // on return, which gives it up to the caller; a taken port throws, and another is
                // tried.
                using var probe = new TcpListener(IPAddress.Loopback, Random.Shared.Next(10_000, 32_000));
                probe.Start();
                return ((IPEndPoint)probe.LocalEndpoint).Port;
            }
            catch (SocketException)
            {
                // It is taken.
            }
        }
    }

    /// <summary>
    /// Runs the full start of the workshop on the shared folder and returns once the play button is
    /// there, so that stored settings and grants have had their effect. The caller disposes of the
    /// world.
    /// </summary>
    private World Start()
    {
        var world = new World { Log = { Rethrows = true }, Folders = { Data = _folder } };
        WorkshopStart.Run(world, FileAssetStore.Find());
        Assert.True(new WorldDriver(world).Until("Btn_Play", 60));
        return world;
    }
}
