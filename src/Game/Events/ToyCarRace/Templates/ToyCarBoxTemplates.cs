/*
 * Builds the object trees of the race's intro, car choice, joined, finish and give-up boxes.
 * Register stores one builder per template name. A builder lays out the panel and its pictures,
 * adds the box's component with the parts it works on, and then ties the buttons to that
 * component's methods, so the component has to exist before the buttons are hooked up. Arrays made
 * from CarIds are in id order, with car id at index id - 1.
 */
using static orvel.game.ToyCarMapTemplates;
using static orvel.game.ToyCarRacingActivityController;

namespace orvel.game;

/// <summary>The small boxes that lead into the toy-car race, and its question in a level.</summary>
public sealed class ToyCarBoxTemplates : TemplateBook
{
    /// <summary>
    /// Prefix of the race's text keys, also used by the race screen.
    /// ToyCarRacingActivityStartRaceUI.NameKey spells out the same prefix, so the two must change
    /// together.
    /// </summary>
    internal const string Key = "DailyEvent_ToyCar_";

    /// <summary>
    /// Read at id - 1 by BuildJoined, so it needs at least one colour per car; a sixth car without
    /// a sixth colour would throw.
    /// </summary>
    private static readonly string[] CarColors = ["#ff6a5e", "#56b0ff", "#ffc928", "#6fd24a", "#bb7cf5"];

    public override void Register(TemplateSet templates)
    {
        // These names must equal the ones in the boxes' Box attributes, such as
        // ToyCarRacing_Joined and ToyCarRacing_GiveUp.
        templates.Register(Folder + "ToyCarRacing_Start", BuildIntro);
        templates.Register(Folder + "ToyCarRacing_Choose", BuildChoice);
        templates.Register(Folder + "ToyCarRacing_Joined", BuildJoined);
        templates.Register(Folder + "ToyCarRacing_GiveUp", BuildGiveUp);
        templates.Register(Folder + "ToyCarRacing_Finish", BuildFinish);
    }

    /// <summary>A stretch of wooden road that begins at its object's place.</summary>
    internal static SceneObject AddRoad(SceneObject parent, string name, float x, float y, float length)
    {
        var road = parent.AddImage(name, AssetStore.Current.Sprite("events/toyCar/lane"), 0, 0, length, 120);
        road.Shape = SpriteShape.Tiled;
        road.CatchesPointer = false;
        // With the pivot at the left end, x is where the road starts: AddStage's -540 with a
        // length of 1080 covers -540 to 540.
        road.Rect.Pivot = new(0, 0.5f);
        road.Rect.AnchoredPosition = new(x, y);
        return road.Object;
    }

    /// <summary>
    /// Lays a road through the showcase's window and returns the window, so that what the caller
    /// adds shares the road's coordinates. The niche must have a child named Window.
    /// </summary>
    private static SceneObject AddStage(SceneObject niche, float roadY)
    {
        var window = niche.Find("Window")!;
        AddRoad(window, "Road", -540, roadY, 1080);
        return window;
    }

    private static void BuildIntro(SceneObject root)
    {
        var panel = root.AddBoxPanel(1000, 940, Key + "Title");
        var box = panel.Object;
        var niche = box.AddShowcase("Showcase", ShowcaseLook.Blue, 0, 160, 860, 380, 40);
        // The hint takes a function rather than a list, so CupPrizes reads the config when it is
        // asked and not while the box is built.
        var stage = AddStage(niche, -118);
        stage.AddMotion("Cup", "toyCar/gift", 0, 50, 0.62f, "still1", "bao_4").Object
            .AddPresentHint(0, 90, 260, 260, static () => ToyCarRacingActivityController.CupPrizes);
        foreach (var id in CarIds)
        {
            // Spreads the cars around the middle, with car 1 at x 328, car 3 at 0 and car 5 at
            // -328. Even ids stand and odd ids drive.
            stage.AddMotion($"Car{id}", "toyCar/car", (3 - id) * 164, -128, 0.5f, id % 2 == 0 ? "still" : "go", $"{id}");
        }

        box.AddTimer(ActivityType.ToyCarEvent, 0, -64);
        box.AddText("Rules", "", 0, -198, 840, 170, 42).Says(Key + "Rules");
        var intro = root.AddComponent(new ToyCarRacingActivityIntroUI { mainContent = box });
        box.AddTextButton("buttonJoin", ButtonLook.Green, "", 0, -376, 460, 136).Says(Key + "Join").GrowsTo(640).Clicked +=
            intro.OnJoinBtnClicked;
        panel.AddCloseButton().Clicked += intro.ClosePanel;
    }

