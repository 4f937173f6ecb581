using System.Buffers;
using System.Runtime.InteropServices;

namespace Stage;

/// <summary>
/// Room for the pixels of a large picture on its way to the device. The collector would keep it long after that, and hold the
/// game up to clear it away, so it lies outside of the collector's heap. It stays as long as somebody has pinned it.
/// </summary>
internal sealed unsafe class PixelRoom(int size) : MemoryManager<byte>
{
    private void* _first = NativeMemory.Alloc((nuint)size);
    private int _users = 1;

    /// <summary>Gives the room back, if the pixels lie in one.</summary>
    public static void Free(Memory<byte> pixels)
    {
        if (MemoryMarshal.TryGetMemoryManager<byte, PixelRoom>(pixels, out var room)) ((IDisposable)room).Dispose();
    }

    public override Span<byte> GetSpan()
    {
        ObjectDisposedException.ThrowIf(_first == null, this);
        return new(_first, size);
    }

    public override MemoryHandle Pin(int elementIndex = 0)
    {
        Interlocked.Increment(ref _users);
        return new((byte*)_first + elementIndex, default, this);
    }

    public override void Unpin()
    {
        if (Interlocked.Decrement(ref _users) > 0) return;
        NativeMemory.Free(_first);
        _first = null;
    }

    protected override void Dispose(bool disposing) => Unpin();
}
