/*
 * Builds the HTML for one folder as a single string: a heading of links to each folder above, an
 * upload form that posts to the folder's own address, and a row for each entry. Write does the
 * assembly, and Row and Link make the pieces. Nothing is kept between calls, and the folder is
 * read anew each time.
 */
using System.Globalization;
using System.Net;

namespace Velkit.Net;

/// <summary>The page that shows a folder. Every name on it is escaped.</summary>
internal static class FolderPage
{
    private const string Head = """
        <!DOCTYPE html>
        <html lang="zh">
        <head>
        <meta charset="utf-8">
        <title>SimpleHTTPServer</title>
        <style>
        body { font-family: 'Courier New', Courier, monospace; }
        h2 { font-size: 20px; }
        li { font-size: 16px; }
        li span { position: absolute; right: 10px; }
        </style>
        </head>
        <body>
        """;

    public static string Write(string folder, string belowRoot, string userLang)
    {
        // Grows by one escaped part per step, so each heading link leads to its own level: "a/b c"
        // gives "/", "/a/" and "/a/b%20c/". The last value is also where the form posts.
        var address = "/";
        var heading = Link("/", "[HOME]/");
        foreach (var part in belowRoot.Split(['/', '\\'], StringSplitOptions.RemoveEmptyEntries))
        {
            address += Uri.EscapeDataString(part) + "/";
            heading += Link(address, part + "/");
        }

        // False sorts before true, so folders come first, then files, both by ordinal name.
        var entries = new DirectoryInfo(folder).GetFileSystemInfos()
            .OrderBy(entry => entry is FileInfo).ThenBy(entry => entry.FullName, StringComparer.Ordinal);
        return $"""
            {Head}
            <h2>{heading}</h2>
            <br>
            <form id="upload-form" action="{address}" method="post" enctype="multipart/form-data">
            <input type="file" id="file" name="file">
            <input type="submit" value="{(userLang == "zh" ? "上传" : "Upload")}">
            </form>
            <hr>
            <ul>
            {string.Concat(entries.Select(Row))}</ul>
            </body>
            </html>

            """;
    }

    public static string GetBytesReadable(long i)
    {
        // Each step is a factor of 1024, or ten bits. Zero gives Log2 of 0, and so plain bytes.
        var steps = BitOperations.Log2((ulong)Math.Abs(i)) / 10;
        // Shifts by one step less than needed and divides the rest as a double, which keeps the
        // decimals: 1536 has steps 1 and gives "1.5 KB"; 5242880 has steps 2, is shifted to 5120
        // and gives "5 MB".
        return steps == 0
            ? FormattableString.Invariant($"{i}&nbsp; B")
            : ((i >> ((steps - 1) * 10)) / 1024.0).ToString("0.### ", CultureInfo.InvariantCulture) + "KMGTPE"[steps - 1] + "B";
    }

    private static string Row(FileSystemInfo entry, int place)
    {
        // The slash after a folder's name lets the relative links on that folder's page resolve
        // below it.
        var (end, size) = entry is FileInfo file ? ("", GetBytesReadable(file.Length) + " &nbsp;&nbsp; ") : ("/", "");
        var time = entry.LastWriteTime.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
        var shade = place % 2 == 0 ? " style=\"background: #eeeeee;\"" : "";
        return $"<li{shade}>{Link(Uri.EscapeDataString(entry.Name) + end, entry.Name + end)}<span>{size}{time}</span></li>\n";
    }

    /// <summary>
    /// Encodes only the text; the address must come in already escaped.
    /// </summary>
    private static string Link(string address, string text) => $"<a href=\"{address}\">{WebUtility.HtmlEncode(text)}</a>";
}
