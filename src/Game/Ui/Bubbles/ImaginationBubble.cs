namespace orvel.game;

/// <summary>What somebody thinks of: a picture that may be clicked.</summary>
public sealed class ImaginationBubble : Bubble
{
    public const string OnClickEvent = "ImaginationBubbleOnClickEvent";

    private const float Duration = 1;
    private const float PictureFromMiddle = 20;

    private string _clickEventArg = "";

    public required Image ImageView { get; init; }

    /// <summary>Its small clouds lead to the thinker.</summary>
    public required UiRect Cloud { get; init; }

    /// <param name="delayTime">Seconds until it appears.</param>
    /// <param name="spriteName">One of the interface's icons.</param>
    /// <param name="autoStop">False leaves it there until <see cref="Stop"/>.</param>
    /// <param name="usePadding">True keeps it away from the edges of the screen.</param>
    /// <param name="clickEventArg">Told with <see cref="OnClickEvent"/>; empty for no event.</param>
    public void Image(float delayTime, string spriteName, bool autoStop, bool usePadding, string clickEventArg)
    {
        IsActive = true;
        ImageView.Sprite = AssetUtility.FindSprite(spriteName);
        _clickEventArg = clickEventArg;
        DelayTime = delayTime;
        UsesPadding = usePadding;
        ShowTime = autoStop ? Duration : 0;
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

    /// <summary>Who is out of sight above has the cloud hanging under him.</summary>
    protected override void UpdateViews()
    {
        base.UpdateViews();
        var up = DirectionToTarget.Y > 0 ? -1 : 1;
        Cloud.Object.LocalScale = new(1, up, 1);
        ImageView.Rect.AnchoredPosition = new(0, PictureFromMiddle * up);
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
