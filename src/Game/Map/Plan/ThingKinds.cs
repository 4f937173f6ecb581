/*
 * Turns the "kind" of a plan's thing into the components that make its scene object behave. Add
 * first attaches the helpers of doors, trees and castles, then chooses, attaches and returns the
 * one map object. A door's trigger and a sign's label are made on the way, so an unknown kind or a
 * sign without proper "text" throws before that map object is attached.
 */
namespace orvel.game;

/// <summary>What a thing of an area's file does beyond standing there: its key "kind".</summary>
internal static class ThingKinds
{
    /// <summary>Metres before and behind a door in which it notices people.</summary>
    private const float DoorReach = 0.75f;

    public static MapEnviromentObject Add(SceneObject made, PlanThing thing)
    {
        var kind = thing.Node["kind"];
        if (kind?.Text == "door") made.AddComponent(new MapAutoDoor { trigger = AddTrigger(made, thing) });
        if (kind?.Text == "doors") made.AddComponent(new MapAutoDoorForSpine { trigger = AddTrigger(made, thing) });
        if (kind?.Text is "tree" or "castle") made.AddComponent<TutorialedObjWishingTree>();
        // "wears" counts only where "kind" is missing: a door that has both becomes a plain
        // object.
        return made.AddComponent(kind?.Text switch
        {
            null when thing.Wears.Length > 0 => new MapGuestObject { Wears = thing.Wears },
            null or "door" or "doors" => new MapEnviromentObject(),
            "switch" => new MapSwitchObject
            {
                autoOffTimeLength = thing.Node["autoOff"]?.Number ?? -1,
                isDefaultOff = thing.Node["startsOn"]?.Flag != true,
            },
            "tree" => new MapWishingTree(),
            "castle" => new IslandMapWishingTree { wishTreeType = WishingTreeModel.WishTreeType.Island },
            "keepsake" => new MapKeepsake(),
            "sign" => new MapSign { signText = AddSignText(made, thing) },
            _ => throw kind.Error($"There is no kind \"{kind.Text}\"."),
        });
    }

    /// <summary>
    /// Without a footprint the size is zero, which leaves only the radius.
    /// </summary>
    private static FloorTrigger AddTrigger(SceneObject door, PlanThing thing) =>
        door.AddComponent(new FloorTrigger { Size = thing.Footprint?.Size ?? default, Radius = DoorReach });

    private static Label AddSignText(SceneObject sign, PlanThing thing)
    {
        if (thing.Node["text"]?.Items is not [var x, var y, var width, var height])
        {
            throw thing.Node.Error("A sign needs \"text\": [x, y, width, height].");
        }

        var text = sign.AddText("Name", "", 0, 0, width.Number, height.Number, height.Number * 0.8f);
        text.Wraps = false;
        text.HasTags = false;
        text.FitMin = 8;
        text.Order = 1;
        text.CatchesPointer = false;
        // Position and scale shrink alike, by a hundred: "text" of [150, 40, 200, 50] puts the
        // label at 1.5, 0.4 and makes it 2 wide.
        text.Object.LocalPosition = new(x.Number / 100, y.Number / 100, 0);
        text.Object.LocalScale = new(0.01f, 0.01f, 1);
        return text;
    }
}
