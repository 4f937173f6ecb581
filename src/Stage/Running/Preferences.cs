using System.Globalization;
using System.Text.Json;

namespace Stage;

/// <summary>Small settings of this player on this machine, by key. <see cref="Save"/> writes them to the data folder.</summary>
public sealed class Preferences
{
    private readonly string path;
    private readonly SortedDictionary<string, string> values;

    public Preferences()
    {
        path = Path.Combine(World.Current.Folders.Data, "preferences.json");
        values = Load() ?? [];
    }

    /// <summary>The preferences of this thread's world.</summary>
    public static Preferences Current => World.Current.Single<Preferences>();

    public bool HasKey(string key) => values.ContainsKey(key);

    public string GetString(string key, string def = "") => values.GetValueOrDefault(key, def);

    public int GetInt(string key, int def = 0) =>
        int.TryParse(values.GetValueOrDefault(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : def;

    public float GetFloat(string key, float def = 0) =>
        float.TryParse(values.GetValueOrDefault(key), NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : def;

    public void SetString(string key, string value) => values[key] = value;

    public void SetInt(string key, int value) => values[key] = value.ToString(CultureInfo.InvariantCulture);

    public void SetFloat(string key, float value) => values[key] = value.ToString(CultureInfo.InvariantCulture);

    public void DeleteKey(string key) => values.Remove(key);

    public void DeleteAll() => values.Clear();

    public void Save()
    {
        try
        {
            File.WriteAllBytes(path + "_temp", JsonSerializer.SerializeToUtf8Bytes(values));
            File.Move(path + "_temp", path, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The preferences can't be written to {path}: {error.Message}");
        }
    }

    private SortedDictionary<string, string>? Load()
    {
        if (!File.Exists(path)) return null;
        try
        {
            return JsonSerializer.Deserialize<SortedDictionary<string, string>>(File.ReadAllBytes(path));
        }
        catch (Exception error) when (error is IOException or JsonException or UnauthorizedAccessException)
        {
            Log.Error($"The preferences in {path} can't be read, so they start anew; the old file is kept as {path}.damaged. {error.Message}");
            File.Move(path, path + ".damaged", overwrite: true);
            return null;
        }
    }
}
