/*
 * Reads and writes a service address and a public key as one JSON file in a folder the caller
 * names. Reading ends in two blank settings when there is no usable file, and writing replaces the
 * file whole.
 */
namespace Velkit;

/// <summary>Where grants come from, and whose signature counts. The grant service leaves them in the player's folder.</summary>
public sealed record GrantSettings(string BaseUrl, string PublicKey)
{
    private const string FileName = "developer.json";

    public static GrantSettings Read(string folder)
    {
        var file = Path.Combine(folder, FileName);
        // A missing file gives the blanks silently; only unusable content is logged.
        if (!File.Exists(file)) return new("", "");
        if (StringUtil.DeserializeFromStringToQKJson(FileUtil.ReadAllText(file)) is { isDict: true } json)
            return new(json.GetString("baseUrl", ""), json.GetString("publicKey", ""));
        Log.Warning($"{file} is no JSON object, so nobody is let into developer mode.");
        return new("", "");
    }

    public void Write(string folder)
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("baseUrl", BaseUrl);
        json.Add("publicKey", PublicKey);
        Directory.CreateDirectory(folder);
        File.WriteAllText(Path.Combine(folder, FileName), CustomJSON.Serialize(json, false));
    }
}
