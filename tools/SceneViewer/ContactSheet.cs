using Stage.MonoGame;

namespace SceneViewer;

/// <summary>Pictures side by side, row by row, with thin lines between.</summary>
internal sealed class ContactSheet(int width, int height)
{
    private const int Widest = 1920;
    private const int Line = 2;

    private readonly List<Picture> pictures = [];

    public void Add(Picture picture) => pictures.Add(picture);

    public Picture Join()
    {
        var columns = Math.Clamp(Widest / (width + Line), 1, pictures.Count);
        var rows = (pictures.Count + columns - 1) / columns;
        int sheetWidth = (columns * (width + Line)) - Line, sheetHeight = (rows * (height + Line)) - Line;
        var pixels = new byte[sheetWidth * sheetHeight * 4];
        pixels.AsSpan().Fill(255);
        for (var i = 0; i < pictures.Count; i++)
        {
            var corner = ((i / columns * (height + Line) * sheetWidth) + (i % columns * (width + Line))) * 4;
            for (var row = 0; row < height; row++)
                pictures[i].Pixels.AsSpan(row * width * 4, width * 4).CopyTo(pixels.AsSpan(corner + (row * sheetWidth * 4)));
        }

        return new(sheetWidth, sheetHeight, pixels);
    }
}
