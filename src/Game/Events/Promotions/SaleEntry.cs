/*
 * Keeps a map button in step with its promotion. The promotion's event, the first frame, the end
 * of a pause and a click all lead to OnStateChanged, which hides the button or shows it with the
 * right icon. Between these, OnUpdate counts down by itself and asks the promotion again at zero.
 */
namespace orvel.game;

/// <summary>The side button of a promotion: it shows while the offer does, counts its time down and opens its box.</summary>
public abstract class SaleEntry : MapButtonEntry
{
    private string _iconPath = "";
    private Label? _textTime;
    private float _leftTime = -1;
    /// <summary>
    /// The seconds last written, so that the text changes only when they do.
    /// </summary>
    private int _lastLeftTime = -1;

    protected SaleEntry() => buttonPrafebName = SaleTemplates.ButtonPath;

    protected abstract IPromotion Promotion { get; }

    /// <summary>The template that lies on the button for the present offer; its child "Text" tells the time.</summary>
    protected abstract string IconPath { get; }

    public void OnStateChanged(bool isOpen)
    {
        // CanShow is asked too, because an open offer may still lack its assets.
        if (!isOpen || !Promotion.CanShow)
        {
            Hide();
            return;
        }

        // Makes the next update read the time from the promotion instead of going on with an old
        // countdown.
        _leftTime = -1;
        Show();
        UpdateIcon();
    }

    public override void OnClick()
    {
        base.OnClick();
        // Brings the button up to date first: if the offer has ended, it hides and no box opens.
        OnStateChanged(Promotion.IsOpen);
        if (state == State.Showing && !UIBoxOverlay.HasBox()) Promotion.ShowGiftBox("ClickBtn", false);
    }

    public override int CompareTo(MapButtonEntry? comparePart)
    {
        if (comparePart == this) return 0;
        if (state == State.Hide || comparePart.OrNull() is not { state: State.Showing } other) return base.CompareTo(comparePart);
        var theirs = PromotionManager.Instance.GetPromotionPriorityByMapButtonType(other.GetType());
        // Only two showing buttons get here. One that belongs to no promotion gives -1 and goes
        // after this one; otherwise the lower index goes first, so 0 stands before 3.
        return theirs == -1 || PromotionManager.Instance.GetPromotionPriority(Promotion) < theirs ? -1 : 1;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        World.PauseChanged += OnPauseChanged;
        Subscriptions.Of(this).On<bool>(Promotion.StateChangedEvent, OnStateChanged)
            .Until(() => World.PauseChanged -= OnPauseChanged);
    }

    /// <summary>Its row stands only after all its buttons have been created.</summary>
    protected override void OnFirstFrame() => OnStateChanged(Promotion.IsOpen);

    protected override void OnUpdate(float delta)
    {
        base.OnUpdate(delta);
        if (state != State.Showing) return;
        if (_leftTime > 0)
        {
            _leftTime -= World.Clock.UnscaledDelta;
        }
        else
        {
            _leftTime = Promotion.GetCurrentGiftLeftTime();
            // Hides only when the promotion itself has less than a second left, or no offer.
            if (_leftTime < 1)
            {
                Hide();
                return;
            }
        }

        // Rounds up, so 59.2 shows as 60; a long frame can push the count below zero, which shows
        // as 0.
        var seconds = Math.Max(0, (int)MathF.Ceiling(_leftTime));
        if (seconds == _lastLeftTime || _textTime == null) return;
        _lastLeftTime = seconds;
        _textTime.Text = UserInfo.FormatUnlimitedTime(seconds);
    }

    private void OnPauseChanged(bool isPaused)
    {
        if (!isPaused) OnStateChanged(Promotion.IsOpen);
    }

    private void UpdateIcon()
    {
        // Without content _iconPath stays unchanged, so a later call tries again.
        if (IconPath == _iconPath || GetContent()?.Find("Button") is not { } holder) return;
        // The old icon goes first, as both bear the name that Find looks for.
        holder.Find("Icon")?.DestroyNow();
        _iconPath = IconPath;
        if (AssetUtility.InstantiatePrefab(_iconPath) is not { } icon) return;
        icon.Name = "Icon";
        icon.SetParent(holder, false);
        _textTime = icon.Find("Text")?.GetComponent<Label>();
        // Forces the new label to be filled even if the seconds are unchanged.
        _lastLeftTime = -1;
    }
}
