namespace orvel.game;

/// <summary>Says a short text over a thing, long enough to read it.</summary>
public class NoticeBubble : Bubble
{
    private const float SignsPerSecond = 3;
    private const float WidestText = 600;
    private static readonly Vector2 Rim = new(70, 56);

    public required Label text { get; set; }

    public required SpeechBubbleArrow Arrow { get; set; }

    /// <summary>Plays the ways in and out.</summary>
    public required UIElementEffectCurveTemplateAction inOutCurve { get; set; }

    public float ReadTime => text.Text.Length / SignsPerSecond;

    /// <param name="delayTime">Seconds until it appears.</param>
    /// <param name="content">The key of the text.</param>
    /// <param name="autoStop">False leaves it there until <see cref="Bubble.Stop"/>.</param>
    /// <param name="usePadding">True keeps it away from the edges of the screen.</param>
    public virtual void Speak(float delayTime, string content, bool autoStop, bool usePadding)
    {
        text.Text = LangConfig.Current.GetLangByKey(content, MapManager.Current?.User);
        IsActive = true;
        FitText();
        DelayTime = delayTime;
        ShowTime = autoStop ? ReadTime : 0;
        UsesPadding = usePadding;
        if (delayTime <= 0) ShowAnim();
        Follow(0);
    }

    protected override void ShowAnim()
    {
        content.LocalScale = Vector3.One;
        inOutCurve.name = "Dialog_in";
        inOutCurve.StartAction(content, null);
    }

    protected override void HideAnim()
    {
        inOutCurve.name = "Dialog_out";
        inOutCurve.StartAction(content, base.HideAnim);
    }

    protected override void UpdateViews()
    {
        base.UpdateViews();
        Arrow.UpdateViews(DirectionToTarget);
    }

    protected void FitText()
    {
        text.Rect.SizeDelta = new(WidestText, 1000);
        text.Rect.SizeDelta = new(text.ShownWidth + 1, 1000);
        text.Rect.SizeDelta = new(text.Rect.Size.X, text.PreferredHeight);
        Background.SizeDelta = text.Rect.Size + Rim;
    }
}
