/*
 * Carries an obstacle's type, hp and colour between a level file and the code, with both enums
 * stored as their numbers.
 */
namespace orvel.game;

/// <summary>What lies over a piece, in a level file.</summary>
public sealed class ObstacleConfig
{
    public ObstacleType type;
    public int hp;
    public ElementColor color;

    public ObstacleConfig()
    {
    }

    public ObstacleConfig(ObstacleType type, int hp)
    {
        this.type = type;
        this.hp = hp;
    }

    public ObstacleConfig(CustomJSONObject json)
    {
        // A missing type throws, while a missing hp reads as 1 and a missing colour as 0.
        type = (ObstacleType)json.Need("type").i;
        hp = json.GetInt("hp", 1);
        color = (ElementColor)json.GetInt("color", 0);
    }

    public CustomJSONObject GetJsonData()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("type", (int)type);
        json.Add("hp", hp);
        json.Add("color", (int)color);
        return json;
    }
}
