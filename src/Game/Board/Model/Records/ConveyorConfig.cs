/*
 * Carries a belt segment's two directions and two ids between fields and JSON, with the directions
 * as vectors in memory and as number codes in the entry.
 */
namespace orvel.game;

/// <summary>One segment of a conveyor belt, in a level file.</summary>
public sealed class ConveyorConfig
{
    public Vector2 outDirection;
    public Vector2 inDirection;
    public int teleInId;
    public int teleOutId;

    public ConveyorConfig()
    {
    }

    public ConveyorConfig(CustomJSONObject json)
    {
        outDirection = DirectionUtil.intToV2(json.Need("outDirection").i);
        inDirection = DirectionUtil.intToV2(json.Need("inDirection").i);
        // Unlike the directions, the ids may be missing and are then 0; GetJsonData writes them
        // even when they are 0.
        teleInId = json.GetInt("teleInId", 0);
        teleOutId = json.GetInt("teleOutId", 0);
    }

    public CustomJSONObject GetJsonData()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("outDirection", DirectionUtil.v2ToInt(outDirection));
        json.Add("inDirection", DirectionUtil.v2ToInt(inDirection));
        json.Add("teleInId", teleInId);
        json.Add("teleOutId", teleOutId);
        return json;
    }
}
