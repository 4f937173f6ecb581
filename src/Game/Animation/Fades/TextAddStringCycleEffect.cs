namespace orvel.game;

/// <summary>Adds one dot after the other to a text and begins again: something is on its way.</summary>
public sealed class TextAddStringCycleEffect : Component
{
    private string _baseText = "";
    private float _sinceLast;
    private int _added;

    public Label? text { get; set; }

    public string perAddText { get; set; } = ".";

    public float perAddTimeLength { get; set; } = 0.3f;

    public float addMaxPoint { get; set; } = 3;

    public void SetBaseText(string value)
    {
        _baseText = value;
        _added = 0;
        _sinceLast = 0;
        if (text.Exists()) text.Text = value;
    }

    protected override void OnFirstFrame()
    {
        if (_baseText.Length == 0 && text.Exists()) SetBaseText(text.Text);
    }

    protected override void OnUpdate(float delta)
    {
        if (!text.Exists() || addMaxPoint < 1 || perAddTimeLength <= 0 || perAddText.Length == 0) return;
        _sinceLast += delta;
        if (_sinceLast < perAddTimeLength) return;
        _sinceLast = 0;
        _added = _added < addMaxPoint ? _added + 1 : 0;
        if (_added == 0) text.Text = _baseText;
        else text.Text = LangConfig.Current.IsArabic() ? perAddText + text.Text : text.Text + perAddText;
    }
}
