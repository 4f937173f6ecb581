/*
 * Collects equally sized pictures in the order they were added and copies them row by row into one
 * white sheet.
 */
using Stage.MonoGame;

namespace SceneViewer;

/// <summary>Pictures side by side, row by row, with thin lines between.</summary>
internal sealed class ContactSheet(int width, int height)
{
    private const int Widest = 1920;
    private const int Line = 2;

    private readonly List<Picture> _pictures = [];

    public void Add(Picture picture) => _pictures.Add(picture);

    public Picture Join()
    {
        // Needs at least one picture, since Clamp throws when its upper bound is 0. Pictures 320
        // wide give 1920 / 322 = 5 columns, and 21 of them take 5 rows, the last holding one.
        var columns = Math.Clamp(Widest / (width + Line), 1, _pictures.Count);
        var rows = (_pictures.Count + columns - 1) / columns;
        var sheetWidth = (columns * (width + Line)) - Line;
        var sheetHeight = (rows * (height + Line)) - Line;
        var pixels = new byte[sheetWidth * sheetHeight * 4];
        pixels.AsSpan().Fill(255);
        for (var i = 0; i < _pictures.Count; i++)
        {
            // Byte offset of the picture's top left pixel, at 4 bytes a pixel.
            var corner = ((i / columns * (height + Line) * sheetWidth) + (i % columns * (width + Line))) * 4;
            for (var row = 0; row < height; row++)
                _pictures[i].Pixels.AsSpan(row * width * 4, width * 4).CopyTo(pixels.AsSpan(corner + (row * sheetWidth * 4)));
        }

        return new(sheetWidth, sheetHeight, pixels);
    }
}
