namespace orvel.game;

/// <summary>The one short notice that appears over everything and goes by itself.</summary>
public sealed class PromptInfo : Component, UICacheInfo
{
    /// <summary>How long a notice is usually read.</summary>
    public const float Seconds = 1.5f;

    private const float FadeSeconds = 0.2f;

    /// <summary>What it needs, and the smallest share of it in which it is easy to read.</summary>
    private const float Width = 940, Smallest = 0.75f;

    /// <summary>What the cards for new tasks take, and the side bar with the post.</summary>
    private const float CardsWidth = 690, SideBarWidth = 190;

    /// <summary>How far down it goes below the cards. Only a tall window has more room there than it needs.</summary>
    private const float LowerInTall = 340, Lower = 364, SizeBelow = 0.9f;

    /// <summary>From here on a tall window has room for a medal below three cards.</summary>
    private const float Tall = 0.77f;

    /// <summary>A routine would end while the canvas is out of sight between two scenes, and so this is counted.</summary>
    private float _secondsLeft;

    public static PromptInfo? Current => UIManager.Instance.GetCacheGameObject<PromptInfo>();

    /// <summary>Holds everything, and moves aside as a whole.</summary>
    public SceneObject place { get; set; } = null!;

    public Label proText { get; set; } = null!;

    public UIElementEffect effect { get; set; } = null!;

    /// <summary>The medal, the light and the confetti of a notice that is a prize in itself.</summary>
    public SceneObject award { get; set; } = null!;

    public Image medalPicture { get; set; } = null!;

    public bool prompting { get; private set; }

    /// <summary>In a window that is neither tall nor wide, a medal would lie on the cards for new tasks.</summary>
    public bool HasRoomForMedal =>
        SizeBesideCards >= Smallest || World.Screen.Aspect < Tall || NewTaskPopup.Current is not { IsShowing: true };

    public UIHolderType HolderType => UIHolderType.Info;

    public bool GlobalCache => true;

    public SceneObject CacheGameObject => Object;

    private float SizeBesideCards =>
        Math.Min(1, ((Screen.Design.Y * World.Screen.Aspect) - CardsWidth - SideBarWidth) / Width);

    /// <summary>Shows a text in place of the one before. Without a time it stays until the next one.</summary>
    public void ShowPrompt(string notice, float time = Seconds)
    {
        SetPrompting(true);
        MakeRoom();
        award.SetActive(false);
        proText.Text = notice;
        effect.effectView.setOpacity(1);
        effect.ShowAnim();
        _secondsLeft = time;
    }

    /// <summary>Hangs a medal over the notice that has just come.</summary>
    public void Celebrate(Medal medal)
    {
        award.SetActive(true);
        medal.ShowIn(medalPicture);

        // Its room may be finished, and the pictures of that room's tasks gone.
        MapArt.ShowSoon(this, medalPicture, medal.Picture);
        SoundManager.Instance?.GainStar();
    }

    /// <summary>It goes now, before its time.</summary>
    public void FadeAway()
    {
        if (_secondsLeft > FadeSeconds) CountDown(_secondsLeft - FadeSeconds);
    }

    public void SetPrompting(bool pro)
    {
        prompting = pro;
        Object.SetActive(pro);
    }

    public void PromptFinished() => SetPrompting(false);

    protected override void OnCreated()
    {
        if (UIManager.Instance.AddCacheGameObject(this)) SetPrompting(false);
    }

    protected override void OnUpdate(float delta)
    {
        if (_secondsLeft > 0) CountDown(delta);
    }

    /// <summary>The cards for new tasks stand at the right. A wide window has room beside them, any other below.</summary>
    private void MakeRoom()
    {
        Put(0, 0, 1);
        if (NewTaskPopup.Current is not { IsShowing: true }) return;
        if (SizeBesideCards >= Smallest) Put((SideBarWidth - CardsWidth) / 2, 0, SizeBesideCards);
        else if (World.Screen.Aspect < 1) Put(0, -LowerInTall, 1);
        else Put(0, -Lower, SizeBelow);

        void Put(float x, float y, float scale)
        {
            place.LocalPosition = new(x, y, 0);
            place.LocalScale = new(scale, scale, 1);
        }
    }

    private void CountDown(float seconds)
    {
        var before = _secondsLeft;
        _secondsLeft -= seconds;
        if (before > FadeSeconds && _secondsLeft <= FadeSeconds) effect.HideAnim();
        if (_secondsLeft <= 0) PromptFinished();
    }
}
