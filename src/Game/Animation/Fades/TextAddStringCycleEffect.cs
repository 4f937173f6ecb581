namespace orvel.game;

/// <summary>Adds one dot after the other to a text and begins again: something is on its way.</summary>
public sealed class TextAddStringCycleEffect : Component
{
    private string baseText = "";
    private float sinceLast;
    private int added;

    public Label? text { get; set; }

    public string perAddText { get; set; } = ".";

    public float perAddTimeLength { get; set; } = 0.3f;

    public float addMaxPoint { get; set; } = 3;

    public void SetBaseText(string value)
    {
        baseText = value;
        added = 0;
        sinceLast = 0;
        if (text.Exists()) text.Text = value;
    }

    protected override void OnFirstFrame()
    {
        if (baseText.Length == 0 && text.Exists()) SetBaseText(text.Text);
    }

    protected override void OnUpdate(float delta)
    {
        if (!text.Exists() || addMaxPoint < 1 || perAddTimeLength <= 0 || perAddText.Length == 0) return;
        sinceLast += delta;
        if (sinceLast < perAddTimeLength) return;
        sinceLast = 0;
        added = added < addMaxPoint ? added + 1 : 0;
        if (added == 0) text.Text = baseText;
        else text.Text = LangConfig.Current.IsArabic() ? perAddText + text.Text : text.Text + perAddText;
    }
}
