using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Audio;

namespace Stage.MonoGame;

/// <summary>
/// The sounds that were read. One thread in the background reads them one after the other, and opens the sound card first; music
/// is unpacked beside it.
/// </summary>
internal sealed class SoundShelf : IDisposable
{
    /// <summary>Longer ones are read anew each time: they take room, and nobody waits for them.</summary>
    private const double KeptSeconds = 12;

    private readonly Dictionary<AudioClip, Task<SoundEffect?>> _sounds = [];
    private readonly Lock _card = new();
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
        if (clip.IsPacked) return _sounds[clip] = Task.Run(() => Read(clip));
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
            lock (_card)
            {
                if (_isBroken) return null;
                SoundEffect.Initialize();
            }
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
            if (!clip.IsPacked)
            {
                lock (_card) return SoundEffect.FromStream(file);
            }

            var bytes = MemoryMarshal.AsBytes(OggMusic.Unpack(file, out var rate).AsSpan()).ToArray();
            lock (_card) return new(bytes, rate, AudioChannels.Stereo);
        }
        catch (Exception fault)
        {
            Problems.Enqueue($"The sound {clip.Path} can't be played: {fault.Message}");
            return null;
        }
    }
}
