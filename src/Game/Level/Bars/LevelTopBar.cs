namespace orvel.game;

/// <summary>
/// What the player sees of the level beside the board: the moves left, the targets with their counts, and after the win the
/// coins. Collected pieces fly here, and the numbers follow when they land.
/// </summary>
public sealed partial class LevelTopBar : Component, ICounters
{
    public const string LEVEL_MOVES_VIEW_UPDATE_INSTANT = "Level_Moves_View_Update_Instantly";
    public const string MOVES_START_UPDATE = ICounters.MovesArrivedEvent;

    private const float MovesLandingX = 0.45f;
    private const float PlusFlight = 0.8f;
    private const float PlusStays = 1.4f;
    private const float MovesArrivedTime = 1.2f;
    private const float GoldArrivedTime = 1;
    private const double BeforeTick = 1;

    private readonly HashSet<TargetModel> _metTargets = [];
    private double _movesArrivedUntil;
    private double _goldArrivedUntil;

    /// <summary>The bar of the running level.</summary>
    public static LevelTopBar? Current =>
        World.CurrentOrNull is { } world && world.TryGetSingle<LevelTopBar>(out var bar) ? bar : null;

    public Label? TB_LevelIndex { get; set; }

    public required TopBarMovesPanel movesPanel { get; init; }

    /// <summary>One for each target of the level, at most three.</summary>
    public required Require[] requires { get; init; }

    /// <summary>The coins of a won level take the targets' place.</summary>
    public required SceneObject CoinGO { get; init; }

    public required SkeletonRenderer CoinGraphic { get; init; }

    public required Label LabelCoinCount { get; init; }

    /// <summary>Coins that the bar shows.</summary>
    public int CoinReward { get; private set; }

    private static LevelModel? Level => LevelController.Current?.level;

    /// <summary>Shows the targets of a level, each in its slot.</summary>
    public void InitMixedCustomersLevel(IReadOnlyList<TargetModel> targets)
    {
        if (targets.Count > requires.Length)
            GameDebug.LogError($"[LevelTopBar] Level {Level?.id} has {targets.Count} targets. Only {requires.Length} are shown.");
        for (var i = 0; i < requires.Length; i++)
        {
            requires[i].Object.SetActive(i < targets.Count);
            if (i < targets.Count) requires[i].InitView(RequireType.LevelTopBar, targets[i], Level?.currentGrid);
        }
    }

    // Each shows the first target alone where it is of that kind, and tells whether it was.
    public bool InitMusicNoteLevel(IReadOnlyList<TargetModel> targets) =>
        ShowAlone(targets, ItemType.Element, ElementType.MusicNote);

    public bool InitWalkLevel(IReadOnlyList<TargetModel> targets) => ShowAlone(targets, ItemType.Element, ElementType.Lollipop);

    public bool InitJamLevel(IReadOnlyList<TargetModel> targets) => ShowAlone(targets, ItemType.Jam);

    public bool InitCollectionLevel(IReadOnlyList<TargetModel> targets) => ShowAlone(targets, ItemType.Collection);

    /// <summary>The counter of moves, for tutorials.</summary>
    public SceneObject GetMoveTextObj() => movesPanel.Object;

    public SceneObject GetMovesPanel() => movesPanel.Object;

    /// <summary>Holds all target slots.</summary>
    public SceneObject GetTargetObj() => requires[0].Object.Parent!;

    /// <summary>The slot of a target; none beyond the last.</summary>
    public SceneObject? GetRequireObj(int index) => requires.ElementAtOrDefault(index)?.Object;

    /// <summary>Shows this target; none where the bar has no room for it.</summary>
    public Require? WidgetOf(TargetModel target) => requires.ElementAtOrDefault(Level?.targets.IndexOf(target) ?? -1);

    /// <summary>Where flying moves land in the world.</summary>
    public Vector3 GetMovesPanelPos() => movesPanel.Object.Position + new Vector3(MovesLandingX, 0, 0);

    /// <summary>Where pieces of a target land, in the world or in the units of an object.</summary>
    public Vector3 GetRequireTargetPos(int index, SceneObject? relativeTo = null)
    {
        var place = requires.ElementAtOrDefault(index) is { } widget
            ? widget.itemRender.Object.Position + widget.GetCollectFlyTargetOffset()
            : Vector3.Zero;
        return relativeTo == null ? place : relativeTo.WorldToLocal(place);
    }

