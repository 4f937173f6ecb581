using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Audio;

namespace Stage.MonoGame;

/// <summary>A long piece for one voice, unpacked while it plays: whole, it would take some 25 MB, and as much garbage.</summary>
internal sealed class StreamedSound : Sound
{
    /// <summary>How many blocks the sound card has ahead: more than a scene takes to load.</summary>
    private const int Ahead = 10;

    /// <summary>Each frame adds one block, so young music pauses in a slower one. Larger blocks are costly garbage.</summary>
    private const double BlockSeconds = 0.6;

    private readonly OggReader _reader;
    private readonly short[] _block;
    private Task<int> _unpacked;

    /// <summary>Takes a moment, since it reads the first block: not for the game's thread.</summary>
    public StreamedSound(AudioClip clip)
    {
        _reader = new(clip.Open);
        _block = new short[(int)(_reader.Rate * BlockSeconds) * _reader.Channels];
        _unpacked = Task.FromResult(_reader.Read(_block));
    }

    public override SoundEffectInstance Open(bool loops)
    {
        var instance = new DynamicSoundEffectInstance(_reader.Rate, (AudioChannels)_reader.Channels);
        GoOn(instance, loops);
        return instance;
    }

    public override bool GoOn(SoundEffectInstance instance, bool loops)
    {
        var queue = (DynamicSoundEffectInstance)instance;
        if (!_unpacked.IsCompleted || queue.PendingBufferCount >= Ahead) return true;
        var length = _unpacked.IsCompletedSuccessfully ? _unpacked.Result : 0;
        if (_unpacked.IsFaulted || (length == 0 && !loops)) return queue.PendingBufferCount > 0;
        if (length > 0) queue.SubmitBuffer(MemoryMarshal.AsBytes(_block.AsSpan(0, length)).ToArray());
        _unpacked = Task.Run(() =>
        {
            if (length == 0) _reader.Rewind();
            return _reader.Read(_block);
        });
        return true;
    }

    public override void Leave() => Dispose();

    /// <summary>The file closes once nobody reads it.</summary>
    public override void Dispose() => _unpacked.ContinueWith(_ => _reader.Dispose(), TaskScheduler.Default);
}
