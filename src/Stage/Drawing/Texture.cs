namespace Stage;

/// <summary>A picture as the renderer knows it. The pixels are loaded when it is first drawn.</summary>
public sealed class Texture(string name, int width, int height, Func<Memory<byte>> readPixels)
{
    private Memory<byte>? _pixels;
    private Task<Memory<byte>>? _reading;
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

    public bool IsInMemory => _pixels != null || _reading != null || Device != null;

    /// <summary>Whether <see cref="Pixels"/> can be had without a wait.</summary>
    public bool IsPrepared => _pixels != null || _reading is { IsCompleted: true };

    /// <summary>Premultiplied RGBA, rows from the top. Chequered where they can't be read.</summary>
    public Memory<byte> Pixels => _pixels ??= Read();

    /// <summary>Begins to load the pixels on another thread.</summary>
    public void Prepare()
    {
        if (_pixels == null && Device == null) _reading ??= Task.Run(readPixels);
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
        if (_pixels is { } pixels) PixelRoom.Free(pixels);
        _pixels = null;
        _reading?.ContinueWith(
            static read => PixelRoom.Free(read.Result), CancellationToken.None,
            TaskContinuationOptions.OnlyOnRanToCompletion, TaskScheduler.Default);
        _reading = null;
    }

    /// <summary>Lets go of all that it holds: its pixels, and what the renderer kept.</summary>
    public void Forget()
    {
        (Device as IDisposable)?.Dispose();
        Device = null;
        Release();
    }

    private Memory<byte> Read()
    {
        try
        {
            return _reading?.GetAwaiter().GetResult() ?? readPixels();
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException)
        {
            Log.Error($"The picture {Name} can't be read: {fault.Message}");
            return StandIn.Paint(Width, Height);
        }
        finally
        {
            _reading = null;
        }
    }
}
