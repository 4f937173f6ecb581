namespace orvel.game;

/// <summary>What has to outlast the program: the purchase that is under way, and those whose awards are not saved yet.</summary>
public sealed class PendingPurchases
{
    public const string FileName = "qkpm.bin";

    private const string KeyPreference = "purchaseFileKey";

    /// <summary>The store's id of what is being bought; empty for nothing.</summary>
    public string Key { get; set; } = "";

    public string SourceVia { get; set; } = "";

    public List<PaidPurchase> Paid { get; } = [];

    private static string FilePath => Path.Combine(World.Current.Folders.Data, FileName);

    /// <summary>Nobody else reads the file, so a build without a key makes one for each installation.</summary>
    private static string DataKey
    {
        get
        {
            if (BuildKeys.Purchase.Length > 0) return BuildKeys.Purchase;
            var preferences = Preferences.Current;
            if (!preferences.HasKey(KeyPreference))
            {
                preferences.SetString(KeyPreference, Guid.NewGuid().ToString("N"));
                preferences.Save();
            }

            return preferences.GetString(KeyPreference);
        }
    }

    /// <summary>A damaged file is named and set aside.</summary>
    public void Load()
    {
        Key = "";
        SourceVia = "";
        Paid.Clear();

        // A draft that is whole is the newer one: the program ended before it could take the list's place.
        if ((Read(SafeFile.DraftOf(FilePath)) ?? Read(FilePath)) is not { } json)
        {
            if (FileUtil.ReadAllBytes(FilePath) is not { Length: > 0 }) return;
            GameDebug.LogError($"The list of open purchases {FilePath} can't be read and is set aside.");
            SaveFile.SetAside(FilePath);
            return;
        }

        Key = Text(json.Get("currPurchaseKey"));
        SourceVia = Text(json.Get("currPurchaseSourceVia"));
        Paid.AddRange(JsonSets.Members(json.Get("paid")).Select(paid => PaidPurchase.Read(paid.Key, paid.Value)));

        static string Text(CustomJSONObject? value) => value?.o as string ?? "";

        static CustomJSONObject? Read(string file) => FileUtil.ReadAllBytes(file) is { Length: > 0 } bytes
            && StringUtil.DeserializeFromStringToQKJson(Crypter.DecryptToString(bytes, DataKey)) is { isDict: true } json
            ? json
            : null;
    }

    public void Save()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("currPurchaseKey", Key);
        json.Add("currPurchaseSourceVia", SourceVia);
        if (Paid.Count > 0)
        {
            json.Add("paid", JsonSets.Write(Paid.ToDictionary(paid => paid.Receipt), paid => paid.SerializeToJson()));
        }

        FileUtil.SafeWriteAllBytes(FilePath, Crypter.Encrypt(json.ToString(), DataKey));
    }
}
