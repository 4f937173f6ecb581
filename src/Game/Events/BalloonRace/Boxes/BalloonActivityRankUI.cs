/*
 * Shows the ranked rows through a pool: UpdateItemByPos makes the rows near the view, keyed by
 * index, and puts the far ones back. Show refreshes the model and sets the scroll, from the old
 * place after a climb; OnShown then records the rank and lets the climb run, and OnUpdate moves it
 * before it renews the rows. The grid's Y grows as the list scrolls down, while rows hang at
 * negative Y. Show must come before OnShown, which reads the model.
 */
namespace orvel.game;

/// <summary>
/// The race's list. Only about a page of rows exists; the player's own floats over it, and never leaves the view.
/// </summary>
public sealed partial class BalloonActivityRankUI : Component
{
    public const int ItemHeight = 134;
    public const int ItemsPerPage = 6;

    private const float LowestSelfY = -676;
    private const float HighestSelfY = 4;

    /// <summary>So many rows are seen above the player's.</summary>
    private const int RowsAbove = 3;

    private Dictionary<int, BalloonActivityRankUIItem> _listItemUIDic = [];
    private Queue<BalloonActivityRankUIItem> _listItemUIPool = new();
    private BalloonActivityUserModel? _userModel;
    private int _lastCenterIndex = -1;

    /// <summary>The place in the list that the player's row stands for.</summary>
    private int _selfIndexInList;
    private bool _isShown;

    public required BalloonActivityRankUIItem rankItemBase { get; init; }

    public required BalloonActivityRankUIItem selfRankItem { get; init; }

    public required UiRect T_Grid { get; init; }

    public required ScrollView scrollRect { get; init; }

    /// <summary>How the player stands, and at the end how it went.</summary>
    public required Label standing { get; init; }

    public required SceneObject confetti { get; init; }

    private RankListItemData Self => _userModel!.selfRankListItemData;

    private float GridY
    {
        get => T_Grid.AnchoredPosition.Y;
        set => T_Grid.AnchoredPosition = new(0, value);
    }

    public void Show(BalloonActivityUserModel race)
    {
        _userModel = race;
        _isShown = false;
        race.RefreshRankList();
        // Comes before any SetData, which writes the gain taken here into the row.
        foreach (var row in race.rankList) row.TakeGain(!race.IsOver);
        selfRankItem.SetData(Self);
        standing.Text = TellStanding(race);
        confetti.SetActive(false);
        T_Grid.Height = race.rankList.Count * ItemHeight;
        // A first showing is no climb: lastShownRank is 0 then, and ranks start at 1.
        var isPromoted = Self.rank < race.lastShownRank && Self.index < race.lastShowIndex;
        _selfIndexInList = isPromoted ? race.lastShowIndex : Self.index;
        GridY = ScrollFor(_selfIndexInList);
        // Also places the player's row, so it runs before BeginPromotion, which measures from
        // there and starts the phase in which this method leaves that row alone.
        UpdateItemByPos(true);
        scrollRect.IsVertical = !isPromoted;
        if (isPromoted) BeginPromotion();
    }

    /// <summary>The race has ended over the list, which may have lain open for long: now all stand as they came in.</summary>
    public void ShowEnd()
    {
        if (_userModel is not { } race) return;
        var wasShown = _isShown;
        // Rows that exist are not filled again, so they go back to the pool to take new data in
        // Show. Current .NET allows removal from a Dictionary while it is enumerated.
        foreach (var (index, item) in _listItemUIDic) DestroyItem(index, item);
        _phase = Phase.None;
        Show(race);
        if (wasShown) OnShown();
    }

    /// <summary>The box has arrived. Only now does the rank count as seen.</summary>
    public void OnShown()
    {
        _userModel!.lastShownRank = Self.rank;
        _userModel.lastShowIndex = Self.index;
        _isShown = true;
        confetti.SetActive(_userModel.IsOver && HasWonChest(_userModel));
    }