    bool ICounters.CountsSpecialPieces => ActivityManager.Instance.GetIsShowAwardsInLevel(ActivityType.DailyEvent_Balloon_A);

    Vector2 ICounters.GetRequireTargetPos(int index) => Flat(GetRequireTargetPos(index));

    Vector2 ICounters.GetMovesPanelPos() => Flat(GetMovesPanelPos());

    Vector2 ICounters.GetCoinsPos() => Flat(CoinGraphic.Object.Position);

    /// <summary>The targets come in, each with a little jump.</summary>
    public void ShowTargets()
    {
        GetTargetObj().SetActive(true);
        foreach (var require in requires)
        {
            if (!require.Object.ActiveSelf) continue;
            var slot = require.Object;
            var scale = slot.LocalScale;
            slot.LocalScale = new(0, 0, 1);
            slot.RunActions(new KKScaleTo(0.2f, 1.2f, 1.2f, 1), new KKScaleTo(0.1f, 0.9f, 0.9f, 1), new KKScaleTo(0.1f, scale));
        }
    }

    /// <summary>The counter of moves asks for a look.</summary>
    public void ShowMoves()
    {
        var counter = GetMovesPanel();
        counter.SetActive(true);
        counter.RunActions(
            new KKScaleTo(0.12f, counter.LocalScale * 1.12f), new KKEaseBackOut(new KKScaleTo(0.3f, counter.LocalScale)));
    }

    /// <summary>The counter reads 0 until bought moves arrive, whatever the level was lost by.</summary>
    public void ShowNoMoves() => movesPanel.SetMoves(0);

    /// <summary>Flies "+5" from a place in the world to the moves, which then roll up.</summary>
    public void PlayAdd5Animation(int moves, Vector3 position)
    {
        if (EffectController.Current is { uiEffectsHolder: { } holder }
            && AssetUtility.InstantiatePrefab("Effects/Particle/number/fly_number") is { } flying)
        {
            AssetUtility.PoolDestroy(flying, PlusStays);
            if (flying.GetComponentInChildren<Label>() is { } number)
            {
                // Over the counter it fades, so that the digits are seen to roll.
                number.Text = $"+{moves}";
                number.Object.setOpacity(1);
                number.Object.RunActions(new KDelayTime(PlusFlight), new KKFadeTo(PlusStays - PlusFlight, 0));
            }

            flying.SetParent(holder, false);
            flying.LocalPosition = holder.WorldToLocal(position) with { Z = 0 };
            var way = holder.WorldToLocal(movesPanel.Object.Position) - flying.LocalPosition;
            AnimCurveManager.Current?.CurveFlyTo(new AnimCurveInfo(flying, way.X, way.Y, 1, 1, PlusFlight), "Plus5FlyCurve");
        }

        After(PlusFlight, () => OnMovesViewStartUpdated(Level?.moves ?? 0));
    }

    /// <summary>The coins take the targets' place.</summary>
    public void ShowCashReward(int basegold)
    {
        movesPanel.CalmDown();
        foreach (var require in requires) require.Object.SetActive(false);
        CoinGO.SetActive(true);
        CoinGO.RunActions(EffectUtil.CreateJellyPopAction(CoinGO, 0));
        CoinReward = basegold;
        LabelCoinCount.Text = StringUtil.FormatNum(CoinReward);
    }

    public void AddCash(int cash)
    {
        LevelController.Sound.GainCoins();
        CoinReward += cash;
        LabelCoinCount.Text = StringUtil.FormatNum(CoinReward);
        var now = World.Clock.Now;
        if (now < _goldArrivedUntil) return;
        _goldArrivedUntil = now + GoldArrivedTime;
        CoinGraphic.Play("gold_arrived");
        ShowArrival("Effects/Particle/Gold/Gold_arrived", CoinGraphic.Object.Position, GoldArrivedTime);
    }

    protected override void OnCreated() => World.SetSingle(this);

