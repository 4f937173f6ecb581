using System.Diagnostics;
using System.Security.Cryptography;

namespace orvel.game;

/// <summary>Lets scripts play as if a room did not come with the game: a server on this machine has it.</summary>
public sealed class DownloadScriptSteps : ScriptStepBook
{
    private const int Size = 10 << 20;

    /// <summary>Only what hangs takes so long.</summary>
    private static readonly TimeSpan _patience = TimeSpan.FromMinutes(2);

    protected override string Help => """
          miss AREA                as the first step: this room is still on a server, which sends nothing yet
          serve PERCENT            let it send so much more of the room, and wait until that is here
          set server-fault KIND    spoil its next answer: missing, empty, wrong, cut, stall, page, whole; after "gone" none comes
          set network Wifi|CarrierData|Unknow  the kind of network that the machine has
        """;

    private static AssetBundleManager Bundles => AssetBundleManager.Instance;

    private static FileServer Server =>
        World.Current.TryGetSingle<FileServer>(out var server) ? server : throw new ArgumentException("No room is missing.");

    protected override void AddTo(ScriptSteps steps)
    {
        steps.Add("miss", words => Miss(Only(words)));
        steps.Add("serve", words => Serve(Number(Only(words))));
        steps.AddSwitch("server-fault", static fault =>
        {
            if (fault == "gone") Server.Dispose();
            else Server.Spoil(fault);
        });
        steps.AddSwitch("network", static kind =>
        {
            NetworkStatus.Instance.Reachability = () => Enum.Parse<NetworkStatusConnectType>(kind);
            NetworkStatus.Instance.UpdateConnectType();
        });
    }

    private static IEnumerator<Wait?> Miss(string area)
    {
        // The same bytes at each start, so that a room that has come in part goes on coming.
        var room = new byte[Size];
        new Random(1).NextBytes(room);
        var server = new FileServer(room, "") { Pace = new(0) };
        World.Current.SetSingle(server);
        Bundles.Host = server.Url;

        var name = $"big-{area.ToLowerInvariant()}prefab.ab";
        Directory.CreateDirectory(Bundles.GetCurrentAssetFile(null));
        var entry = $$"""{"name":"{{name}}","size":{{Size}},"hash":"{{Convert.ToHexString(MD5.HashData(room))}}"}""";
        Amend("bigmap.dat", files => files.Need("assets").Add(CustomJSON.Deserialize(entry, false)));
        Amend("bigitem.dat", needs => needs.Need("assets").Add(AreaItem.UnlockResourcePath(area), name));
        yield break;
    }

    /// <summary>The manifest that came with the game stays as it is: one beside what was fetched takes its place.</summary>
    private static void Amend(string manifest, Action<CustomJSONObject> change)
    {
        var packed = File.ReadAllText(Bundles.GetPackAssetFile(manifest));
        var json = CustomJSON.Deserialize(Crypter.DecryptBase64StringToString(packed, BuildKeys.Manifest), false)!;
        change(json);
        var amended = Crypter.EncryptToBase64String(json.ToString(), BuildKeys.Manifest);
        File.WriteAllText(Bundles.GetCurrentAssetFile(manifest), amended);
    }

    /// <summary>The network takes its time, however fast the game runs.</summary>
    private static IEnumerator<Wait?> Serve(int percent)
    {
        var pace = Server.Pace!;
        pace.Release(percent * FileServer.Pieces / 100);
        for (var watch = Stopwatch.StartNew(); pace.CurrentCount > 0 && !Bundles.IsMissingAssetsDownloadComplete();)
        {
            if (watch.Elapsed > _patience) throw new ArgumentException("Nobody takes it.");
            Thread.Sleep(10);
            yield return null;
        }
    }
}
