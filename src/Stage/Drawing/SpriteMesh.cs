using System.Numerics;

namespace Stage;

/// <summary>Draws sprites in every shape. Sprites in the world and pictures on canvases both use it.</summary>
public static class SpriteMesh
{
    private const int MostTiles = 256;
    private const float MostSqueezed = 4;

    /// <param name="brush">Where to draw.</param>
    /// <param name="sprite">What to draw.</param>
    /// <param name="place">Where, in the units of the matrix.</param>
    /// <param name="unitsPerPixel">How large a pixel of rims and tiles is: 0.01 in the world, 1 on a canvas.</param>
    /// <param name="shape">How the sprite fills the place.</param>
    /// <param name="toWorld">Takes the place to the world.</param>
    /// <param name="color">Multiplies the picture.</param>
    public static void Draw(
        DrawBrush brush, Sprite sprite, Rect place, float unitsPerPixel, in SpriteShape shape, in Matrix4x4 toWorld, Color color)
    {
        switch (shape.How)
        {
            case SpriteShape.Mode.Sliced or SpriteShape.Mode.Tiled:
                DrawGrid(brush, sprite, place, place, unitsPerPixel, shape.How == SpriteShape.Mode.Tiled, toWorld, color);
                break;
            case SpriteShape.Mode.Filled when shape.From >= SpriteShape.FillFrom.Clockwise:
                DrawSector(brush, sprite, sprite.Inner(place), shape, toWorld, color);
                break;
            case SpriteShape.Mode.Filled:
                place = sprite.Inner(place);
                DrawGrid(brush, sprite, place, Filled(place, shape), unitsPerPixel, tiled: false, toWorld, color);
                break;
            default:
                brush.Quad(sprite, place, toWorld, color);
                break;
        }
    }

    /// <param name="brush">Where to draw.</param>
    /// <param name="sprite">What to draw.</param>
    /// <param name="place">What the whole of it would take.</param>
    /// <param name="seen">The part of the place that is drawn.</param>
    /// <param name="unitsPerPixel">How large a pixel of rims and tiles is.</param>
    /// <param name="tiled">Whether the middle is repeated.</param>
    /// <param name="toWorld">Takes the place to the world.</param>
    /// <param name="color">Multiplies the picture.</param>
    private static void DrawGrid(
        DrawBrush brush, Sprite sprite, Rect place, Rect seen, float unitsPerPixel, bool tiled, in Matrix4x4 toWorld, Color color)
    {
        Span<Piece> columns = stackalloc Piece[MostTiles + 3], rows = stackalloc Piece[MostTiles + 3];
        var border = sprite.Border;
        columns = columns[..Divide(columns, place.Width, sprite.Pixels.Width, border.X, border.Z, unitsPerPixel, tiled)];
        rows = rows[..Divide(rows, place.Height, sprite.Pixels.Height, border.Y, border.W, unitsPerPixel, tiled)];
        if (seen != place)
        {
            Cut(columns, seen.X - place.X, seen.Right - place.X);
            Cut(rows, seen.Y - place.Y, seen.Top - place.Y);
        }

        foreach (ref readonly var row in rows)
        {
            foreach (ref readonly var column in columns)
            {
                if (column.Length <= 0 || row.Length <= 0) continue;
                brush.Quad(
                    sprite.Texture,
                    new(sprite.Pixels.X + column.Pixel, sprite.Pixels.Y + row.Pixel, column.Pixels, row.Pixels),
                    new(place.X + column.At, place.Y + row.At, column.Length, row.Length),
                    toWorld,
                    color);
            }
        }
    }

    /// <summary>Divides one direction into the low rim, the middle in one piece or in tiles, and the high rim.</summary>
    private static int Divide(
        Span<Piece> pieces, float length, float pixels, float low, float high, float unitsPerPixel, bool tiled)
    {
        // Rims that don't fit shrink together.
        float lowLength = low * unitsPerPixel, highLength = high * unitsPerPixel;
        if (lowLength + highLength > length)
        {
            var shrink = length / (lowLength + highLength);
            lowLength *= shrink;
            highLength *= shrink;
        }

        var count = 0;
        var middle = pixels - low - high;
        var end = length - highLength;
        if (lowLength > 0) pieces[count++] = new(0, lowLength, 0, low);
        if (middle > 0 && end > lowLength)
        {
            var step = tiled ? Math.Max(middle * unitsPerPixel, (end - lowLength) / MostTiles) : end - lowLength;
            if (!tiled)
            {
                // A middle squeezed to a hair would show the mean colour of the whole texture: show only its own middle then.
                var seen = Math.Min(middle, step / unitsPerPixel * MostSqueezed);
                low += (middle - seen) / 2;
                middle = seen;
            }

            for (var at = lowLength; at < end - (step * 0.001f) && count < pieces.Length - 1; at += step)
            {
                var size = Math.Min(step, end - at);
                pieces[count++] = new(at, size, low, middle * size / step);
            }
        }

        if (highLength > 0) pieces[count++] = new(end, highLength, pixels - high, high);
        return count;
    }

