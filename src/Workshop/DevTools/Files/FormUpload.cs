using System.Text;

namespace Velkit.Net;

/// <summary>Stores the files of a posted form in one folder, byte for byte and without holding them in memory.</summary>
internal sealed class FormUpload(string boundary, Encoding encoding, string uploadDir)
{
    private const string NameMark = "filename=\"";

    private readonly byte[] _line = new byte[4096];
    private readonly byte[] _delimiter = encoding.GetBytes("--" + boundary);
    private readonly byte[] _closing = encoding.GetBytes($"--{boundary}--");
    private int _length;

    /// <summary>The buffer holds the end or the middle of a line that did not fit into it.</summary>
    private bool _goesOn;

    private int BreakLength => _line.AsSpan(0, _length) switch
    {
        [.., 13, 10] => 2,
        [.., 10] => 1,
        _ => 0,
    };

    private ReadOnlySpan<byte> Content => _line.AsSpan(0, _length - BreakLength);

    private bool IsDelimiter => !_goesOn && Content.SequenceEqual(_delimiter);

    public void Read(Stream inStream)
    {
        using var body = new BufferedStream(inStream);
        while (Next(body))
        {
            if (!IsDelimiter) continue;
            while (ReadName(body) is { } name) Store(body, Path.Combine(uploadDir, name));
        }
    }

    /// <summary>Reads the headers of a part. None where it is no file that could lie in the folder.</summary>
    private string? ReadName(Stream body)
    {
        string? name = null;
        while (Next(body) && (_goesOn || !Content.IsEmpty))
        {
            var header = _goesOn || BreakLength == 0 ? "" : encoding.GetString(Content);
            var start = header.LastIndexOf(NameMark, StringComparison.Ordinal);
            if (name == null && start >= 0 && header[(start + NameMark.Length)..].Split('"') is [var quoted, _, ..])
                name = Uri.UnescapeDataString(quoted).Split('/', '\\')[^1];
        }

        return _length == 0 || name is null or "" or "." or ".." || name.IndexOfAny(Path.GetInvalidFileNameChars()) >= 0
            ? null
            : name;
    }

    private void Store(Stream body, string path)
    {
        // A link of this name is replaced, not written through.
        File.Delete(path);
        using var file = new FileStream(path, FileMode.CreateNew);

        // The break before a delimiter is no content, so each waits for the line after it.
        var waiting = 0;
        while (Next(body) && !IsDelimiter && (_goesOn || !Content.SequenceEqual(_closing)))
        {
            file.Write("\r\n"u8[^waiting..]);
            file.Write(Content);
            waiting = BreakLength;
        }

        if (_length == 0) file.Write("\r\n"u8[^waiting..]);
    }

    private bool Next(Stream body)
    {
        _goesOn = _length > 0 && BreakLength == 0;
        for (_length = 0; _length < _line.Length && body.ReadByte() is >= 0 and var next;)
        {
            _line[_length++] = (byte)next;

            // The last place is kept for a line feed, so that it is never parted from its carriage return.
            if (next == 10 || (_length == _line.Length - 1 && next != 13)) break;
        }

        return _length > 0;
    }
}
