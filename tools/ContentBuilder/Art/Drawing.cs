using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using ContentBuilder.Building;
using Stage;

namespace ContentBuilder.Art;

/// <summary>An SVG file as the painter needs it: checked, and with the shared parts that it uses copied in.</summary>
internal sealed partial class Drawing
{
    private readonly IReadOnlyList<SourceFile> _parts;
    private readonly Dictionary<SourceFile, XElement?> _used = [];

    private Drawing(IReadOnlyList<SourceFile> parts) => _parts = parts;

    /// <summary>Reads the file and names the line of what is broken.</summary>
    public static XDocument Load(SourceFile file, IReadOnlyList<SourceFile> parts)
    {
        var drawing = new Drawing(parts);
        var root = drawing.Read(file, idPrefix: "");
        if (drawing._used.Count > 0) root.AddFirst(new XElement(root.Name.Namespace + "defs", drawing._used.Values));
        return root.Document!;
    }

    /// <summary>The parts that a drawing uses, also through other parts.</summary>
    public static IEnumerable<SourceFile> PartsOf(SourceFile file, IReadOnlyList<SourceFile> parts)
    {
        var drawing = new Drawing(parts);
        if (file.Read().AsSpan().IndexOf(".svg\""u8) >= 0) drawing.Read(file, idPrefix: "");
        return drawing._used.Keys;
    }

    private static int LineOf(XObject node) => ((IXmlLineInfo)node).LineNumber;

    private static XElement Parse(SourceFile file)
    {
        try
        {
            using var stream = new MemoryStream(file.Read());
            return XDocument.Load(stream, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException fault)
        {
            throw new ContentException(file.FullPath, fault.LineNumber, fault.Message);
        }
    }

    [GeneratedRegex(@"url\(\s*['""]?#([^)'""]+)['""]?\s*\)|^#([A-Za-z][\w-]*)$(?<!#[0-9a-fA-F]{3}|#[0-9a-fA-F]{6})")]
    private static partial Regex Link();

    /// <param name="file">The drawing itself or one of its parts.</param>
    /// <param name="idPrefix">Keeps the ids of this file apart from those of the others.</param>
    private XElement Read(SourceFile file, string idPrefix)
    {
        var root = Parse(file);
        if (root.Descendants().FirstOrDefault(element => element.Name.LocalName is "image" or "text") is { } foreign)
            throw new ContentException(file.FullPath, LineOf(foreign),
                $"Make paths of this <{foreign.Name.LocalName}>: a drawing must look the same on every machine.");
        var byId = new Dictionary<string, XElement>();
        foreach (var id in root.Descendants().Attributes("id"))
        {
            byId[id.Value] = id.Parent!;
            id.Value = idPrefix + id.Value;
        }

        var filtered = new HashSet<string>();
        foreach (var attribute in root.DescendantsAndSelf().Attributes().ToList())
        {
            attribute.Value = attribute.Name.LocalName == "href" && attribute.Value.EndsWith(".svg", StringComparison.Ordinal)
                ? "#" + Include(file, attribute)
                : Link().Replace(attribute.Value, link => Follow(link, attribute));
        }

        return root;

        string Follow(Match link, XAttribute from)
        {
            var id = link.Groups[1].Value + link.Groups[2].Value;
            if (!byId.TryGetValue(id, out var target))
                throw new ContentException(file.FullPath, LineOf(from), $"Nothing here has the id \"{id}\".");

            // The painter gives all shapes of one filter the colour of the first, so each gets a filter of its own.
            if (target.Name.LocalName == "filter" && !filtered.Add(id))
            {
                filtered.Add(id = $"{id}-{filtered.Count}");
                var copy = new XElement(target);
                copy.SetAttributeValue("id", idPrefix + id);
                target.AddAfterSelf(copy);
            }

            return link.Groups[1].Success ? $"url(#{idPrefix}{id})" : $"#{idPrefix}{id}";
        }
    }

    /// <summary>Returns the id of the part that a link names.</summary>
    private string Include(SourceFile file, XAttribute link)
    {
        var path = Path.GetFullPath(link.Value, Path.GetDirectoryName(file.FullPath)!);
        var part = _parts.FirstOrDefault(part => Path.GetFullPath(part.FullPath) == path)
            ?? throw new ContentException(file.FullPath, LineOf(link), $"\"{link.Value}\" is no file of {ArtKind.PartsFolder}.");
        var id = part.Name.Replace('/', '-');
        if (_used.TryAdd(part, null))
        {
            var root = Read(part, id + "-");
            _used[part] = new XElement(root.Name.Namespace + "g", new XAttribute("id", id), root.Elements());
        }

        return _used[part] != null
            ? id
            : throw new ContentException(file.FullPath, LineOf(link), $"\"{link.Value}\" is part of itself.");
    }
}