    protected override void OnFirstFrame()
    {
        movesPanel.SetMoves(Level?.moves ?? 0);
        CoinGO.SetActive(false);
        if (TB_LevelIndex != null)
            TB_LevelIndex.Text = LangConfig.Current.GetLangByKey(
                GameConfig.Instance.IsBonusLevel(GameManager.Instance.currLevel) ? "level.bonusTitle" : "level.title",
                ActivityManager.Instance.NameLevel(GameManager.Instance.currLevel));
        ModelBinder.BindProp(nameof(ModelPropKey.LevelTargets), OnTargetsChanged);
        ModelBinder.BindProp(nameof(ModelPropKey.LevelTargetsInstantly), OnTargetsChangedInstantly);
        EventManager.RegisterEvent<int>(LEVEL_MOVES_VIEW_UPDATE_INSTANT, OnMovesViewUpdated);
        EventManager.RegisterEvent<int>(MOVES_START_UPDATE, OnMovesViewStartUpdated);
    }

    protected override void OnDestroyed()
    {
        if (Current == this) World.RemoveSingle<LevelTopBar>();
        ModelBinder.UnbindProp(nameof(ModelPropKey.LevelTargets), OnTargetsChanged);
        ModelBinder.UnbindProp(nameof(ModelPropKey.LevelTargetsInstantly), OnTargetsChangedInstantly);
        EventManager.UnregisterEvent<int>(LEVEL_MOVES_VIEW_UPDATE_INSTANT, OnMovesViewUpdated);
        EventManager.UnregisterEvent<int>(MOVES_START_UPDATE, OnMovesViewStartUpdated);
    }

    private bool ShowAlone(IReadOnlyList<TargetModel> targets, ItemType type, ElementType? piece = null)
    {
        if (targets is not [var first, ..] || first.type != type || (piece != null && first.subType != (int)piece)) return false;
        InitMixedCustomersLevel([first]);
        requires[0].Object.LocalScale = new(1.1f, 1.1f, 1);
        if (piece != null) requires[0].ReverseUI();
        return true;
    }

    private static Vector2 Flat(Vector3 place) => new(place.X, place.Y);

    private void OnMovesViewUpdated(int moves) => movesPanel.SetMoves(moves);

    private void OnMovesViewStartUpdated(int moves)
    {
        // Some may have been spent while these flew.
        movesPanel.StartUpdateMovesAnim(Math.Min(moves, Level?.moves ?? moves));
        var now = World.Clock.Now;
        if (now < _movesArrivedUntil) return;
        _movesArrivedUntil = now + MovesArrivedTime;
        ShowArrival("Effects/Particle/number/arrived_number", GetMovesPanelPos(), MovesArrivedTime);
    }

    private static void ShowArrival(string effect, Vector3 place, float seconds)
    {
        if (EffectController.Current is not { uiEffectsHolder: { } holder } effects) return;
        effects.ShowEffectAndDestroy(effect, holder.WorldToLocal(place) with { Z = 0 }, duration: seconds, parent: holder);
    }

    /// <summary>A piece has landed, or the number that a target asks for has changed.</summary>
    private void OnTargetsChanged(object? value)
    {
        if (value is not TargetModelChangeInfo info || Level is not { } level) return;
        var target = info.targetModel;
        if (WidgetOf(target) is not { } widget) return;
        if (info.changeValue > 0 && _metTargets.Remove(target)) widget.TakeTickBack();
        if (widget.Completed) return;

        widget.num = Math.Max(0, widget.num + info.changeValue);
        target.NumFlyArrived = target.numReq - widget.num;
        if (target.isComplete && widget.num == 0 && _metTargets.Add(target)) Complete(widget, target);
        if (info.showAnim) widget.ShowCollectAnimAndPlaySound();
        if (target.type == ItemType.Collection) widget.ShowParticleEffect("Effects/Particle/target/arrived_target", 3);
    }

    private void Complete(Require widget, TargetModel target)
    {
        ModelBinder.OnPropChanged(nameof(ModelPropKey.LevelTargetSatisfied), target);
        After(BeforeTick, () =>
        {
            if (!_metTargets.Contains(target)) return;
            widget.ShowCompleteAnim(target);
            LevelController.Sound.TargetCompleted();
        });
    }
}
