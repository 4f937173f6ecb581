/*
 * Holds the rules for choosing a target and converts them from and to JSON, where a missing member
 * reads as false or 0. GetJsonData is UpdateJsonData run on an empty object, so a new member has
 * to be added only there and in the JSON constructor.
 */
namespace orvel.game;

/// <summary>How homing pieces choose their target, in a level file.</summary>
public sealed class FishTargetFinderConfig
{
    public bool priorityBasedOnRemainNum;

    /// <summary>An <see cref="ObstacleType"/>, or 0.</summary>
    public int forcedObstacleType;

    /// <summary>An <see cref="ElementType"/>, or 0.</summary>
    public int forcedElementType;

    public FishTargetFinderConfig()
    {
    }

    public FishTargetFinderConfig(CustomJSONObject json)
    {
        priorityBasedOnRemainNum = json.GetBool("priorityBasedOnRemainNum", false);
        forcedObstacleType = json.GetInt("forcedObstacleType", 0);
        forcedElementType = json.GetInt("forcedElementType", 0);
    }

    public CustomJSONObject GetJsonData()
    {
        var json = CustomJSONObject.CreateDict();
        UpdateJsonData(json);
        return json;
    }

    /// <summary>
    /// Writes into an object that may already hold other members, and leaves those alone.
    /// </summary>
    public void UpdateJsonData(CustomJSONObject json)
    {
        json.Set("priorityBasedOnRemainNum", priorityBasedOnRemainNum);
        SetOrRemove(json, "forcedObstacleType", forcedObstacleType);
        SetOrRemove(json, "forcedElementType", forcedElementType);
    }

    /// <summary>
    /// A 0 must remove the key, or a type from an earlier write would stay in a reused object.
    /// </summary>
    private static void SetOrRemove(CustomJSONObject json, string key, int type)
    {
        if (type != 0) json.Set(key, type);
        else json.Remove(key);
    }
}
