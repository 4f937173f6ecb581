using System.Numerics;
using System.Runtime.InteropServices;

namespace Stage;

/// <summary>
/// A corner of a triangle in the world. The effect numbers travel with it so that batches survive them:
/// X how grey, Y how bright a highlight, Z and W edge and softness where the texture holds distances instead of colours.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex
{
    public Vector3 Position;
    public Vector2 Texture;
    public uint Color;
    public Vector4 Effect;
}
