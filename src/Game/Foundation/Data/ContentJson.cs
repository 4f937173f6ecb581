/*
 * Rebuilds a DataNode tree as CustomJSONObject values, calling itself for the children of lists
 * and maps.
 */
namespace Velkit.Utils;

/// <summary>Turns hand-written JSON into the game's own.</summary>
public static class ContentJson
{
    public static CustomJSONObject? Of(DataNode node)
    {
        if (node.IsNothing) return null;
        if (node.IsText) return new(node.Text);
        if (node.IsNumber) return new(node.Double % 1 == 0 ? (long)node.Double : node.Double);
        if (node.IsList)
        {
            var list = CustomJSONObject.CreateList();
            // A child that is nothing is added as null, so later elements keep their index.
            foreach (var item in node.Items) list.Add(Of(item));
            return list;
        }

        // Whatever passed all tests above is read as a flag.
        if (!node.IsObject) return new(node.Flag);
        var map = CustomJSONObject.CreateDict();
        foreach (var (key, value) in node.Members) map.Add(key, Of(value));
        return map;
    }
}
