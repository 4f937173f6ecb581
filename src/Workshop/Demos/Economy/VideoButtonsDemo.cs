/*
 * Puts a column of video buttons over a garden and makes each act, when pressed, as if its video
 * had been watched. Starter prepares the garden, the config and the player on the first frame,
 * then has AddButtons build the column and hooks a handler to each button. AddButtons is public
 * and hooks up no handler itself, so another caller gets the bare buttons.
 */
namespace orvel.game;

/// <summary>
/// The buttons for videos, which the game keeps switched off. Here each pretends that its video was seen, and pays.
/// </summary>
public sealed class VideoButtonsDemo : Demo
{
    public override void Build() => new SceneObject("Start").AddComponent<Starter>();

    /// <summary>One of each kind that needs no box round it, in a column.</summary>
    public static AdsButton[] AddButtons(SceneObject parent, TaskInfo build)
    {
        var coins = Add(0, "Coins");
        var life = Add(1, "A life");
        var hour = Add(2, "");
        var moves = Add(3, "Five moves");
        var twice = Add(4, "Double coins");
        // The heart and the clock are made apart from their buttons, as the components below take
        // them as parts: the heart as what flies, the clock as the text of the countdown.
        var heart = life.AddImage("Heart", HouseStyle.Art("icon_heart"), 220, 4, 90, 90).Object;
        var clock = moves.AddCaption("Clock", "", 46, 6, 300, 80);
        return
        [
            coins.AddComponent(new AdsButtonTask { _content = coins }),
            life.AddComponent(new AdsButtonEnergy { flyProp = heart.AddComponent<FlyProp>() }),
            hour.AddComponent(new AdsButtonBuildSpeedUp { taskInfo = build, _text = hour.Find("Text")!.GetComponent<Label>()! }),
            moves.AddComponent(new AdsButtonColdDownAdd5 { _coldDownText = clock, _text = moves.Find("Text")! }),
            twice.AddComponent<AdsButtonColdDownDoubleLevelWinCoins>(),
        ];

        // Rows lie 150 apart, from y = 300 for row 0 down to -300 for row 4; at a height of 130
        // that leaves gaps of 20.
        SceneObject Add(int row, string text) =>
            parent.AddTextButton($"Video{row}", ButtonLook.Blue, text, 0, 300 - (row * 150), 600, 130).Object;
    }

    private sealed class Starter : Component
    {
        protected override void OnFirstFrame()
        {
            LevelGarden.Build(Camera.Main!.Object);
            GameConfig.Instance.LoadNow();
            BoxDemo.PreparePlayer();
            // Reads the user that PreparePlayer has just made, and takes the first task of the
            // config for the button that speeds up building.
            var build = GameManager.Instance.User!.GetTaskInfo(TaskConfig.Current.items.Keys.First());
            foreach (var button in AddButtons(UIManager.Instance.GetHolderByType(UIHolderType.HUD), build))
            {
                button.GetComponent<Button>()!.Clicked += () =>
                {
                    // Only buttons that derive from AdsButtonColdDown go on to the ColdDown state;
                    // for the others the cast gives null and the call is skipped.
                    button.ShowOver(true);
                    (button as AdsButtonColdDown)?.SetState(AdsButtonColdDown.State.ColdDown);
                };
            }
        }
    }
}
