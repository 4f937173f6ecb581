/*
 * Writes one quad for each visible particle of a cloud, with the layer's curves applied at the
 * share of life that has passed.
 */
using System.Numerics;

namespace Stage;

/// <summary>Turns particles into quads.</summary>
internal static class ParticleMesh
{
    public static void Draw(ref QuadWriter writer, ParticleCloud cloud, float length)
    {
        var layer = cloud.Layer;
        foreach (ref readonly var particle in cloud.Particles)
        {
            var share = particle.Age / particle.Life;
            var color = particle.Color * layer.ColorOverLife.At(share);
            color = color with { A = color.A * layer.AlphaOverLife.At(share) };
            var size = particle.Size * layer.SizeOverLife.At(share);
            if (color.A <= 0 || size == 0) continue;

            var sprite = particle.Sprite;
            // The longer side takes the size: a sprite of 64 by 32 at size 16 becomes 16 by 8,
            // before its height is stretched.
            var whole = sprite.Size * (size / Math.Max(sprite.Size.X, sprite.Size.Y));
            whole.Y *= layer.Stretch * length;
            var place = sprite.Inner(new(-sprite.Pivot.X * whole.X, -sprite.Pivot.Y * whole.Y, whole.X, whole.Y));
            var angle = particle.Angle * MathF.PI / 180;
            // Turns the sprite's upper side to the flight: a speed of (1, 0) gives -90 degrees,
            // and up becomes (1, 0).
            if (layer.FacesFlight) angle += MathF.Atan2(-particle.Speed.X, particle.Speed.Y);
            var (sin, cos) = MathF.SinCos(angle);
            var across = new Vector2(cos, sin);
            var up = new Vector2(-sin, cos);
            var low = particle.Position + (across * place.X) + (up * place.Y);
            writer.Add(sprite, low, across * place.Width, up * place.Height, color.Pack(layer.Additive));
        }
    }
}
