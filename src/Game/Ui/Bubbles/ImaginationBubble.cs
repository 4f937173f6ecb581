namespace orvel.game;

/// <summary>What somebody thinks of: a picture that may be clicked.</summary>
public sealed class ImaginationBubble : Bubble
{
    public const string OnClickEvent = "ImaginationBubbleOnClickEvent";

    private const float Duration = 1;

    private string _clickEventArg = "";

    public required Image ImageView { get; init; }

    /// <param name="delayTime">Seconds until it appears.</param>
    /// <param name="spriteName">One of the interface's icons.</param>
    /// <param name="autoStop">False leaves it there until <see cref="Stop"/>.</param>
    /// <param name="usePadding">True keeps it away from the edges of the screen.</param>
    /// <param name="clickEventArg">Told with <see cref="OnClickEvent"/>; empty for no event.</param>
    public void Image(float delayTime, string spriteName, bool autoStop, bool usePadding, string clickEventArg)
    {
        IsActive = true;
        ImageView.Sprite = AssetUtility.FindSprite(spriteName);
        (_clickEventArg, DelayTime, UsesPadding, ShowTime) = (clickEventArg, delayTime, usePadding, autoStop ? Duration : 0);
        if (delayTime <= 0) ShowAnim();
        Follow(0);
    }

    public override void Stop()
    {
        _clickEventArg = "";
        base.Stop();
    }

    protected override void ShowAnim()
    {
        content.StopAllActions();
        content.LocalScale = new(0.3f, 0.3f, 1);
        content.RunAction(new KKEaseBackOut(new KKScaleTo(0.25f, 1, 1, 1)));
    }

    protected override void OnCreated()
    {
        EventTriggerListener.Get(Object).onClick += _ =>
        {
            if (_clickEventArg.Length > 0) EventManager.ExecuteEvent(OnClickEvent, _clickEventArg);
        };
        base.OnCreated();
    }
}
