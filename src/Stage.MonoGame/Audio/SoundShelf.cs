using System.Collections.Concurrent;
using Microsoft.Xna.Framework.Audio;

namespace Stage.MonoGame;

/// <summary>The sounds that were read. One thread in the background reads them one after the other, and opens the sound card first.</summary>
internal sealed class SoundShelf : IDisposable
{
    /// <summary>Longer ones are read anew each time: they take room, and nobody waits for them.</summary>
    private const double KeptSeconds = 12;

    private readonly Dictionary<AudioClip, Task<SoundEffect?>> _sounds = [];
    private Task _last = Task.CompletedTask;
    private volatile bool _isBroken;
    private volatile bool _isClosed;

    /// <summary>There is no sound card that plays.</summary>
    public bool IsBroken => _isBroken;

    /// <summary>What went wrong in the background.</summary>
    public ConcurrentQueue<string> Problems { get; } = [];

    /// <summary>The sound, once it is read; nothing where it can't be.</summary>
    public Task<SoundEffect?> Fetch(AudioClip clip)
    {
        if (_sounds.TryGetValue(clip, out var known)) return known;
        var read = _last.ContinueWith(_ => Read(clip), TaskScheduler.Default);
        _last = read;
        return _sounds[clip] = read;
    }

    /// <summary>Nobody plays this clip any more.</summary>
    public void PutBack(AudioClip clip)
    {
        if (clip.Length < KeptSeconds || !_sounds.TryGetValue(clip, out var sound) || !sound.IsCompleted) return;
        _sounds.Remove(clip);
        sound.Result?.Dispose();
    }

    public void Dispose()
    {
        _isClosed = true;
        _last.Wait();
        foreach (var sound in _sounds.Values) sound.Result?.Dispose();
        _sounds.Clear();
    }

    private SoundEffect? Read(AudioClip clip)
    {
        if (_isBroken || _isClosed) return null;
        try
        {
            SoundEffect.Initialize();
        }
        catch (Exception fault)
        {
            // The library and its drivers throw all kinds of things; none of them is worth a game.
            _isBroken = true;
            Problems.Enqueue($"There is no sound, since no sound card can be used: {fault.Message}");
            return null;
        }

        try
        {
            using var file = clip.Open();
            return SoundEffect.FromStream(file);
        }
        catch (Exception fault)
        {
            Problems.Enqueue($"The sound {clip.Path} can't be played: {fault.Message}");
            return null;
        }
    }
}
