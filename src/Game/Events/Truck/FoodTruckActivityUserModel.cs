/*
 * Holds the truck's count of scoops and keeps it with the saved run.
 */
namespace orvel.game;

/// <summary>What a run of the truck keeps.</summary>
public sealed class FoodTruckActivityUserModel : ActivityUserModel
{
    public int foodCount { get; set; }

    /// <summary>The count before its last step.</summary>
    public int lastFoodCount { get; set; }

    /// <summary>
    /// The right side is read first, so from 4 the last count becomes 4 and the count 5; at 15 both
    /// are 15.
    /// </summary>
    public void AddFood() =>
        (lastFoodCount, foodCount) = (foodCount, Math.Min(FoodTruckActivityController.MAX_FOOD_COUNT, foodCount + 1));

    protected override void KeepFields(SavedFields saved)
    {
        base.KeepFields(saved);
        // Clamped because the main box uses the count as an index.
        foodCount = Math.Clamp(saved.Keep("foodCount", foodCount), 0, FoodTruckActivityController.MAX_FOOD_COUNT);
        lastFoodCount = saved.Keep("lastFoodCount", lastFoodCount);
    }
}
