namespace OrvelCore;

/// <summary>What the renderer makes of a picture's colours.</summary>
/// <param name="Additive">Adds its light to what lies behind.</param>
/// <param name="Grey">From 0 to 1.</param>
/// <param name="Highlight">From 0 to 1.</param>
public sealed record ImageMaterial(bool Additive = false, float Grey = 0, float Highlight = 0);
