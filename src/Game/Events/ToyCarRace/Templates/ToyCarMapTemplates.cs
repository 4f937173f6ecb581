/*
 * Registers the race's pieces that stand outside its boxes: the track on the map, the side button
 * and its icons, the trip cards, the play button's car, the pick-up effect and the gift boxes.
 * Pieces that differ by car or gift are registered once per number, with that number at the end of
 * the name, and code elsewhere finds them by adding the number to the same constant. The builders
 * get their id through the lambda that captures it.
 */
using static orvel.game.ToyCarRacingActivityController;

namespace orvel.game;

/// <summary>The toy-car race outside its boxes: on the lawn, on buttons and on the board.</summary>
public sealed class ToyCarMapTemplates : TemplateBook
{
    public const string Entry = Folder + "ToyCarEntry";

    /// <summary>
    /// Ids begin at 1, so lists built from them are read at id - 1.
    /// </summary>
    internal static IEnumerable<int> CarIds => Enumerable.Range(1, ToyCarRacingActivityUserModel.Cars);

    public override void Register(TemplateSet templates)
    {
        templates.Register(MapTemplate, BuildTrack);
        templates.Register(Entry, static root => root.AddSideButton());
        templates.Register(ToyCarRacingActivityEntry.NoJoinIcon,
            static root => AddIcon(root).AddFitted("Flag", "events/toyCar/flag", 4, 16, 96));
        templates.Register(ToyCarRacingActivityEntry.JoinIcon, BuildJoinedIcon);
        foreach (var id in CarIds)
        {
            templates.Register(ToyCarRacingActivityEntry.TripCard + id, root => BuildTrip(root, id));
            templates.Register(
                BTN_DECO_TEMPLETE + id, root => root.AddMotion("Car", "toyCar/car", -10, -26, 0.42f, "still", $"{id}"));
            templates.Register(
                ToyCarRacingActivityStartRaceUI.CarTemplate + id, root => root.AddMotion("Car", "toyCar/car", skin: $"{id}"));
            templates.Register(LEVEL_GRID_EFFECT_PATH + id, root => root.AddComponent(new SkeletonRenderer
            {
                Skeleton = "events/toyCar/pickUp", Skin = $"{id}",
                FirstAnimation = "strike", FirstLoops = false, SortingLayer = "AboveGrid",
            }));
        }

        // ShowOpenGiftView asks for an award's index + 1, so the last number, TeamAward + 1, is
        // the cup and those before it are the milestones.
        for (var gift = 1; gift <= ToyCarRacingActivityUserModel.TeamAward + 1; gift++)
        {
            // Worked out in the loop body, so each lambda captures its own copy. A for loop shares
            // its counter, and a builder that captured gift would later see the value it had after
            // the loop.
            var isOnScreen = gift <= ToyCarActivityConfig.Milestones;
            templates.Register(UI_GIFT_BOX_TEMPLETE + gift,
                root => RaceParts.BuildPrize(root, "toyCar/gift", RewardBoxSourceType.ToyCarActivity, isOnScreen));
        }
    }

    private static void BuildTrack(SceneObject root)
    {
        root.AddComponent<SortingGroup>();
        root.AddComponent(new PolygonCollider
        {
            Corners =
                [new(-2.6f, 0), new(-1.8f, -1), new(0, -1.4f), new(1.8f, -1), new(2.6f, 0), new(1.6f, 1.6f), new(-1.6f, 1.6f)],
            TakesPointer = true,
        });
        var ring = Add("Ring", new() { Skeleton = "events/toyCar/ring", FirstAnimation = "still" });
        // Built from the highest id down, unlike the other car lists: with five cars, index 0 is
        // car 5 and index 4 is car 1.
        SkeletonRenderer[] cars =
            [.. CarIds.Reverse()
                .Select(id => Add($"Car{id}", new() { Skeleton = "events/toyCar/lap", Skin = $"{id}", Order = 1 }))];
        // The flying car is not an extra object but the first of _carAnims, so a change to one
        // shows on the other.
        root.AddComponent(new ToyCarRacingActivityMapController
        {
            ring = ring,
            _carAnims = cars,
            _flyCarAnim = cars[0],
            podium = Add("Podium", new() { Skeleton = "events/toyCar/podium", FirstAnimation = "still", Order = 2 }),
        });

        SkeletonRenderer Add(string name, SkeletonRenderer part) =>
            new SceneObject(name, root).AddComponent(part);
    }

    /// <summary>
    /// The part both icons share: a box with the event's countdown, returned so that the caller can
    /// add its pictures.
    /// </summary>
    private static SceneObject AddIcon(SceneObject root)
    {
        var icon = root.AddBox("Icon");
        icon.AddSideCaption("Text").CountsDown(ActivityType.ToyCarEvent);
        return icon;
    }

    private static void BuildTrip(SceneObject root, int id)
    {
        var card = root.AddTripCard(440, 190);
        var road = ToyCarBoxTemplates.AddRoad(card.Find("Window")!, "Road", -220, -66, 440);
        road.LocalScale = new(1, 0.8f, 1);
        var gift = card.AddMotion("Gift", "toyCar/gift", 158, -50, 0.4f, "still1", "bao_1");
        // The box wraps the car so that the trip has one object to move. Its way runs from x -150
        // to 76 and ends 82 short of the gift at 158.
        var car = card.AddBox("Vehicle");
        car.AddMotion("Car", "toyCar/car", 0, 0, 0.34f, "still", $"{id}");
        root.AddComponent(new GainTrip
        {
            Vehicle = car,
            Present = gift,
            Count = card.AddAmount("Count", 0, 54, 300, 64, 56),
            Way = (new(-150, -58), new(76, -58)),
            Hop = 18,
        });
    }

    /// <summary>
    /// Prepares the car, gain effect and number of each id, all inactive. The id in their names
    /// tells them apart, so whoever shows the icon has to switch on the right ones, and renaming
    /// them breaks that lookup.
    /// </summary>
    private static void BuildJoinedIcon(SceneObject root)
    {
        var icon = AddIcon(root);
        foreach (var id in CarIds)
        {
            icon.AddMotion($"Car{id}", "toyCar/car", 0, -16, 0.34f, "still", $"{id}").Object.SetActive(false);
            icon.AddMotion($"spine{id}", "toyCar/gain", 0, 6, skin: $"{id}").Object.SetActive(false);
            icon.AddAmount($"Text{id}", 0, -14, 136, 56, 50).Object.SetActive(false);
        }
    }
}
