namespace Stage;

/// <summary>A picture as the renderer knows it. The pixels are loaded when it is first drawn.</summary>
public sealed class Texture(string name, int width, int height, Func<Memory<byte>> readPixels)
{
    private Task<Memory<byte>>? _pixels;
    private int _changedFrom = int.MaxValue, _changedTo;

    public string Name { get; } = name;

    public int Width { get; } = width;

    public int Height { get; } = height;

    /// <summary>Counts up when the pixels changed, so that the renderer uploads them again.</summary>
    public int Version { get; private set; } = 1;

    /// <summary>What the renderer keeps for it.</summary>
    public object? Device { get; set; }

    /// <summary>
    /// When it was last drawn or announced, as <see cref="DrawList.Collections"/> counts. What was needed long ago may make room.
    /// </summary>
    public long LastNeeded { get; set; }

    /// <summary>Bytes that the renderer's copy takes, with its smaller versions.</summary>
    public long SizeOnDevice => Width * Height * 4L * 4 / 3;

    public bool IsInMemory => _pixels != null || Device != null;

    /// <summary>Whether <see cref="Pixels"/> can be had without a wait.</summary>
    public bool IsPrepared => _pixels is { IsCompleted: true };

    /// <summary>
    /// Premultiplied RGBA, rows from the top. Chequered where they can't be read. Another thread pins them while it reads, or
    /// they may go meanwhile.
    /// </summary>
    public Memory<byte> Pixels
    {
        get
        {
            try
            {
                return (_pixels ??= Task.FromResult(readPixels())).GetAwaiter().GetResult();
            }
            catch (Exception fault) when (fault is IOException or InvalidDataException)
            {
                Log.Error($"The picture {Name} can't be read: {fault.Message}");
                return (_pixels = Task.FromResult<Memory<byte>>(StandIn.Paint(Width, Height))).Result;
            }
        }
    }

    /// <summary>Begins to load the pixels on another thread.</summary>
    public void Prepare()
    {
        if (Device == null) _pixels ??= Task.Run(readPixels);
    }

    /// <summary>Says which rows, counted from the top, have new pixels.</summary>
    public void MarkChanged(int from, int to)
    {
        _changedFrom = Math.Min(_changedFrom, from);
        _changedTo = Math.Max(_changedTo, to);
        Version++;
    }

    /// <summary>The rows that have changed since the last call.</summary>
    public (int From, int To) TakeChanged()
    {
        var rows = (_changedFrom, _changedTo);
        _changedFrom = int.MaxValue;
        _changedTo = 0;
        return rows;
    }

    /// <summary>Lets go of the pixels once the device has them. They are read again when needed.</summary>
    public void Release()
    {
        // They may still be on their way.
        _pixels?.ContinueWith(
            static read => PixelRoom.Free(read.Result), CancellationToken.None,
            TaskContinuationOptions.OnlyOnRanToCompletion | TaskContinuationOptions.ExecuteSynchronously,
            TaskScheduler.Default);
        _pixels = null;
    }

    /// <summary>Lets go of all that it holds: its pixels, and what the renderer kept.</summary>
    public void Forget()
    {
        (Device as IDisposable)?.Dispose();
        Device = null;
        Release();
    }
}
