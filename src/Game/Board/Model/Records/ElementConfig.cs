/*
 * Describes one piece and converts it from and to JSON. Reading goes through UpdateDateByJson,
 * which fills each field from the entry or with a default. GetJsonData leaves out most values that
 * equal those defaults, so a default changed on one side must be changed on the other too.
 */
namespace orvel.game;

/// <summary>A piece in a level file.</summary>
public sealed class ElementConfig
{
    public ElementType type;
    public int subType;
    public ElementColor color;
    public int hp = 1;
    public int rowSpan = 1;
    public int colSpan = 1;
    public ElementColor targetColor;
    public int targetNum;
    public int colorGroupId;

    /// <summary>A code of <see cref="Direction"/>.</summary>
    public int direction;

    public ElementConfig()
    {
    }

    public ElementConfig(ElementType type, ElementColor color, int hp, int subType)
    {
        this.type = type;
        this.color = color;
        this.hp = hp;
        this.subType = subType;
    }

    /// <summary>
    /// Takes the hit points from UsualHp, so a Square bomb starts with 2 and the other bombs with
    /// 1.
    /// </summary>
    public ElementConfig(BombType bombType, ElementColor color)
        : this(ElementType.Bomb, color, UsualHp(ElementType.Bomb, (int)bombType), (int)bombType)
    {
    }

    public ElementConfig(CustomJSONObject json) => UpdateDateByJson(json);

    /// <summary>
    /// Replaces the whole piece and does not merge: a member missing from the entry falls back to
    /// its default, whatever the field held before.
    /// </summary>
    public void UpdateDateByJson(CustomJSONObject json)
    {
        type = (ElementType)json.Need("type").i;
        subType = json.GetInt("subType", 0);
        color = (ElementColor)json.GetInt("color", 0);
        // Needs type and subType read first, because the default depends on them: a Square bomb
        // without "hp" gets 2.
        hp = json.GetInt("hp", UsualHp(type, subType));
        rowSpan = json.GetInt("rowSpan", 1);
        colSpan = json.GetInt("colSpan", 1);
        targetColor = (ElementColor)json.GetInt("targetColor", 0);
        targetNum = json.GetInt("targetNum", 0);
        colorGroupId = json.GetInt("colorGroupId", 0);
        direction = json.GetInt("direction", 0);
    }

    /// <summary>
    /// Hit points, spans and targets may differ; null is never the same type.
    /// </summary>
    public bool IsSameType(ElementConfig? other) =>
        other != null && other.type == type && other.subType == subType && other.color == color;

    /// <summary>The picture of a plain piece; none for other types.</summary>
    public string? GetResource() => type == ElementType.Jelly ? "jelly" + Math.Max((int)color, 1) : null;

    public CustomJSONObject GetJsonData()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("type", (int)type);
        json.Add("color", (int)color);
        if (subType > 0) json.Add("subType", subType);
        if (hp > 1) json.Add("hp", hp);
        if (rowSpan > 1) json.Add("rowSpan", rowSpan);
        if (colSpan > 1) json.Add("colSpan", colSpan);
        // The number is only written along with a target colour; without one it reads back as 0.
        if (targetColor != ElementColor.None)
        {
            json.Add("targetColor", (int)targetColor);
            json.Add("targetNum", targetNum);
        }

        // Only a ColorGroup jelly keeps its group in the file; an id set on another piece is lost
        // on saving.
        if (type == ElementType.Jelly && subType == (int)JellyType.ColorGroup) json.Add("colorGroupId", colorGroupId);
        if (direction != 0) json.Add("direction", direction);
        return json;
    }

    private static int UsualHp(ElementType type, int subType) =>
        type == ElementType.Bomb && subType == (int)BombType.Square ? 2 : 1;
}