    private static void BuildChoice(SceneObject root)
    {
        var box = root.AddBoxPanel(1020, 940, Key + "Choose", 860).Object;
        // Three cards above, two below: ids 1 to 3 get x -300, 0 and 300, ids 4 and 5 get -150 and
        // 150. The layout is made for five cars.
        Button[] cards = [.. CarIds.Select(id => box.AddButton(
            $"buttonCar{id}", HouseStyle.Art("panel_inset"),
            id <= 3 ? (id - 2) * 300 : (id - 4.5f) * 300, id <= 3 ? 200 : -110, 284, 294))];
        var join = box.AddButton("joinBtn", HouseStyle.Art("button_green"), 0, -358, 460, 136);
        join.Object.AddCaption("Text", "", 0, 6, 460 - (2 * HouseStyle.ButtonAir), 100, 64, "#0f5a1e").Says(Key + "Join");
        join.GrowsTo(640);
        // The button starts out locked, and nothing in this builder unlocks it; that is left to
        // code that holds joinBtn.
        join.IsInteractable = false;
        join.Object.AddComponent<HighLightButtonBak>();
        // Initialisers run from top to bottom, so a card gets its tick first, then its car, and
        // its name after both. The three arrays share one order, so one index means the same car
        // in each.
        var choice = root.AddComponent(new ToyCarRacingActivitySelectTeamUI
        {
            mainContent = box,
            choices = cards,
            joinBtn = join,
            ticks = [.. cards.Select(card => AddTick(card.Object))],
            cars = [.. CarIds.Select(id => cards[id - 1].Object.AddMotion("Car", "toyCar/car", 0, -28, 0.7f, "still", $"{id}"))],
        });
        foreach (var id in CarIds) cards[id - 1].Object.AddText("Name", "", 0, -104, 254, 76, 36).Says(Key + "Name_" + id);
        join.Clicked += choice.OnJoinBtnClicked;
    }

    /// <summary>
    /// Makes the mark of a chosen card, hidden at first. It reaches 6 past the 284 by 294 card on
    /// each side, and lets the pointer through so that the card below can still be clicked.
    /// </summary>
    private static SceneObject AddTick(SceneObject card)
    {
        var tick = card.AddImage("tick", AssetStore.Current.Sprite("events/toyCar/chosen"), 0, 0, 296, 306);
        tick.CatchesPointer = false;
        tick.Object.AddFitted("Sign", "ui/icon_done", 118, 124, 84);
        tick.Object.SetActive(false);
        return tick.Object;
    }

    private static void BuildJoined(SceneObject root)
    {
        var box = root.AddBoxPanel(960, 900, Key + "Joined", 840).Object;
        var stage = AddStage(box.AddShowcase("Showcase", ShowcaseLook.Blue, 0, 124, 820, 420), -138);
        // The plates lie on the same spot, and ToyCarRacingActivityStartRaceUI.Fill leaves active
        // the one whose index + 1 is the carId. Another order would show the wrong colour.
        SceneObject[] plates = [.. CarIds.Select(id =>
        {
            var plate = box.AddImage($"Plate{id}", HouseStyle.Art("bubble"), 0, -96, 560, 104);
            plate.Tint = Color.Hex(CarColors[id - 1]);
            return plate.Object;
        })];
        // The carContainer stays empty here; Fill puts a copy of the chosen car's template into
        // it.
        var joined = root.AddComponent(new ToyCarRacingActivityStartRaceUI
        {
            mainContent = box,
            carContainer = stage.AddBox("carContainer", 0, -116),
            carNameContainers = plates,
            carNames = [.. plates.Select(plate => plate.AddCaption("Name", "", 0, 4, 490, 68, 54))],
        });
        box.AddText("Hint", "", 0, -208, 800, 104, 40).Says(Key + "Hint");
        box.AddTextButton("buttonStart", ButtonLook.Green, "", 0, -340, 460, 136).Says("level.play").Clicked +=
            joined.OnStartBtnClicked;
    }

