namespace orvel.game;

/// <summary>What a run of the truck keeps.</summary>
public sealed class FoodTruckActivityUserModel : ActivityUserModel
{
    public int foodCount { get; set; }

    /// <summary>The count before its last step.</summary>
    public int lastFoodCount { get; set; }

    public void AddFood() => (lastFoodCount, foodCount) = (foodCount, Math.Min(FoodTruckActivityController.MAX_FOOD_COUNT, foodCount + 1));

    public override void Reset() => DeserializeFromJson(CustomJSONObject.CreateDict());

    public override CustomJSONObject SerializeToJson()
    {
        base.SerializeToJson();
        data.Set("foodCount", foodCount);
        data.Set("lastFoodCount", lastFoodCount);
        return data;
    }

    public override void DeserializeFromJson(CustomJSONObject? json)
    {
        base.DeserializeFromJson(json);
        foodCount = Math.Clamp(data.GetInt("foodCount", 0), 0, FoodTruckActivityController.MAX_FOOD_COUNT);
        lastFoodCount = data.GetInt("lastFoodCount", 0);
    }
}
