namespace orvel.game;

/// <summary>
/// Somebody who lives on the map: he strolls from point to point, does something there, talks, and acts in scenes.
/// </summary>
public sealed partial class MapCharactorObject : MapObject
{
    public const string Heroine = "C1";

    /// <summary>The tag of his body: doors open for it, and animals flee.</summary>
    public const string Tag = "Player";

    public const string SwimAction = "Swim";

    /// <summary>Points nearer than so many world units are all as good as each other.</summary>
    private const float Nearby = 20;

    private readonly List<MapPoint> _targetIdelPoints = [];
    private bool _justChangeAnim;
    private FloatingEmoji? _floatingEmoji;

    public required Walker walker { get; init; }

    public required Figure figure { get; init; }

    /// <summary>Bubbles and emoji hang here.</summary>
    public required SceneObject headRoot { get; init; }

    /// <summary>The rings round somebody in water.</summary>
    public SceneObject? _waterEffect { get; init; }

    /// <summary>Where they lie while he swims.</summary>
    public Vector3 swimWaterEffectPos { get; init; }

    /// <summary>The outfit: 0 is the first skin of the skeleton.</summary>
    public int CurrentSkinIndex { get; private set; }

    public bool IsInBeachClothes => figure.Skeleton.Skin == "beach";

    public MapPoint? CurrMapPoint { get; private set; }

    public MapPoint? LastMapPoint { get; private set; }

    /// <summary>The scene that has taken him over.</summary>
    public Cutscene? CurrCutscene { get; private set; }

    public Stance Stance
    {
        get => new(walker.Place, walker.Facing);
        set => (walker.Place, walker.Facing) = value;
    }

    /// <summary>The middle of his face.</summary>
    public Vector3 Face => figure.Skeleton.TryGetBone("head", out var head) ? head.Translation : headRoot.Position;

    private FloatingEmoji? Emoji => _floatingEmoji.Exists() && _floatingEmoji.IsOver(this) ? _floatingEmoji : null;

    public override void SetSkin(int index)
    {
        if (index == CurrentSkinIndex || index < 0 || figure.Skeleton.Skins.ElementAtOrDefault(index + 1) is not { } outfit)
        {
            return;
        }

        figure.Skeleton.Skin = outfit.Name;
        CurrentSkinIndex = index;
    }

    /// <summary>Outside scenes and tutorials he may say something as he does it.</summary>
    public override void PlayAnim(string animName, bool loop, float startTime)
    {
        _justChangeAnim = true;
        figure.Play(animName);
        if (IsPuase() || CurrCutscene != null || CutsceneManager.IsBlocking) return;
        CloseBubbleAction();
        if (TutorialManager.Current?.Tutorial != null || !World.Single<Chat>().MaySpeak(this)) return;
        if (TalkConfig.Current.GetTalkId(id, animName, CurrMapPoint?.id ?? "") is not { } talk
            || TalkConfig.Current.WasJustSaid(talk))
        {
            return;
        }

        World.Single<Chat>().Note(this, talk);
        if (talk.image.Length == 0) headRoot.Bubble<SpeechBubble>()?.Speak(talk.delay, talk.TextKey, true, IsBubbleUsePadding());
        else headRoot.Bubble<ImaginationBubble>()?.Image(talk.delay, talk.image, false, IsBubbleUsePadding(), id);
    }

    public bool IsBubbleUsePadding() => id == Heroine;

    public void CloseBubbleAction() => headRoot.StopBubbles();

    public void ShowFoatingEmoji(FloatEmojiType emojiType, float showTime, Vector2 offset, float delay, bool loop)
    {
        _floatingEmoji = Emoji ?? FloatingEmoji.AddToActor(this);
        _floatingEmoji?.Show(emojiType, showTime, offset, delay, loop);
    }

    public void CloseFloatingEmoji() => Emoji?.Hide();

    public void SetWaterEffectVisiable(bool isVisible) => _waterEffect?.SetActive(isVisible);

    /// <param name="height">Of the surface over the floor, in world units.</param>
    public void SetWaterEffectHeight(float height) =>
        _waterEffect?.LocalPosition = figure.State == SwimAction ? swimWaterEffectPos : Ground.Up * height;

    public bool IsAnim(IEnumerable<string> names) => names.Any(figure.Is);

    public bool IsFreeStatus(bool checkMapPoint, bool checkWalk) =>
        CurrCutscene == null && !(checkMapPoint && CurrMapPoint != null) && IsFreeAnim(checkWalk) && IsActive();

    public bool IsFreeAnim(bool checkWalk) =>
        _turn == null && !_justChangeAnim && ((checkWalk && IsInMoveAnim) || figure.State is Figure.Sit or Figure.Stand);

    public override bool CanClick() => base.CanClick() && !IsMoveRoate();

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
        _targetIdelPoints.Clear();
        var wantsBoss = LastMapPoint?.IsBoss() == true;
        var nearest = (MapPoint?)null;
        var least = float.MaxValue;
        foreach (var point in MapManager.Current!.GetIdelPoints(id))
        {
            if (point == LastMapPoint || (wantsBoss && !point.IsBoss()) || !point.CanAction(true)) continue;
            if (point.IsBoss() != wantsBoss)
            {
                _targetIdelPoints.Clear();
                wantsBoss = true;
                nearest = null;
                least = float.MaxValue;
            }

            var distance = Vector3.Distance(point.Object.Position, Object.Position);
            if (distance < Nearby) _targetIdelPoints.Add(point);
            else if (distance < least)
            {
                nearest = point;
                least = distance;
            }
        }

        (_targetIdelPoints.Count > 0 ? _targetIdelPoints[World.Chance.Int(0, _targetIdelPoints.Count)] : nearest)
            ?.TriggerAction(false);
    }

    public override bool PauseOrResume(bool pause) => PauseOrResume(pause, true);

    /// <param name="pause">False lets him go on.</param>
    /// <param name="changeActive">True also takes him out of sight, or brings him back.</param>
    public bool PauseOrResume(bool pause, bool changeActive)
    {
        if (!base.PauseOrResume(pause)) return false;

        // Whoever comes back begins afresh: what he said before the scene is no longer to the point.
        if (!pause && changeActive) CloseBubbleAction();
        foreach (var bubble in headRoot.BubblesOver()) bubble.PauseOrResume(pause);
        Emoji?.PauseOrResume(pause);
        if (changeActive) Object.SetActive(!pause);
        if (pause) walker.Stop();

        // Held up in plain sight he would tread on the spot.
        if (pause && !changeActive && IsInMoveAnim && figure.State != SwimAction) figure.Play(Figure.Stand);
        figure.Skeleton.Speed = 1;
        if (pause) CurrCutscene?.Pause();
        else CurrCutscene?.Resume();

        // What he has just thrown would hang in the air without him.
        if (changeActive) CurrCutscene?.Object.SetActive(!pause);
        return true;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        figure.Loops = CharactorMoveAnimConfig.Current.MoveAnimsOf(id);
        SetWaterEffectVisiable(false);
    }
}
