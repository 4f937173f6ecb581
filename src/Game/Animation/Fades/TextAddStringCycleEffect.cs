namespace orvel.game;

/// <summary>Adds one dot after the other to a text and begins again: something is on its way.</summary>
public sealed class TextAddStringCycleEffect : Component
{
    private string _baseText = "";
    private float _currAddTimeCount;
    private int _currAddCount;

    public Label? text { get; set; }

    public string perAddText { get; set; } = ".";

    public float perAddTimeLength { get; set; } = 0.3f;

    public float addMaxPoint { get; set; } = 3;

    public void SetBaseText(string value)
    {
        _baseText = value;
        _currAddCount = 0;
        _currAddTimeCount = 0;
        if (text.Exists()) text.Text = value;
    }

    protected override void OnFirstFrame()
    {
        if (_baseText.Length == 0 && text.Exists()) SetBaseText(text.Text);
    }

    protected override void OnUpdate(float delta)
    {
        if (!text.Exists() || addMaxPoint < 1 || perAddTimeLength <= 0 || perAddText.Length == 0) return;
        _currAddTimeCount += delta;
        if (_currAddTimeCount < perAddTimeLength) return;
        _currAddTimeCount = 0;
        _currAddCount = _currAddCount < addMaxPoint ? _currAddCount + 1 : 0;

        // A label keeps its text in reading order, so in Arabic the dots grow to the left by themselves.
        text.Text = _currAddCount == 0 ? _baseText : text.Text + perAddText;
    }
}
