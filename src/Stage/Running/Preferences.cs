using System.Globalization;
using System.Text.Json;

namespace Stage;

/// <summary>Small settings of this player on this machine, by key. <see cref="Save"/> writes them to the data folder.</summary>
public sealed class Preferences
{
    private readonly string _path;
    private Task<string?> _writing = Task.FromResult<string?>(null);
    private byte[]? _newest;
    private SortedDictionary<string, string> _values = [];
    private string? _obstacle;

    public Preferences()
    {
        _path = Path.Combine(World.Current.Folders.Data, "preferences.json");
        Load();
    }

    /// <summary>The preferences of this thread's world.</summary>
    public static Preferences Current => World.Current.Single<Preferences>();

    public bool HasKey(string key) => _values.ContainsKey(key);

    public string GetString(string key, string def = "") => _values.GetValueOrDefault(key, def);

    public int GetInt(string key, int def = 0) =>
        int.TryParse(_values.GetValueOrDefault(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
            ? number
            : def;

    public void SetString(string key, string value) => _values[key] = value;

    public void SetInt(string key, int value) => _values[key] = value.ToString(CultureInfo.InvariantCulture);

    public void DeleteKey(string key) => _values.Remove(key);

    /// <summary>
    /// Why the file can't be opened, or nothing. It may be perfectly good, so until it opens nothing is written to it. Each call
    /// tries again.
    /// </summary>
    public string? WhyShut()
    {
        if (_obstacle != null) Load();
        return _obstacle;
    }

    /// <summary>Writes them as they are now, beside the game: no frame waits for the disk.</summary>
    public void Save()
    {
        if (_obstacle != null) return;
        if (_writing.IsCompleted) TellProblem();
        var bytes = _newest = JsonSerializer.SerializeToUtf8Bytes(_values);
        _writing = _writing.ContinueWith(_ => Write(bytes), TaskScheduler.Default);
    }

    /// <summary>Waits until all that was saved is written.</summary>
    public void Flush() => TellProblem();

    private void TellProblem()
    {
        if (_writing.Result is { } problem) Log.Error($"The preferences can't be written to {_path}: {problem}");
        _writing = Task.FromResult<string?>(null);
    }

    /// <summary>Returns what went wrong. Of several that wait, the last is enough.</summary>
    private string? Write(byte[] bytes)
    {
        if (bytes != _newest) return null;
        try
        {
            SafeFile.Write(_path, bytes);
            return null;
        }
        catch (Exception error)
        {
            return error.Message;
        }
    }

    private void Load()
    {
        _obstacle = null;
        try
        {
            if (File.Exists(_path))
            {
                _values = JsonSerializer.Deserialize<SortedDictionary<string, string>>(File.ReadAllBytes(_path)) ?? [];
            }
        }
        catch (JsonException error)
        {
            Log.Error(
                $"The preferences in {_path} can't be read, so they start anew; the old file is "
                    + $"kept as {_path}.damaged. {error.Message}");
            SafeFile.TryRename(_path, _path + ".damaged");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The preferences can't be opened: {error.Message}");
            _obstacle = error.Message;
        }
    }
}