    protected override void OnUpdate(float delta)
    {
        if (_userModel == null) return;
        // A climb stands still until the box has landed. A delta of 1/30 second counts as 2
        // frames.
        if (_isShown) StepPromotion(delta * FramesASecond);
        UpdateItemByPos(false);
    }

    protected override void OnCopied()
    {
        _listItemUIDic = [];
        _listItemUIPool = new();
    }

    private static bool HasWonChest(BalloonActivityUserModel race) =>
        race.selfRankListItemData.rank <= BalloonActivityRankUIItem.LastRankWithChest;

    private static string TellStanding(BalloonActivityUserModel race)
    {
        const string Key = "DailyEvent_Balloon_";
        var texts = LangConfig.Current;
        var own = race.selfRankListItemData;
        if (race.IsOver) return RaceParts.TellResult(own.rank, HasWonChest(race));
        if (own.index == 0) return texts.GetLangByKey(Key + "First");
        // The entry before is the next to pass. One more than the gap is asked for, as an equal
        // total may not be enough: 12 against 9 asks for 4.
        var next = race.rankList[own.index - 1];
        return texts.GetLangByKey(Key + "Next", next.bombCount - own.bombCount + 1, next.name);
    }

    /// <summary>
    /// Of 20 rows, index 10 gives 938 and index 19 stops at 1876, the end of the list. A list
    /// shorter than a page gives 0.
    /// </summary>
    private float ScrollFor(int index) =>
        Math.Max(0, Math.Min((index - RowsAbove) * ItemHeight, T_Grid.Height - (ItemsPerPage * ItemHeight)));

    /// <summary>
    /// Held at the view's edges: index 10 stands at -398 when the scroll is 938; at scroll 0 it
    /// would be at -1336 and stops at -676.
    /// </summary>
    private float CalculateSelfItemAnchoredPos(int index) =>
        Math.Clamp((-index * ItemHeight) + GridY + HighestSelfY, LowestSelfY, HighestSelfY);

    /// <summary>The player's entry is taken out of the list, and a gap is left where the player's row stands.</summary>
    private float CalculateNPCItemPos(int index) =>
        -(index - (index > Self.index ? 1 : 0) + (index > _selfIndexInList ? 1 : 0)) * ItemHeight;

    private void UpdateItemByPos(bool force)
    {
        if (_phase != Phase.Rising) selfRankItem.Y = CalculateSelfItemAnchoredPos(_selfIndexInList);
        // At scroll 938 this is 7, and rows 6 to 19 are kept. Nothing is made or put back until it
        // changes, unless forced.
        var first = (int)(GridY / ItemHeight);
        if (first == _lastCenterIndex && !force) return;
        _lastCenterIndex = first;
        bool IsNear(int index) => index >= first - 1 && index <= first + (2 * ItemsPerPage);
        foreach (var (index, item) in _listItemUIDic)
        {
            if (!IsNear(index)) DestroyItem(index, item);
        }

        foreach (var row in _userModel!.rankList)
        {
            if (!row.isSelf && IsNear(row.index) && !_listItemUIDic.ContainsKey(row.index)) CreateItem(row);
        }
    }

    /// <summary>
    /// Uses a pooled row before it copies a new one. At the start of a climb from index 9 to 4, row
    /// 5 is put in slot 4 and row 9 in slot 8, while slot 9 stays free for the player.
    /// </summary>
    private void CreateItem(RankListItemData row)
    {
        if (!_listItemUIPool.TryDequeue(out var item))
        {
            item = rankItemBase.Object.Copy(T_Grid.Object).GetComponent<BalloonActivityRankUIItem>()!;
        }

        item.Object.SetActive(true);
        item.Y = CalculateNPCItemPos(row.index);
        item.SetData(row);
        _listItemUIDic[row.index] = item;
    }

    private void DestroyItem(int index, BalloonActivityRankUIItem item)
    {
        item.Object.SetActive(false);
        _listItemUIDic.Remove(index);
        _listItemUIPool.Enqueue(item);
    }
}
