/*
 * Holds all values as text in one sorted dictionary; numbers are converted on the way in and out.
 * The constructor loads the file once, and later reads come from memory. Set, Remove and Clear
 * change the dictionary and then rewrite the whole file through Save. File errors that are caught
 * go to the log, and the program carries on with what is in memory.
 */
using System.Text.Json;

namespace Stage;

/// <summary>Small values by name that outlive the program. Every change is saved at once.</summary>
public sealed class Preferences
{
    private static readonly JsonSerializerOptions Readable = new() { WriteIndented = true };

    private readonly string? file;
    private readonly SortedDictionary<string, string> values;

    /// <summary>Reads the file if it is there. Without a file the values live in memory only.</summary>
    public Preferences(string? file)
    {
        this.file = file;
        values = new(Read(file), StringComparer.Ordinal);
    }

    public bool Has(string key) => values.ContainsKey(key);

    public string GetText(string key, string fallback = "") => values.GetValueOrDefault(key, fallback);

    /// <summary>
    /// Stored text that isn't a whole number, such as 1.5, gives the fallback too.
    /// </summary>
    public int GetInt(string key, int fallback = 0) => int.TryParse(GetText(key), out var value) ? value : fallback;

    public float GetFloat(string key, float fallback = 0) => float.TryParse(GetText(key), out var value) ? value : fallback;

    public void Set(string key, string value)
    {
        // An equal value returns early, so setting the same thing repeatedly doesn't touch the
        // disk.
        if (values.TryGetValue(key, out var old) && old == value) return;
        values[key] = value;
        Save();
    }

    public void Set(string key, int value) => Set(key, value.ToString());

    public void Set(string key, float value) => Set(key, value.ToString("R"));

    public void Remove(string key)
    {
        if (values.Remove(key)) Save();
    }

    public void Clear()
    {
        values.Clear();
        Save();
    }

    private static Dictionary<string, string> Read(string? file)
    {
        // Exists is false for null as well, so a memory-only instance starts empty here.
        if (!File.Exists(file)) return [];
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(file)) ?? [];
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"The preferences in {file} can't be read and start anew; the old file is kept as {file}.damaged. {error.Message}");
            // Must happen before the next Save, which would overwrite the unreadable file.
            SetAside(file);
            return [];
        }
    }

    private static void SetAside(string file)
    {
        try
        {
            File.Move(file, file + ".damaged", overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{file} can't be set aside: {error.Message}");
        }
    }

    /// <summary>Writes beside the old file first, so that a crash leaves one of them whole.</summary>
    private void Save()
    {
        if (file == null) return;
        try
        {
            // The full path is taken first because a bare file name has no directory part.
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
            File.WriteAllText(file + ".new", JsonSerializer.Serialize(values, Readable));
            // The new file lies in the same folder, so the move is a rename and not a copy across
            // drives.
            File.Move(file + ".new", file, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The change stays in memory, and the next Save writes it along with everything else.
            Log.Error($"The preferences can't be written to {file}: {error.Message}");
        }
    }
}
