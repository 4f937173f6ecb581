using System.Numerics;

namespace Stage;

/// <summary>Keeps the distance fields of letters on textures. Letters are added when they are first drawn and stay.</summary>
internal sealed class GlyphAtlas
{
    private const int Side = 1024;

    private readonly Dictionary<Glyph, Cell> cells = new(ReferenceEqualityComparer.Instance);
    private readonly List<Glyph> missing = [];
    private byte[] pixels = [];
    private Texture? page;
    private int left, top, rowHeight;

    /// <summary>Finds the cells of letters. What is new is worked out on all processors.</summary>
    public void Find(Span<TextLayout.Letter> letters)
    {
        foreach (ref var letter in letters)
        {
            if (letter.Cell != null || cells.TryGetValue(letter.Shape, out letter.Cell)) continue;
            if (!missing.Contains(letter.Shape)) missing.Add(letter.Shape);
        }

        if (missing.Count == 0) return;
        AddMissing();
        foreach (ref var letter in letters) letter.Cell ??= cells[letter.Shape];
    }

    private void AddMissing()
    {
        var fields = new DistanceField[missing.Count];
        Parallel.For(0, fields.Length, i => fields[i] = new(missing[i]));
        for (var i = 0; i < fields.Length; i++) cells[missing[i]] = Add(missing[i], fields[i]);
        missing.Clear();
    }

    private Cell Add(Glyph glyph, DistanceField field)
    {
        var (width, height) = (field.Width, field.Height);
        if (width > Side || height > Side) return new(Sprite.White.Texture, Vector2.Zero, glyph);
        if (left + width > Side)
        {
            left = 0;
            top += rowHeight;
            rowHeight = 0;
        }

        if (page == null || top + height > Side) TurnPage();
        field.Write(pixels, Side, left, top);
        page!.MarkChanged(top, top + height);
        var cell = new Cell(page, new(left, Side - top), glyph);
        left += width;
        rowHeight = Math.Max(rowHeight, height);
        return cell;
    }

    private void TurnPage()
    {
        var fresh = pixels = new byte[Side * Side * 4];
        page = new($"letters {cells.Count}", Side, Side, () => fresh);
        left = top = rowHeight = 0;
    }

    /// <summary>Where a letter lies on its texture.</summary>
    internal sealed class Cell(Texture texture, Vector2 corner, Glyph glyph)
    {
        public Texture Texture { get; } = texture;

        /// <summary>The pixels, from the lower left of the texture, that show a part of the letter's own area.</summary>
        public Rect Pixels(Rect part) => new(
            corner.X + ((part.X - (glyph.Bounds.X - DistanceField.Reach)) / DistanceField.PixelSize),
            corner.Y - ((glyph.Bounds.Top + DistanceField.Reach - part.Y) / DistanceField.PixelSize),
            part.Width / DistanceField.PixelSize,
            part.Height / DistanceField.PixelSize);
    }
}
