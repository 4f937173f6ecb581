namespace Stage;

/// <summary>
/// Triangles that a device draws with one call. Their indices count from the batch's first vertex. Which of the batch's
/// textures a vertex uses is the whole part of half its first effect number; what is left of that number is its grey.
/// </summary>
public readonly record struct DrawBatch(
    StencilUse Stencil, int FirstTexture, int TextureCount, int FirstVertex, int VertexCount, int FirstIndex, int IndexCount);
