/*
 * Keeps the sides by which the road enters and leaves a cell, written to JSON as enum numbers.
 */
namespace orvel.game;

/// <summary>One cell of the toy train's road, in a level file.</summary>
public sealed class RoadNodeConfig(NextRoadNodeDirection entrySide, NextRoadNodeDirection exitSide)
{
    public NextRoadNodeDirection entrySide = entrySide;
    public NextRoadNodeDirection exitSide = exitSide;

    public RoadNodeConfig() : this(NextRoadNodeDirection.None, NextRoadNodeDirection.None)
    {
    }

    /// <summary>
    /// A missing side reads as the number 0 instead of throwing, and GetJsonData writes both sides
    /// whatever their values.
    /// </summary>
    public RoadNodeConfig(CustomJSONObject json) : this(
        (NextRoadNodeDirection)json.GetInt("entrySide", 0), (NextRoadNodeDirection)json.GetInt("exitSide", 0))
    {
    }

    public CustomJSONObject GetJsonData()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("exitSide", (int)exitSide);
        json.Add("entrySide", (int)entrySide);
        return json;
    }
}
