/*
 * Describes one goal by layer, kind within the layer, number and colour, and reads it from the
 * current form or the older ones. Parse does the reading for the constructor too, which passes
 * itself in to be filled. Writing uses the current form only, so an older target changes form once
 * it is saved.
 */
namespace orvel.game;

/// <summary>What a level asks for, in a level file. A number of 0 means as many as the boards hold.</summary>
public sealed class TargetConfig
{
    public ItemType type;

    /// <summary>The kind within the layer: an element, addition, obstacle or collection type.</summary>
    public int subType;
    public int num;
    public ElementColor color;

    public TargetConfig()
    {
    }

    public TargetConfig(TargetConfig other) : this(other.type, other.subType, other.num, other.color)
    {
    }

    public TargetConfig(ItemType type, int subType, int num, ElementColor color)
    {
        this.type = type;
        this.subType = subType;
        this.num = num;
        this.color = color;
    }

    public TargetConfig(CustomJSONObject json) => Parse(json, this);

    /// <summary>Reads a target. Without a "type" it is one of the older forms, which name the layer instead.</summary>
    public static TargetConfig Parse(CustomJSONObject json, TargetConfig? config = null)
    {
        // A given object is reused and cleared first, so members that the JSON lacks don't keep
        // earlier values.
        config ??= new();
        config.Reset();
        if (json.TryGet("type", out var type))
        {
            config.type = (ItemType)type.i;
            config.subType = json.GetInt("subType", 0);
            config.color = (ElementColor)json.GetInt("color", 0);
            config.num = json.GetInt("num", 0);
            return config;
        }

        // The older forms hold the number under "weight" and the kind in a nested object. For
        // example, {"weight": 5, "obstacle": {"type": 3}} gives the Obstacle layer, subType 3, num
        // 5 and no colour. The first layer key found wins. With none of them the type stays None,
        // and LevelConfig drops such a target from its list.
        config.num = json.GetInt("weight", 0);
        if (json.TryGet("element", out var item)) config.SetElement(item);
        else if (json.TryGet("addition", out item)) config.SetKind(ItemType.Addition, item.Need("type").i);
        else if (json.TryGet("obstacle", out item)) config.SetKind(ItemType.Obstacle, item.Need("type").i);
        else if (json.TryGet("collection", out item)) config.SetKind(ItemType.Collection, item.Need("type").i);
        else if (json.TryGet("Jam", out _)) config.SetKind(ItemType.Jam, 0);
        return config;
    }

    public void Reset()
    {
        SetKind(ItemType.None, 0);
        num = 0;
        color = ElementColor.None;
    }

    public CustomJSONObject GetJsonData()
    {
        var json = CustomJSONObject.CreateDict();
        UpdateJsonDate(json);
        return json;
    }

    /// <summary>
    /// Writes into an object that may already have members, so it sets keys instead of adding them.
    /// </summary>
    public void UpdateJsonDate(CustomJSONObject json)
    {
        json.Set("type", (int)type);
        json.Set("subType", subType);
        json.Set("color", (int)color);
        // A number below 1 is left out and read back as 0; removing the key clears a number that
        // the object held before.
        if (num >= 1) json.Set("num", num);
        else json.Remove("num");
    }

    /// <summary>The name of the target's icon.</summary>
    public string GetResourceURL() => type switch
    {
        ItemType.Element => NameOf((ElementType)subType),
        ItemType.Addition => ((AdditionType)subType).ToString(),
        ItemType.Obstacle => ((ObstacleType)subType).ToString(),
        ItemType.Collection => subType is (int)CollectionType.Mice or (int)CollectionType.Antique
            ? ((CollectionType)subType).ToString()
            : "Toy",
        ItemType.Jam => "Jam",
        _ => "",
    };

    /// <summary>
    /// Jelly, Gift and FlyMob have an icon for each colour, so colour number 3 makes Jelly
    /// "brick3".
    /// </summary>
    private string NameOf(ElementType piece) => piece switch
    {
        ElementType.Jelly => "brick" + (int)color,
        ElementType.CupCake => "Cake",
        ElementType.MarkedJelly => "brick_marked",
        ElementType.Gift => "Gift_" + (int)color,
        ElementType.FlyMob => "FlyMob" + (int)color,
        _ => piece.ToString(),
    };

    private void SetElement(CustomJSONObject element)
    {
        // A bubble counts as an obstacle, not an element, so its type and colour are not read and
        // the colour stays None from Reset.
        if (element.GetBool("bubble", false))
        {
            SetKind(ItemType.Obstacle, (int)ObstacleType.Bubble);
            return;
        }

        SetKind(ItemType.Element, element.Need("type").i);
        color = (ElementColor)element.Need("color").i;
    }

    private void SetKind(ItemType type, int subType)
    {
        this.type = type;
        this.subType = subType;
    }
}
