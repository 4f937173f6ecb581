/*
 * Registers builders and pictures for the balloon race under the names that other code asks for:
 * the clickable balloon on the lawn, the side button, two status icons, the trip card, the chest
 * and the bomb effect. Register is the only way in. It hands over the private Build methods as
 * callbacks, and each callback fills the root object it is given. Both status icons start from
 * AddIcon and then add their own counter. Parts that must stay unseen at first are built at once
 * but set inactive.
 */
using static orvel.game.BalloonActivityController;

namespace orvel.game;

/// <summary>The balloon race outside its boxes: on the lawn, on buttons and on the board.</summary>
public sealed class BalloonMapTemplates : TemplateBook
{
    public const string Entry = Folder + "BalloonEntry";

    private const string Icon = "events/balloon/icon";
    private const int Lines = 4;

    public override void Register(TemplateSet templates)
    {
        templates.Register(MapTemplate, BuildBalloon);
        templates.Register(Entry, static root => root.AddSideButton());
        templates.Register(BalloonActivityEntry.CollectingIcon, BuildCollectingIcon);
        templates.Register(BalloonActivityEntry.RankingIcon, BuildRankingIcon);
        templates.Register(BalloonActivityEntry.TripCard, BuildTrip);
        templates.RegisterPicture(BalloonActivityLvBtnDeco.Picture, Icon);
        // Numbers start at 1, so the first pilot fills the {0} of the path with "Pilot1" and maps
        // it to "avatars/Pilot1". Raising PORTRAIT_COUNT therefore needs a matching avatar picture
        // for each new number.
        foreach (var pilot in Enumerable.Range(1, ActivityController.PORTRAIT_COUNT).Select(number => $"Pilot{number}"))
            templates.RegisterPicture(ActivityController.FB_HEAD_PIC_PATH_TEMPLETE.Replace("{0}", pilot), "avatars/" + pilot);
        templates.Register(TreasureBoxTemplate,
            static root => RaceParts.BuildPrize(root, "balloon/chest", RewardBoxSourceType.BalloonActivity, true));
        templates.Register(EffectController.ActivityBomb, static root => root.AddComponent(
            new SkeletonRenderer
            {
                Skeleton = "events/balloon/lift",
                FirstAnimation = "strike",
                FirstLoops = false,
                SortingLayer = "AboveGrid",
            }));
    }

    private static void BuildBalloon(SceneObject root)
    {
        root.AddComponent(new SortingGroup { Order = HomeTemplates.InFront });
        // The eight corners trace the outline: 1.2 wide from y 0.1 to 2.1, then widening to 3.4 at
        // y 3.7 and closing at 5.1. A plain box would also take clicks in the empty space beside
        // the narrow lower part.
        root.AddComponent(new PolygonCollider
        {
            Corners = [new(-0.6f, 0.1f), new(0.6f, 0.1f), new(0.6f, 2.1f), new(1.7f, 3.7f),
                new(1.2f, 5.1f), new(-1.2f, 5.1f), new(-1.7f, 3.7f), new(-0.6f, 2.1f)],
            TakesPointer = true,
        });
        root.AddComponent(new FireBalloon
        {
            skeleton = new SceneObject("Spine", root) { LocalScale = new(0.85f, 0.85f, 1) }
                .AddComponent(
                    new SkeletonRenderer { Skeleton = "events/balloon/balloon", FirstAnimation = "still", Mix = 0.15f }),
            speakPoint = new("speakPoint", root) { LocalPosition = new(0.2f, 1.7f, 0) },
            sBubbleContex = [.. Enumerable.Range(1, Lines).Select(line => $"DailyEvent_Balloon_Line_{line}")],
        });
    }

    /// <summary>
    /// Returns the inner Icon box, so callers hang their counters on that. The gain animation and
    /// its amount hang on the root instead, beside the box, and stay inactive until something
    /// switches them on.
    /// </summary>
    private static SceneObject AddIcon(SceneObject root)
    {
        var icon = root.AddBox("Icon");
        icon.AddFitted("Picture", Icon, 0, 18, 104);
        root.AddMotion("BombSpine", "balloon/gain", 0, 6).Object.SetActive(false);
        root.AddAmount("BombSpineText", 0, -10, 136, 56, 50).Object.SetActive(false);
        return icon;
    }

    private static void BuildCollectingIcon(SceneObject root)
    {
        var icon = AddIcon(root);
        var field = icon.AddImage("Field", HouseStyle.Art("counter_light"), 0, -52, 136, 40);
        // The numerator is the field's own height, 40 here and 38 in the ranking icon, so it must
        // change along with the height.
        field.PixelScale = 40 / 74f;
        field.CatchesPointer = false;
        var track = field.Object.AddBox("Track", 0, 0, 126, 30);
        var fill = track.AddImage("Fill", HouseStyle.Art("bar_fill"));
        fill.CatchesPointer = false;
        fill.Highlight = 0.35f;
        // The fill covers the whole track, which at 126 by 30 leaves a margin of 5 on each side
        // inside the 136 by 40 field.
        fill.Rect.Stretch();
        icon.AddText("ProgressText", "", 0, -51, 116, 34, 28).Weight = 15;
        root.AddComponent(new ProgressBar { FillImage = fill });
    }

    private static void BuildTrip(SceneObject root)
    {
        var card = root.AddTripCard(250, 430);
        var sky = card.Find("Window")!;
        sky.AddFitted("Cloud", "events/balloon/cloud", -60, -40, 150);
        sky.AddFitted("Cloud", "events/balloon/cloud", 80, 110, 130);
        var chest = sky.AddMotion("Chest", "balloon/chest", 0, 134, 0.32f, "still1");
        var balloon = sky.AddFitted("Vehicle", Icon, 0, 0, 160).Object;
        // The way rises straight up by 160, from y -90 to 70, and so ends 64 below the chest's
        // position at 134.
        root.AddComponent(new GainTrip
        {
            Vehicle = balloon,
            Present = chest,
            Count = card.AddAmount("Count", 0, -168, 220, 74, 64),
            Way = (new(0, -90), new(0, 70)),
        });
    }

    private static void BuildRankingIcon(SceneObject root)
    {
        var icon = AddIcon(root);
        icon.AddSideCaption("Time").CountsDown(ActivityType.DailyEvent_Balloon_A);
        var field = icon.AddImage("CountField", HouseStyle.Art("counter_light"), 30, -14, 76, 38);
        field.PixelScale = 38 / 74f;
        field.CatchesPointer = false;
        icon.AddText("Text", "", 30, -13, 62, 32, 28).Weight = 15;
        icon.AddFitted("Overtaken", "ui/icon_new", 46, 48, 52).Object.SetActive(false);
    }
}
