/*
 * Carries one received day to and from JSON: the constructor reads the keys dayIndex and rewards
 * that SerializeToJson writes, so a key must change in both.
 */
using System.Globalization;

namespace orvel.game;

/// <summary>What the player got on a day of the bonus cycle.</summary>
public sealed record DailyRewardDataItem(int dayIndex, IReadOnlyList<SystemAwardItem> reward)
{
    public DailyRewardDataItem(CustomJSONObject json)
        : this(json.GetInt("dayIndex", 0), SystemAwardItem.ReadList(json.Get("rewards")))
    {
    }

    public CustomJSONObject SerializeToJson()
    {
        var rewards = CustomJSONObject.CreateList();
        foreach (var item in reward)
        {
            var json = item.SerializeToJson();
            json.Set("subType", item.subType.ToString());
            rewards.Add(json);
        }

        var record = CustomJSONObject.CreateDict();
        // Written in the invariant culture, so the text doesn't depend on the language of the
        // device.
        record.Add("dayIndex", dayIndex.ToString(CultureInfo.InvariantCulture));
        record.Add("rewards", rewards);
        return record;
    }
}
