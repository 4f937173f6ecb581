namespace orvel.game;

/// <summary>A small menu and a field in Arabic, to see its letters joined from right to left. The field keeps nothing.</summary>
public sealed class oldGUI : Component
{
    public string textFieldString { get; init; } = "";

    protected override void OnFirstFrame()
    {
        Place(Object.AddImage("Box", Sprite.White).Object, 10, 10, 100, 90)
            .AddText("Title", "القائمة الرئيسية", 0, 30, 96, 24, 14);
        Place(Object.AddToolButton("Start", "ابدأ", 0, 0, 80).Object, 20, 40, 80, 20);
        Place(Object.AddToolButton("Quit", "الخروج", 0, 0, 80).Object, 20, 70, 80, 20);
        var field = Object.AddToolInput("Field", "", 0, 0, 180);
        Place(field.Object, 150, 10, 180, 70);
        field.SetSilently(textFieldString);
        field.Changed += _ => field.SetSilently(textFieldString);
    }

    private static SceneObject Place(SceneObject part, float left, float top, float width, float height)
    {
        part.GetUiRect().AnchorAt(0, 1).Place(left + (width / 2), -top - (height / 2), width, height);
        part.Find("Text")?.GetUiRect().Stretch();
        return part;
    }
}
