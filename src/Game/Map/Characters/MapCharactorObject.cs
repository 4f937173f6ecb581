namespace orvel.game;

/// <summary>Somebody who lives on the map: he strolls from point to point, does something there, talks, and acts in scenes.</summary>
public sealed partial class MapCharactorObject : MapObject
{
    public const string Heroine = "C1";

    /// <summary>Points nearer than so many world units are all as good as each other.</summary>
    private const float Nearby = 20;

    private bool _justChangeAnim;
    private FloatingEmoji? _floatingEmoji;

    public required Walker walker { get; init; }

    public required Figure figure { get; init; }

    /// <summary>Bubbles and emoji hang here.</summary>
    public required SceneObject headRoot { get; init; }

    /// <summary>The outfit: 0 is the first skin of the skeleton.</summary>
    public int CurrentSkinIndex { get; private set; }

    public MapPoint? CurrMapPoint { get; private set; }

    public MapPoint? LastMapPoint { get; private set; }

    /// <summary>The scene that has taken him over.</summary>
    public Cutscene? CurrCutscene { get; private set; }

    public Stance Stance
    {
        get => new(walker.Place, walker.Facing);
        set => (walker.Place, walker.Facing) = value;
    }

    public override void SetSkin(int index)
    {
        if (index == CurrentSkinIndex || figure.Skeleton.Skins.ElementAtOrDefault(index + 1) is not { } outfit) return;
        (figure.Skeleton.Skin, CurrentSkinIndex) = (outfit.Name, index);
    }

    /// <summary>Outside scenes he may say something as he does it.</summary>
    public override void PlayAnim(string animName, bool loop, float startTime)
    {
        _justChangeAnim = true;
        figure.Play(animName);
        if (IsPuase() || CurrCutscene != null || CutsceneManager.IsBlocking) return;
        CloseBubbleAction();
        if (TalkConfig.Current.GetTalkId(id, animName, CurrMapPoint?.id ?? "") is not { } talk) return;
        if (talk.image.Length == 0) headRoot.Bubble<SpeechBubble>()?.Speak(talk.delay, "sb.default." + talk.id, false, IsBubbleUsePadding());
        else headRoot.Bubble<ImaginationBubble>()?.Image(talk.delay, talk.image, false, IsBubbleUsePadding(), id);
    }

    public bool IsBubbleUsePadding() => id == Heroine;

    public void CloseBubbleAction()
    {
        foreach (var bubble in headRoot.BubblesOver()) bubble.Stop();
    }

    public void ShowFoatingEmoji(FloatEmojiType emojiType, float showTime, Vector2 offset, float delay, bool loop)
    {
        CloseFloatingEmoji();
        _floatingEmoji = FloatingEmoji.AddToActor(this);
        _floatingEmoji?.Show(emojiType, showTime, offset, delay, loop);
    }

    public void CloseFloatingEmoji() => _floatingEmoji.OrNull()?.Hide();

    public bool IsAnim(IEnumerable<string> names) => names.Any(figure.Is);

    public bool IsFreeStatus(bool checkMapPoint, bool checkWalk) =>
        CurrCutscene == null && !(checkMapPoint && CurrMapPoint != null) && IsFreeAnim(checkWalk) && IsActive();

    public bool IsFreeAnim(bool checkWalk) =>
        _turn == null && !_justChangeAnim && ((checkWalk && IsInMoveAnim) || figure.State is Figure.Sit or Figure.Stand);

    public override bool CanClick() => base.CanClick() && _turn == null;

    /// <param name="point">None lets him go.</param>
    /// <param name="check">True keeps the last point where he is bound to none.</param>
    public void SetCurrMapPoint(MapPoint? point, bool check)
    {
        CurrMapPoint?.StopAction();
        if (!check || CurrMapPoint != null) LastMapPoint = CurrMapPoint;
        CurrMapPoint = point;
    }

    public void SetCurrCutscene(Cutscene? cutscene)
    {
        var before = CurrCutscene;
        CurrCutscene = null;
        before.OrNull()?.Skip();
        CurrCutscene = cutscene;
    }

    /// <summary>Ends whatever he does: he stands there, to be seen.</summary>
    public void ResetAnim()
    {
        CloseBubbleAction();
        SetCurrMapPoint(null, false);
        SetCurrCutscene(null);
        MoveTo(null, null);
        PauseOrResume(false, false);
        Object.SetActive(true);
        figure.Play(Figure.Stand);
    }

    /// <summary>Goes on to another idle point. Those of the story's present stretch win over all others.</summary>
    public void ChangeMapPoint()
    {
        var open = MapManager.Current!.GetIdelPoints(id).Where(point => point != LastMapPoint && point.CanAction(true)).ToList();
        if (LastMapPoint?.IsBoss() == true || open.Exists(point => point.IsBoss())) open.RemoveAll(point => !point.IsBoss());
        float Distance(MapPoint point) => Vector3.Distance(point.Object.Position, Object.Position);
        var near = open.FindAll(point => Distance(point) < Nearby);
        (near.Count > 0 ? near[World.Chance.Int(0, near.Count)] : open.MinBy(Distance))?.TriggerAction(false);
    }

    public override bool PauseOrResume(bool pause) => PauseOrResume(pause, true);

    /// <param name="pause">False lets him go on.</param>
    /// <param name="changeActive">True also takes him out of sight, or brings him back.</param>
    public bool PauseOrResume(bool pause, bool changeActive)
    {
        if (!base.PauseOrResume(pause)) return false;
        foreach (var bubble in headRoot.BubblesOver()) bubble.PauseOrResume(pause);
        if (changeActive) Object.SetActive(!pause);
        figure.Skeleton.Speed = 1;
        if (pause) CurrCutscene?.Pause();
        else CurrCutscene?.Resume();
        return true;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        figure.Loops = CharactorMoveAnimConfig.Current.MoveAnimsOf(id);
    }

    protected override void OnLateUpdate(float delta)
    {
        if (MapManager.Current is { } map) Object.GetComponent<SortingGroup>()!.Order = HomePlan.Current.OrderAt(map.MapKey, walker.Place);
    }
}
