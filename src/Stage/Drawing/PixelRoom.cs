using System.Buffers;
using System.Runtime.InteropServices;

namespace Stage;

/// <summary>
/// Room for the pixels of a large picture on its way to the device. The collector would keep it long after that, and hold the
/// game up to clear it away, so it lies outside of the collector's heap. It stays as long as somebody has pinned it.
/// </summary>
internal sealed unsafe class PixelRoom(int size) : MemoryManager<byte>
{
    private readonly Room _room = new(size);

    /// <summary>Gives the room back, if the pixels lie in one. Without that, it goes with the last who knows it.</summary>
    public static void Free(Memory<byte> pixels)
    {
        if (MemoryMarshal.TryGetMemoryManager<byte, PixelRoom>(pixels, out var room)) ((IDisposable)room).Dispose();
    }

    public override Span<byte> GetSpan()
    {
        ObjectDisposedException.ThrowIf(_room.IsClosed, this);
        return new(_room.First, size);
    }

    public override MemoryHandle Pin(int elementIndex = 0)
    {
        var isHeld = false;
        _room.DangerousAddRef(ref isHeld);
        return new(_room.First + elementIndex, default, this);
    }

    public override void Unpin() => _room.DangerousRelease();

    protected override void Dispose(bool disposing) => _room.Dispose();

    private sealed class Room : SafeHandle
    {
        public Room(int size)
            : base(0, true) => SetHandle((nint)NativeMemory.Alloc((nuint)size));

        public override bool IsInvalid => handle == 0;

        public byte* First => (byte*)handle;

        protected override bool ReleaseHandle()
        {
            NativeMemory.Free(First);
            return true;
        }
    }
}
