namespace Stage;

/// <summary>Draws triangles given in local units, with packed colours.</summary>
public sealed class MeshRenderer : Renderer
{
    public Texture? Texture { get; set; }

    public Vertex[] Vertices { get; set; } = [];

    public ushort[] Indices { get; set; } = [];

    public override void Draw(DrawBrush brush)
    {
        if (Texture != null) brush.Triangles(Texture, Vertices, Indices, Object.ToWorld);
    }
}
