/*
 * Numbers the live events; InLevel sorts by these values, so they decide which event is asked
 * first.
 */
namespace orvel.game;

/// <summary>The live events.</summary>
public enum ActivityType
{
    Undefined = 0,
    EasterDay = 1,
    DailyEvent_FoodTruck_A = 2,
    DailyEvent_SaveMoney = 3,
    DailyEvent_Balloon_A = 4,
    DailyEvent_LuckyStreak = 5,
    Summer_Event_A = 6,
    DailyEvent_Ducks = 7,
    feature_promotion_amazon = 8,
    Apple_Feature_0801 = 9,
    ToyCarEvent = 10,
}