    private static void BuildFinish(SceneObject root)
    {
        const float between = 164;
        const float groundY = -196;
        var panel = root.AddBoxPanel(1000, 972, Key + "Title");
        var box = panel.Object;
        var stage = AddStage(box.AddShowcase("Showcase", ShowcaseLook.Blue, 0, 24, 860, 500), -190);
        // One entry per finishing place, not per car id: the winner in the middle, second to the
        // left, third to the right, the rest on the ground outside. A height of 0 means no step,
        // and its empty colour is then not read.
        var places = ((int Column, float Height, string Color)[])
            [(0, 200, "#ffc928"), (-1, 150, "#d5dde8"), (1, 118, "#e8a068"), (-2, 0, ""), (2, 0, "")];
        var finish = root.AddComponent(new ToyCarRacingActivityFinishUI
        {
            mainContent = box,
            standing = box.AddText("standing", "", 0, 314, 860, 60, 44),
            cars = [.. places.Select((place, i) => AddStep(place.Column * between, place.Height, place.Color, i + 1))],
            scores =
                [.. places.Select((place, i) => box.AddText($"Score{i + 1}", "", place.Column * between, -260, 150, 56, 44))],
            myHeadIcon = stage.AddFitted("myHeadIcon", null, 0, 0, 84),
            confetti = box.AddConfetti(),
        });
        finish.myHeadIcon.Object.AddComponent(new OwnFace { picture = finish.myHeadIcon });
        box.AddTextButton("buttonOk", ButtonLook.Green, "", 0, -376, 460, 130).Says("level.continue").Clicked +=
            finish.ClosePanel;
        panel.AddCloseButton().Clicked += finish.ClosePanel;

        // Puts a car on its step, whose middle lies half its height above the ground. For the
        // winner, height 200 gives a step from -196 to 4 and a car at y 8; fourth place has no
        // step and its car stands at -192.
        SkeletonRenderer AddStep(float x, float height, string color, int place)
        {
            if (height > 0)
            {
                var step = stage.AddImage($"Step{place}", HouseStyle.Art("bubble"), x, groundY + (height / 2), between, height);
                step.Tint = Color.Hex(color);
                step.Object.AddAmount("Place", 0, -8, between - 30, 84, 76).Text = $"{place}";
            }

            return stage.AddMotion($"Car{place}", "toyCar/car", x, groundY + height + 4, 0.5f, "still");
        }
    }

    private static void BuildGiveUp(SceneObject root)
    {
        var (box, niche, quit, stay) = root.AddLastQuestion("DailyEvent_ToyCar_Title");
        var stage = AddStage(niche, -92);
        stage.AddFitted("Flag", "events/toyCar/flag", 230, 20, 190);
        // The car gets no skin here, because OnShowEffectStart sets it from the joined race, along
        // with the number for the text.
        var question = root.AddComponent(new ToyCarRacingLevelQuitConfirm
        {
            mainContent = box,
            car = stage.AddMotion("Car", "toyCar/car", -110, -84, 0.8f, "still"),
            _text = box.AddText(
                "Text", "", 0, -128, 860, 120, 44).Object.AddComponent(new UITextLanguage { langKey = Key + "GiveUp" }),
        });
        // Despite its name, OnClose is the answer that gives the level up; KeepPlaying is the one
        // that returns to it.
        quit.Clicked += question.OnClose;
        stay.Clicked += question.KeepPlaying;
    }
}
