/*
 * Builds the main race screen in one pass: masked lanes with their cars, the marks across them,
 * the faces at the left, and the progress bar with its three gifts. AddLane and AddMark return
 * components that Build hands to ToyCarRacingActivityMainUI, which works the screen from then on.
 * Two scales meet here: a lane's contents are placed in full-size units and shrunk by LaneScale,
 * while the marks, faces and frame sit in the box's own units. A change to lane geometry therefore
 * has to be made in both AddLane and AddMark.
 */
namespace orvel.game;

/// <summary>The race screen: the rules, five lanes, and below them the way to the presents.</summary>
public sealed class ToyCarRaceScreenTemplate : TemplateBook
{
    private const float LaneScale = 0.7f;
    /// <summary>
    /// 120 is the height AddRoad gives a road, so a lane is 84 high once scaled.
    /// </summary>
    private const float LaneHeight = 120 * LaneScale;
    private const float LanesX = 50;
    private const float LanesY = 74;
    private const float BarLeft = -366;
    private const float BarWidth = 770;
    private const float BarY = -260;

    public override void Register(TemplateSet templates) =>
        templates.Register(ToyCarRacingActivityController.Folder + "ToyCarRacing_Main", Build);

    private static Sprite Art(string name) => AssetStore.Current.Sprite("events/toyCar/" + name);

    /// <summary>
    /// Height of a lane's middle within the lanes box: 168 for id 1, 0 for id 3, -168 for id 5.
    /// Things placed in the outer box must add LanesY.
    /// </summary>
    private static float YOf(int id) => (3 - id) * LaneHeight;

    private static void Build(SceneObject root)
    {
        var panel = root.AddBoxPanel(1070, 990, ToyCarBoxTemplates.Key + "Title");
        var box = panel.Object;
        var lanes = box.AddBox("Lanes", LanesX, LanesY, 840, 5 * LaneHeight);
        // Roads are far longer than the 840 wide window, so the mask cuts off what sticks out.
        lanes.AddComponent<Mask>();
        int[] ids = [.. ToyCarMapTemplates.CarIds];
        ToyCarRacingActivityCar[] cars = [.. ids.Select(id => AddLane(lanes, id))];
        // Reaches 11 past the lanes on each side to cover their cut edges, and lets the pointer
        // through.
        box.AddImage("Frame", Art("frame"), LanesX, LanesY, 862, (5 * LaneHeight) + 22).CatchesPointer = false;
        RoadMark[] marks = [.. Enumerable.Range(1, 4).Select(number => AddMark(box, $"Mark{number}"))];
        box.AddMotion("Cup", "toyCar/gift", 392, LanesY - 84, 0.52f, "still1", "bao_4").Object
            .AddPresentHint(0, 90, 260, 260, static () => ToyCarRacingActivityController.CupPrizes);
        SceneObject[] frames =
            [.. ids.Select(id => box.AddImage($"Own{id}", Art("chosen"), -438, LanesY + YOf(id), 88, 90).Object)];
        var own = box.AddFitted("myHeadIcon", null, 0, 0, 80);
        own.Object.AddComponent(new OwnFace { picture = own });
        own.Enabled = false;
        box.AddText("Hint", "", 0, 356, 930, 56, 38).Says(ToyCarBoxTemplates.Key + "Hint");
        box.AddTimer(ActivityType.ToyCarEvent, -250, -396);

        var fill = box.AddProgressBar("progressBar", BarLeft + (BarWidth / 2), BarY, BarWidth, 50, "bar_fill_green");
        // A gift stands at the sum of the shares up to its own, along a bar 7 shorter at each end.
        // A running sum of 0.5 gives -366 + 7 + 756 * 0.5 = 19, the bar's middle. The third stop
        // closes the bar, so separators are made for the first two only.
        float[] stops =
            [.. Enumerable.Range(1, 3).Select(
                count => BarLeft + 7 + ((BarWidth - 14) * ToyCarRacingActivityMainUI.awardProgresPerents.Take(count).Sum()))];
        var screen = root.AddComponent(new ToyCarRacingActivityMainUI
        {
            mainContent = box,
            cars = cars,
            myHeadIcon = own,
            playerHeadIconFrames = frames,
            headIcons = [.. ids.Select(id => box.AddFitted($"Head{id}", null, -438, LanesY + YOf(id), 76))],
            roadMarks = marks,
            progressBar = fill.Object.AddComponent(new ProgressBar { FillImage = fill.GetComponent<Image>() }),
            progressBarSeprators = [.. stops[..2].Select(x => box.AddImage("Mark", Sprite.White, x, BarY, 6, 34).Object)],
            giftBoxes =
                [.. stops.Select(
                    (x, i) => box.AddMotion(
                        $"Gift{i + 1}", "toyCar/gift", x, BarY + 66, 0.3f + (0.04f * i), "still1", $"bao_{i + 1}"))],
            giftChecks =
                [.. stops.Select((x, i) => box.AddFitted($"Check{i + 1}", "ui/icon_done", x + 40, BarY + 42, 62).Object)],
            giftNums = [.. stops.Select(x => box.AddText("Number", "", x, BarY - 52, 130, 46, 38))],
            scoreLabel =
                box.AddFitted("Point", ToyCarRacingActivityController.PointPicture, BarLeft - 50, BarY + 26, 108).Object.AddText(
                    "scoreLabel", "", 0, -78, 124, 50, 46),
            promise = box.AddStylePromise(stops[^1] - 118, BarY + 69, 108),
        });

        // It stands beside its present, in the gap below the track. Made so small, it would lose its corners.
        screen.promise.Object.LocalScale = new(0.74f, 0.74f, 1);

        box.AddTextButton("buttonPlayLevel", ButtonLook.Green, "", 194, -396, 420, 112).Says("level.play").Clicked +=
            screen.PlayLevel;
        // The index is new in each pass, so each hint keeps its own number: Gift1 asks PrizeAt(0).
        foreach (var (i, gift) in screen.giftBoxes.Index())
        {
            gift.Object.AddPresentHint(0, 90, 300, 260, () => ToyCarRacingActivityMainUI.PrizeAt(i));
        }

        // The panel is as wide as the narrowest window.
        var close = panel.AddCloseButton();
        close.Object.GetUiRect().AnchoredPosition -= new Vector2(14, 0);
        close.Clicked += screen.ClosePanel;
    }

