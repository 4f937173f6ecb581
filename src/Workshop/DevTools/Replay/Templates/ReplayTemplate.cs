/*
 * Builds the replay scene under the root it is given. One half is a board on a stage with its own
 * camera, the other a canvas with a panel of texts and buttons. A ReplayScene on the canvas joins
 * them: it is handed the board and the labels, and the buttons call its methods. So the board has
 * to be made before the viewer, and the viewer before the buttons.
 */
namespace orvel.game;

/// <summary>The replay has a camera of its own, far from every scene, so that it can lie over any of them.</summary>
public sealed class ReplayTemplate : TemplateBook
{
    public const string Path = "DevTools/ReplayScene";

    public override void Register(TemplateSet templates) => templates.Register(Path, Build);

    private static void Build(SceneObject root)
    {
        // Board, holders and camera hang under this stage, so the offset moves them together and
        // the view stays the same: relative to root the camera stands at x = 1002.8.
        var stage = new SceneObject("gridRoot", root) { LocalPosition = new(1000, 0, 0) };
        new SceneObject("Camera", stage) { LocalPosition = new(2.8f, 4, -10) }
            .AddComponent(new Camera { Order = 50, ClearColor = Color.Hex("#2b6b88") });
        var board = stage.AddComponent(new ReplayBoard
        {
            tilesHolder = new("tilesHolder", stage),
            elementHolder = new("elementHolder", stage),
            additionHolder = new("additionHolder", stage),
            propsHolder = new("propsHolder", stage),
            nextHintHolder = new("nextHintHolder", stage),
            exchangeHintHolder = new("exchangeHintHolder", stage),
        });

        var canvas = new SceneObject("Canvas", root);
        canvas.AddComponent(new Canvas { IsOverScreen = true, SortingLayer = "UILoading", Order = UIOrder.Notices });
        var blocker = canvas.AddImage("Blocker", Sprite.White);
        blocker.Tint = Color.Clear;
        blocker.Rect.Stretch();
        var panel = canvas.AddPanel("Panel", 500, 900);
        panel.Rect.AnchorAt(0, 0.5f).Place(280, 0, 500, 900);
        var box = panel.Object;
        box.AddHeadline("Title", "Replay", 0, 360, 340, 80, 64);
        var targets = box.AddBox("targetRoot");
        for (var i = 0; i < 4; i++)
        {
            // Fills two columns row by row: target1 at (-160, 250), target2 at (40, 250), target3
            // at (-160, 154), target4 at (40, 154). The whole-number division i / 2 gives each
            // pair one height.
            targets.AddBox($"target{i + 1}", (i % 2 * 200) - 160, 250 - (i / 2 * 96)).AddText("Text", "", 100, 0, 116, 50, 34);
        }

        var viewer = canvas.AddComponent(new ReplayScene
        {
            board = board,
            targetRoot = targets,
            stateText = box.AddText("stateText", "", 0, 50, 400, 50, 34),
            operationText = box.AddText("operationText", "", 0, 0, 400, 50, 30),
            speedRate = box.AddText("speedRate", "1X", 0, -90, 120, 56, 40),
        });
        Button Add(string name, string text, float x, float y, float width = 196) =>
            box.AddToolButton(name, text, x, y, width, 64);
        Add("buttonSlower", "Slower", -136, -90, 132).Clicked += viewer.Slower;
        Add("buttonFaster", "Faster", 136, -90, 132).Clicked += viewer.Faster;
        Add("buttonPrior", "Step back", -104, -170).Clicked += viewer.PriorStep;
        Add("buttonNext", "Step on", 104, -170).Clicked += viewer.NextStep;
        // The captions speak of swaps, but this button and the next call Pause and Continue, so a
        // change to those methods changes what the captions must say.
        Add("buttonShowSwaps", "Show swaps", -104, -250).Clicked += viewer.Pause;
        Add("buttonHideSwaps", "Hide swaps", 104, -250).Clicked += viewer.Continue;
        Add("buttonAgain", "From the start", -104, -330).Clicked += viewer.StartGameReplay;
        Add("buttonStop", "Stop", 104, -330).Clicked += viewer.StopGameReplay;
        panel.AddCloseButton("buttonCloseReplay").Clicked += viewer.Close;
    }
}
