namespace Velkit;

/// <summary>
/// The gate to developer mode. It is open while it holds a grant that was signed for this device and has not run out.
/// </summary>
public sealed class VaxoCheat : Singleton<VaxoCheat>
{
    public const string appId = "kestrand";
    public const int codeCount = 10;

    private const string LocalFileName = "author.db";
    private const string RemoteCheckBase = "https://";
    private const int RemoteCheckBaseCode = 4172093;

    /// <summary>A player who merely taps fast makes codes too.</summary>
    private const double SecondsBetweenRequests = 10;

    private GrantSettings _settings = new("", "");
    private string? _grantOfThisRun;
    private string _code = "";
    private bool _dirty;
    private double _nextRequest;

    public static bool Authorized => DevTools.Current.IsDeveloper;

    /// <summary>The tap code to ask for a grant with.</summary>
    public string Code
    {
        get => _code;
        set
        {
            _code = value;
            _dirty = true;
        }
    }

    private static string UserId => UserModel.GetUniqueID();

    private string GrantFile => Path.Combine(World.Folders.Data, LocalFileName);

    /// <summary>Takes the state from the stored grant. This is where a run begins, so it counts as no change.</summary>
    public void TryLocalGetAuth()
    {
        DevTools.Current.BeginAs(CheckAuthor(_grantOfThisRun ?? GetLocalAuthor()));
        if (!Authorized) return;
        TestPublisher.Switch(true);
        _ = GamePlayTracker.Instance;
        Cheat.Create();
    }

    /// <summary>For scripts: a grant under a key that is forgotten at once. Neither is stored.</summary>
    public void GrantThisRun(bool isGranted)
    {
        using var key = Grant.NewKey();
        _settings = new("", Grant.PublicPartOf(key));
        _grantOfThisRun = isGranted ? Grant.Sign(key, appId, UserId, World.Clock.UtcNow.AddDays(1)) : "";
        TryLocalGetAuth();
        Cheat.Current?.UpdateActive();
    }

    public bool CheckAuthor(string? res) =>
        !string.IsNullOrEmpty(res) && Grant.Holds(res, _settings.PublicKey, appId, UserId, World.Clock.UtcNow);

    public string GetUrl() =>
        $"{_settings.BaseUrl}?appId={appId}&id={Uri.EscapeDataString(UserId)}&code={Uri.EscapeDataString(_code)}";

    /// <summary>Where a service without queries would keep this device's grant.</summary>
    public static string GetAuthorBase() => $"{RemoteCheckBase}/{RemoteCheckBaseCode}/{appId}{Uri.EscapeDataString(UserId)}";

    /// <summary>Asks at once. The code travels in the clear only within this machine.</summary>
    public void TryGetAuth()
    {
        _dirty = false;
        _nextRequest = World.Clock.Real + SecondsBetweenRequests;
        if (Uri.TryCreate(_settings.BaseUrl, UriKind.Absolute, out var service)
            && (service.IsLoopback || service.Scheme == Uri.UriSchemeHttps))
            StartRoutine(AskForGrant());
    }

    public bool DeleteLocalDataFile()
    {
        if (!File.Exists(GrantFile)) return false;
        File.Delete(GrantFile);
        ChangeAuthorized(false);
        return true;
    }

    protected override void OnCreated()
    {
        _settings = GrantSettings.Read(World.Folders.Data);
        Object.AddComponent<VaxoCheatView>();
    }

    protected override void OnUpdate(float delta)
    {
        if (_dirty && _code.Length > 0 && World.Clock.Real >= _nextRequest) TryGetAuth();
    }

    private static void ChangeAuthorized(bool authorized)
    {
        DevTools.Current.IsDeveloper = authorized;
        Cheat.Current?.UpdateActive();
    }

    private string? GetLocalAuthor() => File.Exists(GrantFile) ? FileUtil.SafeReadAllText(GrantFile) : null;

    private IEnumerator<Wait?> AskForGrant()
    {
        var reply = new WebAnswer(GetUrl());
        yield return reply;
        if (!CheckAuthor(reply.Text)) yield break;
        FileUtil.SafeWriteAllText(GrantFile, reply.Text!);
        ChangeAuthorized(true);
    }
}
