/*
 * Checks the order of the story against the casts of its cutscenes: the task that introduces a
 * character must be among those done before he appears. NeededFor collects the tasks that are done
 * by then, IntroductionsOf turns a cast into the tasks that introduce it, and both tests ask that
 * the second set lie within the first. One test does this for calendar events, the other for the
 * scenes that answer a new style.
 */
using Game.Tests.Events;

namespace Game.Tests.Map;

/// <summary>Nobody appears before the story has introduced him.</summary>
public sealed class StrangersTests
{
    /// <summary>A task and all that must be done before it.</summary>
    public static IEnumerable<string> NeededFor(string task) =>
        TaskConfig.Current.GetItem(task) is { } item ? item.activeTaskArr.SelectMany(NeededFor).Append(task).Distinct() : [];

    [Fact]
    public void Everybody_in_an_event_has_been_met_before_it_can_begin()
    {
        using var player = new EventPlayer(ActivityType.DailyEvent_SaveMoney, false, asShipped: true);
        (ActivityType Type, string Scenes)[] events =
        [
            (ActivityType.DailyEvent_FoodTruck_A, "DailyEventFoodTruck/"),
            (ActivityType.DailyEvent_Balloon_A, "DailyEventBalloon/"),
            (ActivityType.DailyEvent_LuckyStreak, "DailyEventLuckyStreak/"), (ActivityType.Summer_Event_A, "BeachPartyEvent/"),
            (ActivityType.DailyEvent_Ducks, "DailyEventFindingDucks/"),
            (ActivityType.ToyCarEvent, "DailyEventToyCar/"), (ActivityType.EasterDay, "/E_Easter"),
        ];
        foreach (var (type, scenes) in events)
        {
            var cast = player.World.Templates.Paths.Where(path => path.Contains(scenes))
                .SelectMany(path => player.World.Templates.Get(path)!.GetComponent<Cutscene>()?.Cast ?? []).Distinct().ToList();
            // Proves that the path filter found scenes with a cast, since an empty cast would pass
            // the subset check below.
            Assert.Contains(MapCharactorObject.Heroine, cast);
            // Assert.Subset takes the permitted superset first. NeededFor ends with the row's own
            // task, so a character introduced by that very task counts as met.
            Assert.All(EventCalendar.Current.Rows.Where(row => row.Type == type), row =>
                Assert.Subset(NeededFor(row.Task).ToHashSet(), IntroductionsOf(cast)));
        }
    }

    [Fact]
    public void Everybody_who_answers_a_new_style_has_been_met_before_it_can_be_chosen()
    {
        using var game = new HomeGame();
        foreach (var style in SkinConfig.Current.GetItemKeys().Select(id => SkinConfig.Current.GetItems(id)[0]))
        {
            // Joins the tasks of every group of every object in the style, each with all that it
            // needs itself.
            var needed =
                style.objs.SelectMany(thing => MapObjectConfig.Current.GetItem(thing)!.activeTasks)
                    .SelectMany(group => group).SelectMany(NeededFor).ToHashSet();
            var scenes =
                style.cutsceneIds.Where(scene => scene.Length > 0)
                    .Select(scene => game.World.Templates.Get("Cutscenes/" + scene)!);
            Assert.All(scenes, scene => Assert.Subset(needed, IntroductionsOf(scene.GetComponent<Cutscene>()!.Cast)));
        }
    }

    private static HashSet<string> IntroductionsOf(IEnumerable<string> cast) =>
        [.. cast.Select(id => CharacterInfoConfig.Current.characterInfos[id].taskId)];
}