    /// <summary>The nose of a car tells how far it is.</summary>
    private static RoadMark AddMark(SceneObject box, string name)
    {
        // The upper edge of the lanes, 74 + 210 = 284. The line hangs from it by its middle, 210
        // lower, and so crosses all five lanes down to -136.
        const float top = LanesY + (2.5f * LaneHeight);
        var mark = box.AddBox(name, 0, top);
        var line = mark.AddImage("Line", Sprite.White, 0, -2.5f * LaneHeight, 3, 5 * LaneHeight);
        line.Tint = Color.Hex("#8a4a1c").WithAlpha(0.4f);
        line.CatchesPointer = false;
        var tag = mark.AddImage("Tag", AssetStore.Current.Sprite("level/tag"), 0, 8, 96, 46);
        // Road turns lane units into box units: the x of lane place 172, which is 50 - 445 + 120.4
        // = -274.6, and the scale per unit. 172 lies 68 past the Start box at 104 in AddLane, so
        // moving that box means changing this too.
        return mark.AddComponent(new RoadMark
        {
            Score = tag.Object.AddCaption("Score", "", 0, 2, 74, 34, 30, "#6d3715"),
            Road = (LanesX - 445 + (172 * LaneScale), LaneScale),
        });
    }

    /// <summary>
    /// A lane counts from its left end, just outside what is seen. Its car counts from the place before the start line.
    /// </summary>
    private static ToyCarRacingActivityCar AddLane(SceneObject lanes, int id)
    {
        const float Length = ToyCarRacingActivityCar.TrackLength;
        var lane = lanes.AddBox($"Lane{id}", -445, YOf(id));
        // Scales the contents but not the lane's own place, so numbers below are in lane units, of
        // which the window shows 840 / 0.7 = 1200.
        lane.LocalScale = new(LaneScale, LaneScale, 1);
        var road = ToyCarBoxTemplates.AddRoad(lane, "trackLine", -70 * id, 0, Length);
        // Begins exactly where the first road ends, so the two form one unbroken strip. Both are
        // shifted left by 70 per id to start at a different place in each lane.
        var more = ToyCarBoxTemplates.AddRoad(lane, "trackLine_1", Length - (70 * id), 0, Length);
        var own = lane.AddImage("selectedTrack", Art("ownLane"), 640, 6, 1300, 108);
        var line = lane.AddImage("startLine", Art("startLine"), 200, 6);
        // Same place as the plain start line, in another tint; the component gets both so that it
        // can tell the player's own lane apart.
        var ownLine = lane.AddImage("selectedStartLine", Art("startLine"), 200, 6);
        ownLine.Tint = Color.Hex("#ffe96a");
        // The mover starts at 0 inside Start, so its own x is the distance driven, and gas, car
        // and bubble move along with it.
        var mover = lane.AddBox("Start", 104, -28).AddBox("mover");
        var gas = mover.AddMotion("gas", "toyCar/boost", -52, 18, 0.8f);
        var car = mover.AddMotion("car", "toyCar/car", 0, 0, 0.42f, skin: $"{id}");
        var bubble = mover.AddMotion("bubble", "toyCar/tag", 140, 34, 0.9f);
        var score = bubble.Object.AddBox("Follower");
        // Ties the score to the bubble's tag bone, so the number follows the bubble's animation in
        // place and size.
        score.AddComponent(new BoneFollower { Skeleton = bubble, Bone = "tag", FollowsSize = true });
        return lane.AddComponent(new ToyCarRacingActivityCar
        {
            id = id,
            mover = mover,
            car = car,
            gas = gas,
            bubble = bubble,
            scoreLabel = score.AddText("scoreLabel", "", 6, 0, 108, 50, 42),
            selectedTrack = own.Object,
            trackLine = road,
            trackLine_1 = more,
            startLine = line.Object,
            selectedStartLine = ownLine.Object,
        });
    }
}
