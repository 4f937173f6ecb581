using System.Numerics;

namespace Stage;

/// <summary>Keeps the distance fields of letters on textures. Letters are added when they are first drawn and stay.</summary>
internal sealed class GlyphAtlas
{
    private const int Side = 1024;

    private readonly Dictionary<Glyph, Cell> _cells = new(ReferenceEqualityComparer.Instance);
    private readonly List<Glyph> _missing = [];
    private (Texture Texture, byte[] Pixels)? _page, _nextPage;
    private int _left, _top, _rowHeight;

    /// <summary>Finds the cells of letters. What is new is worked out on all processors.</summary>
    public void Find(Span<TextLayout.Letter> letters)
    {
        foreach (ref var letter in letters)
        {
            if (letter.Cell != null || _cells.TryGetValue(letter.Shape, out letter.Cell)) continue;
            if (!_missing.Contains(letter.Shape)) _missing.Add(letter.Shape);
        }

        if (_missing.Count == 0) return;
        AddMissing();
        foreach (ref var letter in letters) letter.Cell ??= _cells[letter.Shape];
    }

    private void AddMissing()
    {
        var fields = new DistanceField[_missing.Count];
        Parallel.For(0, fields.Length, i => fields[i] = new(_missing[i]));
        for (var i = 0; i < fields.Length; i++) _cells[_missing[i]] = Add(_missing[i], fields[i]);
        _missing.Clear();
    }

    private Cell Add(Glyph glyph, DistanceField field)
    {
        var width = field.Width;
        var height = field.Height;
        if (width > Side || height > Side) return new(Sprite.White.Texture, Vector2.Zero, glyph);
        if (_left + width > Side)
        {
            _left = 0;
            _top += _rowHeight;
            _rowHeight = 0;
        }

        if (_page == null || _top + height > Side) TurnPage();
        var (texture, pixels) = _page!.Value;
        field.Write(pixels, Side, _left, _top);
        texture.MarkChanged(_top, _top + height);
        var cell = new Cell(texture, new(_left, Side - _top), glyph);
        _left += width;
        _rowHeight = Math.Max(_rowHeight, height);
        if (_top > Side / 2) LayOutNextPage();
        return cell;
    }

    private void TurnPage()
    {
        _page = _nextPage ?? NewPage();
        _nextPage = null;
        _left = _top = _rowHeight = 0;
    }

    /// <summary>A new page takes the device longer than a frame may, so it gets the next one while there is still room.</summary>
    private void LayOutNextPage()
    {
        if (_nextPage != null) return;
        _nextPage = NewPage();
        World.Current.Drawing.Expected.Add(_nextPage.Value.Texture);
    }

    private (Texture Texture, byte[] Pixels) NewPage()
    {
        var pixels = new byte[Side * Side * 4];
        return (new($"letters {_cells.Count}", Side, Side, () => pixels), pixels);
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
