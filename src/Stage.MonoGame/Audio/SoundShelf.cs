using System.Buffers;
using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Audio;

namespace Stage.MonoGame;

/// <summary>
/// The sounds that were read. One thread in the background reads them one after the other, and opens the sound card first; music
/// is read beside it.
/// </summary>
internal sealed class SoundShelf : IDisposable
{
    /// <summary>Longer music is read while it plays.</summary>
    private const double KeptSeconds = 12;

    private readonly Dictionary<AudioClip, Task<Sound?>> _sounds = [];
    private readonly Lock _card = new();
    private Task _last = Task.CompletedTask;
    private volatile bool _isBroken;
    private volatile bool _isClosed;

    /// <summary>There is no sound card that plays.</summary>
    public bool IsBroken => _isBroken;

    /// <summary>What went wrong in the background.</summary>
    public ConcurrentQueue<string> Problems { get; } = [];

    /// <summary>The sound, once it is read; nothing where it can't be.</summary>
    public Task<Sound?> Fetch(AudioClip clip)
    {
        if (_sounds.TryGetValue(clip, out var known)) return known;
        if (clip.IsMusic)
        {
            var music = Task.Run(() => Read(clip));
            return clip.Length > KeptSeconds ? music : _sounds[clip] = music;
        }

        var read = _last.ContinueWith(_ => Read(clip), TaskScheduler.Default);
        _last = read;
        return _sounds[clip] = read;
    }

    public void Dispose()
    {
        _isClosed = true;
        _last.Wait();
        foreach (var sound in _sounds.Values) sound.Result?.Dispose();
        _sounds.Clear();
    }

    private Sound? Read(AudioClip clip)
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
            if (clip.IsMusic && clip.Length > KeptSeconds) return new StreamedSound(clip);
            using var reader = new OggReader(clip.Open);
            var size = reader.Samples * sizeof(short);

            // The sound card keeps a copy. An array for each sound of a level would be 50 MB of garbage.
            var bytes = ArrayPool<byte>.Shared.Rent(size);
            var samples = MemoryMarshal.Cast<byte, short>(bytes.AsSpan(0, size));
            reader.Read(samples);
            foreach (ref var sample in samples)
            {
                sample = (short)Math.Clamp(sample * WholeSound.Raised, short.MinValue, short.MaxValue);
            }

            SoundEffect effect;
            lock (_card) effect = new(bytes, 0, size, reader.Rate, (AudioChannels)reader.Channels, 0, 0);
            ArrayPool<byte>.Shared.Return(bytes);
            return new WholeSound(effect);
        }
        catch (Exception fault)
        {
            Problems.Enqueue($"The sound {clip.Path} can't be played: {fault.Message}");
            return null;
        }
    }
}
