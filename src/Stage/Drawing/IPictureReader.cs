namespace Stage;

/// <summary>
/// Reads picture files that are not among the content, such as downloaded ones. A world without a window has none.
/// </summary>
public interface IPictureReader
{
    /// <summary>None where the bytes are no picture, or a huge one.</summary>
    Texture? Read(string name, byte[] file);
}