    /// <summary>Cuts the pieces of one direction to a stretch. What lies outside gets no length.</summary>
    private static void Cut(Span<Piece> pieces, float from, float to)
    {
        foreach (ref var piece in pieces)
        {
            float start = Math.Max(piece.At, from), end = Math.Min(piece.At + piece.Length, to);
            var scale = piece.Pixels / piece.Length;
            piece = new(start, end - start, piece.Pixel + ((start - piece.At) * scale), (end - start) * scale);
        }
    }

    private static Rect Filled(Rect place, in SpriteShape shape)
    {
        var amount = Math.Clamp(shape.Amount, 0, 1);
        float width = place.Width * amount, height = place.Height * amount;
        return shape.From switch
        {
            SpriteShape.FillFrom.Left => place with { Width = width },
            SpriteShape.FillFrom.Right => place with { X = place.Right - width, Width = width },
            SpriteShape.FillFrom.Bottom => place with { Height = height },
            _ => place with { Y = place.Top - height, Height = height },
        };
    }

    private static void DrawSector(
        DrawBrush brush, Sprite sprite, Rect place, in SpriteShape shape, in Matrix4x4 toWorld, Color color)
    {
        var amount = Math.Clamp(shape.Amount, 0, 1);
        if (amount == 0) return;

        // Shares of a whole round, clockwise from the top: where the hand starts and stands, and the corners passed on the way.
        var (start, length) = shape.Round switch
        {
            SpriteShape.Sector.Side => (-0.25f, 0.5f),
            SpriteShape.Sector.Corner => (0, 0.25f),
            _ => (0, 1f),
        };
        var end = start + (length * amount);
        Span<Vertex> corners = stackalloc Vertex[7];
        var packed = color.Pack();
        var count = 0;
        corners[count++] = Corner(sprite, place, default, shape, packed);
        corners[count++] = Corner(sprite, place, Edge(start), shape, packed);
        for (var corner = -0.125f; corner < end; corner += 0.25f)
        {
            if (corner > start) corners[count++] = Corner(sprite, place, Edge(corner), shape, packed);
        }

        corners[count++] = Corner(sprite, place, Edge(end), shape, packed);
        brush.Triangles(sprite.Texture, corners[..count], Fan[..((count - 2) * 3)], toWorld);
    }

    /// <summary>Where the hand meets the edge of a square from -1 to 1.</summary>
    private static Vector2 Edge(float share)
    {
        var (sin, cos) = MathF.SinCos(share * MathF.Tau);
        return new Vector2(sin, cos) / Math.Max(MathF.Abs(sin), MathF.Abs(cos));
    }

    private static ReadOnlySpan<ushort> Fan => [0, 1, 2, 0, 2, 3, 0, 3, 4, 0, 4, 5, 0, 5, 6];

    private static Vertex Corner(Sprite sprite, Rect place, Vector2 point, in SpriteShape shape, uint color)
    {
        var isMirrored = shape.From == SpriteShape.FillFrom.Counterclockwise;
        var share = shape.Round switch
        {
            SpriteShape.Sector.Corner => isMirrored ? new(point.Y, point.X) : point,
            SpriteShape.Sector.Side => new((isMirrored ? 1 - point.X : 1 + point.X) / 2, point.Y),
            _ => new Vector2(isMirrored ? 1 - point.X : 1 + point.X, 1 + point.Y) / 2,
        };
        for (var turn = shape.Turns & 3; turn > 0; turn--) share = new(share.Y, 1 - share.X);
        var pixel = new Vector2(sprite.Pixels.X, sprite.Pixels.Y) + (share * sprite.Pixels.Size);
        return new()
        {
            Position = new(place.X + (share.X * place.Width), place.Y + (share.Y * place.Height), 0),
            Texture = new(pixel.X / sprite.Texture.Width, 1 - (pixel.Y / sprite.Texture.Height)),
            Color = color,
        };
    }

    /// <summary>A stretch of one direction: where it lies in the place, and which pixels it shows.</summary>
    private readonly record struct Piece(float At, float Length, float Pixel, float Pixels);
}
