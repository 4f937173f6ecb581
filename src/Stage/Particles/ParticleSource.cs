using System.Numerics;

namespace Stage;

/// <summary>Where and how large particles are born just now.</summary>
/// <param name="ToSpace">Takes pixels round the source to the space in which the particles fly.</param>
/// <param name="Pixel">How large a pixel is in that space.</param>
/// <param name="Moved">How far the source came since the last frame, in that space.</param>
/// <param name="Size">Multiplies all sizes.</param>
/// <param name="Color">Multiplies all colours.</param>
internal readonly record struct ParticleSource(Matrix3x2 ToSpace, float Pixel, Vector2 Moved, float Size, Color Color);
