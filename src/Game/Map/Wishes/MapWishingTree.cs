/*
 * Turns a count of visits into a stage of growth and a number of ribbons, and lets the newest
 * ribbon fly in. Refresh takes the count of the home on the map to ExecRefresh, which picks the
 * stage and, if the player's own tree has news, holds one ribbon back in TargetRibbon.
 * OnLateUpdate waits until the whole tree is in view, then calls PlayRibbonAnimation and resets
 * the news.
 */
using static orvel.game.WishingTreeModel;

namespace orvel.game;

/// <summary>
/// Grows with the visits that its home gets, and wears a ribbon for every so many. The newest ribbon waits to fly in until the
/// player sees the whole tree.
/// </summary>
public class MapWishingTree : MapEnviromentObject
{
    private const int Locked = -1;

    /// <summary>
    /// Once true, it keeps OnLateUpdate from starting the flight again, until a map is entered or a
    /// forced count clears it.
    /// </summary>
    private bool _treeIsTotalVisible;

    public WishTreeType wishTreeType { get; init; } = WishTreeType.House;

    /// <summary>The last ribbon that hangs.</summary>
    public int curRibbonIndex { get; private set; }

    public MapWishingTreeItem? CurTree { get; private set; }

    /// <summary>The ribbon that is to fly in.</summary>
    protected SceneObject? TargetRibbon { get; private set; }

    /// <summary>
    /// The running player's visits, whereas WishingTreeTapsCount reads those of the home on the
    /// map, which may be a neighbour's.
    /// </summary>
    private static WishingTreeModel OwnVisits => GameManager.Instance.User!.GetDataModel<WishingTreeModel>()!;

    /// <summary>Its look follows the visits, not the stages of other things.</summary>
    public override void SetSkin(int index)
    {
    }

    public override void RecoverSkin() => Refresh();

    public WishingTreeConfig? GetConfig() => GetWishingTreeConfig(wishTreeType);

    public int WishingTreeTapsCount() => MapManager.Current!.User.GetDataModel<WishingTreeModel>()!.GetVisitsNum(wishTreeType);

    public void ResetAddCount() => OwnVisits.ResetWishingTreeLastVisibleCount(wishTreeType);

    public void OnMapLoaded() => _treeIsTotalVisible = false;

    public void Refresh()
    {
        if (MapManager.Current?.User != null) ExecRefresh(WishingTreeTapsCount());
    }

    public void ExecRefresh(int tapsCount)
    {
        // Zero is a forced count as well; only a negative number leaves the real one in place.
        if (DevTools.Current.wishingTapsCount is >= 0 and var forced)
        {
            tapsCount = forced;
            _treeIsTotalVisible = false;
        }

        var map = MapManager.Current!;
        if (!IsUnlock(map.User, wishTreeType))
        {
            base.SetSkin(Locked);
            TargetRibbon = null;
            return;
        }

        if (GetConfig()?.GetCurTreeConfigItem(tapsCount) is not { } row) return;
        base.SetSkin(row.treeVersion);
        CurTree = CurrSkin?.GetComponent<MapWishingTreeItem>();
        if (CurTree == null) return;
        // With realRibbonCountMin 3, minTaps 40 and tapsPerRibbon 10, a count of 65 gives 3 + 25 /
        // 10 = 5, as the division drops the rest. A stage with tapsPerRibbon 0 would otherwise
        // divide by zero.
        curRibbonIndex = row.realRibbonCountMin + (row.tapsPerRibbon == 0 ? 0 : (tapsCount - row.minTaps) / row.tapsPerRibbon);

        // The player's own news must not be used up on a neighbour's tree.
        var hasNews = map.IsSelfMap() && OwnVisits.HasNewVisitorWishingTree(wishTreeType);
        // The index is lowered after its use: at 5, ribbon 5 becomes the target and curRibbonIndex
        // falls to 4, the last one that already hangs.
        TargetRibbon = hasNews ? CurTree.GetRibbon(curRibbonIndex--) : null;
        CurTree.SetFlyNodeVisiable(false);
        // The cap leaves at least the last ribbon of the stage to fly in: of 6 ribbons, index 4 is
        // the highest that hangs beforehand.
        CurTree.SetRibbonIndex(hasNews ? Math.Min(curRibbonIndex, CurTree.ribbons.Length - 2) : curRibbonIndex);
    }

    public virtual void PlayRibbonAnimation()
    {
        if (CurTree is not { } tree || TargetRibbon is not { } target) return;
        var ribbon = target.Find("Ribbon")!;
        var picture = ribbon.GetComponent<SpriteRenderer>()!;
        tree.ResetFlyRibbonTrans(picture.FlipX);
        tree.ribbonNeadToShow = target;
        tree.SetFlyRibbonAnimation(Path.GetFileName(picture.Sprite!.Name));
        tree.SetFlyNodeVisiable(true);

        var flight = AssetUtility.CreateCurveTemplate("Sidai_flying")!;
        // Measured in the space of the fly node's parent, since the node's own position is local
        // to it.
        var way = tree.flyNode.Parent!.WorldToLocal(target.Position) - tree.flyNode.LocalPosition;
        // Brought into 0 to 360 first and then, below, to the shorter way round: 330 becomes -30,
        // and 180 stays.
        var turn = (((ribbon.LocalAngle - MapWishingTreeItem.ROTATION_FORM_ANIM) % 360) + 360) % 360;
        flight.info.distanceX = way.X;
        flight.info.distanceY = way.Y;
        flight.info.distanceZ = way.Z;
        flight.info.scaleX = 1;
        flight.info.scaleY = 1;
        flight.info.path = -1;
        flight.info.rotationZ = (int)(turn > 180 ? turn - 360 : turn);
        flight.target = tree.flyNode;
        // Puts the node exactly on the target before the real ribbon shows, then drops the target
        // so that it can't fly twice.
        flight.endCallBack = () =>
        {
            tree.flyNode.Position = target.Position;
            tree.ShowRibbon();
            TargetRibbon = null;
        };
        flight.isExecute = true;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        var events = Subscriptions.Of(this);

        // The count that comes with the news may be the other tree's.
        events.On<int>(WISHING_TREE_TAPS_COUNT_CHANGE_EVENT, _ => Refresh());
        events.On("CutSceneEvent_RefreshWishingTree", Refresh);
        events.On(MapManager.WishingTreeRefreshEvent, Refresh);
        events.On(BrumeEnvController.BeforeEnterMapAnimEvent, OnMapLoaded);
    }

    /// <summary>Its room may open long after the map has said what to show.</summary>
    protected override void OnFirstFrame()
    {
        if (CurrSkin == null) Refresh();
    }

    protected override void OnLateUpdate(float delta)
    {
        if (_treeIsTotalVisible || TargetRibbon == null || CurTree == null || !GameManager.Instance.IsActiveMapScene()) return;
        if (Camera.Main?.View is not { } view) return;
        var place = CurTree.Object.Position;
        var half = MapWishingTreeItem.Size / 2;
        // The tree's frame must lie strictly inside the view on all four sides; touching an edge
        // is not enough.
        _treeIsTotalVisible =
            place.X - half.X > view.X
                && place.X + half.X < view.Right
                && place.Y - half.Y > view.Y
                && place.Y + half.Y < view.Top;
        if (!_treeIsTotalVisible) return;
        PlayRibbonAnimation();
        // The news is used up only once the flight has been started, so a player who leaves
        // without seeing the whole tree keeps it.
        ResetAddCount();
    }
}
