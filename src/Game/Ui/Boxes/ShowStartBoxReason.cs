namespace orvel.game;

/// <summary>What led to the start box of a level. The numbers are those of reports.</summary>
public enum ShowStartBoxReason
{
    fromTask = 0,
    fromMapButton = 1,
    fromPriorLevel = 2,
    fromCurrentFailedLevel = 3,
    otherReason = 4,
    fromChristmasShopBox = 5,

    /// <summary>Whatever it was the last time.</summary>
    keepSameReason = 7,
    fromEasterDayActivity = 8,
    fromFoodTruckActivity = 9,
    fromBalloonActivity = 10,
    fromLuckyStreakActivity = 11,
    fromBeachActivity = 12,
    fromFindDucksActivity = 13,
    fromToyCarRacingActivity = 14,
}
