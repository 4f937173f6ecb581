/*
 * Makes the testers' answer window known under PopUp_TestService.NAME, both as a template and in
 * the window register, so that TestPublisher can open it by that name.
 */
namespace orvel.game;

/// <summary>Players never see it, so it speaks English only.</summary>
public sealed class TestServiceTemplate : TemplateBook
{
    public override void Register(TemplateSet templates)
    {
        templates.Register(PopUp_TestService.NAME, Build);
        // Adds to the register's own template, whose root must already carry
        // UI_WindowRegisterData.
        templates.Extend(UI_WindowRegisterData.TemplatePath, static root => root.GetComponent<UI_WindowRegisterData>()!
            .AddNewAtomData(PopUp_TestService.NAME, "Stands in for payments and videos", PopUp_TestService.NAME));
    }

    private static void Build(SceneObject root)
    {
        var panel = root.AddPopUp(1180, 460);
        var box = panel.Object;
        panel.AddTitle("Title", "For testers", 760);
        // Init hooks up all three buttons, so none may be left out here. The text stays empty
        // until TestPublisher.Ask fills it.
        root.AddComponent(new PopUp_TestService
        {
            txtWhat = box.AddText("txtWhat", "", 0, 40, 1000, 120, 52),
            btnSuccess = box.AddTextButton("btnSuccess", ButtonLook.Green, "Success", -360, -120, 330),
            btnCancel = box.AddTextButton("btnCancel", ButtonLook.Pale, "Cancel", 0, -120, 330),
            btnFailure = box.AddTextButton("btnFailure", ButtonLook.Red, "Failure", 360, -120, 330),
        });
    }
}
