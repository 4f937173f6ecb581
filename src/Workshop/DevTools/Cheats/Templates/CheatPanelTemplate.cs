/*
 * Registers the builder of the cheat popup and lays out its controls in code. Build makes the
 * parts first and then the two components that work with them: CheatClocks on the box for the time
 * controls, CheatPanel on the root for the facts, the argument and the commands. Buttons are wired
 * once the component that handles them exists.
 */
namespace orvel.game;

/// <summary>Facts and clocks above, then the argument, then the commands.</summary>
public sealed class CheatPanelTemplate : TemplateBook
{
    public override void Register(TemplateSet templates) => templates.Register("Popup/CheatPanel", Build);

    private static void Build(SceneObject root)
    {
        var panel = root.AddBoxPanel(1060, 1040);
        var box = panel.Object;
        var time = box.AddToolLine("timeText", -250, 318, 440, 32);
        // The component gets its text and input on creation; the two buttons below only need its
        // handlers.
        var clocks = box.AddComponent(
            new CheatClocks { timeText = time, userTimeText = box.AddToolInput("userTimeText", "-1", 120, 322, 300) });
        box.AddToolButton("userTimeSetButton", "Set", 322, 322, 88).Clicked += clocks.OnSet;
        box.AddToolButton("userTimeResetButton", "Reset", 422, 322, 96).Clicked += clocks.OnReset;
        var prototype = box.AddToolButton("cheatButton", "", 0, 0, 228);
        // The prototype has no label and no place of its own, so it is kept hidden; CheatPanel
        // receives it as cheatButton.
        prototype.Object.SetActive(false);
        var cheats = root.AddComponent(new CheatPanel
        {
            mainContent = box,
            cheatButton = prototype,
            userId = box.AddToolLine("userId", -220, 406, 500, 112, 22),
            groupId = box.AddToolLine("groupId", 230, 448, 380, 28, 22),
            seedId = box.AddToolLine("seedId", 230, 422, 380, 28, 22),
            levelInfoText = box.AddToolLine("levelInfoText", 230, 396, 380, 28, 22),
            gameServerUrl = box.AddToolLine("gameServerUrl", 230, 370, 380, 28, 22),
            inputField = box.AddToolInput("inputField", "Argument of the command", -250, 250, 440),
            commonText = box.AddToolLine("commonText", 226, 248, 488, 70, 22),
            bg = box.AddToolScroll("Commands", 0, -130, 940, 670).InColumns(4, 54, 6),
        });
        // Comes last because its handler belongs to the panel component made just above.
        panel.AddCloseButton("buttonCloseCheats").Clicked += cheats.OnClose;
    }
}
