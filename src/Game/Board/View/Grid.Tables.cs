/*
 * Keeps the pictures of belts, jam, roads, rugs and curtains so that they can be found by cell or
 * model, and holds the toy train. Jam, roads and rugs share FeatureViews, whose Add replaces and
 * destroys an earlier picture and whose Remove can leave it alive for another use.
 * InitCellFeatures fills these tables cell by cell during the build, and InitToyTrain runs later
 * in the same build.
 */
namespace orvel.game;

/// <content>The pictures of what lies in cells besides pieces and layers.</content>
public sealed partial class Grid
{
    private readonly Dictionary<GridPosition, ConveyorView> _conveyors = [];
    private readonly Dictionary<CurtainModel, CurtainView> _curtains = [];

    /// <summary>
    /// Built on first use, since a field initializer cannot refer to this.
    /// </summary>
    private FeatureViews<CellModel> Jams => field ??= new(this, GridHolderType.Jams);

    private FeatureViews<RoadNodeModel> RoadNodeViews => field ??= new(this, GridHolderType.Road);

    private FeatureViews<DyeRug> DyeRugs => field ??= new(this, GridHolderType.DyeRug);

    /// <summary>None on a board without a train.</summary>
    public GridToyTrain? toyTrain { get; private set; }

    ITrainView? IBoardView.toyTrain => toyTrain;

    public SceneObject? GetJamView(CellModel? cell) => Jams.Get(cell);

    /// <summary>Covers a cell with jam.</summary>
    public void AddJamView(CellModel cell)
    {
        // Add is false when no picture could be made, so the lookup behind it cannot be null. The
        // jam a board starts with comes through here too and plays the same animation.
        if (Jams.Add(cell, AssetUtility.CreateJamView(cell))) GetJamView(cell)!.ShowSpineAnim("jam_appear");
    }

    public bool RemoveJamView(CellModel? cell, bool destroy) => Jams.Remove(cell, destroy);

    public SceneObject? GetRoadNodeView(RoadNodeModel? road) => RoadNodeViews.Get(road);

    /// <summary>
    /// A null road or view changes nothing and gives false; a picture already there stays.
    /// </summary>
    public bool AddRoadNodeView(RoadNodeModel? road, SceneObject? view) => RoadNodeViews.Add(road, view);

    public bool RemoveRoadNodeView(RoadNodeModel? road, bool destroy) => RoadNodeViews.Remove(road, destroy);

    public SceneObject? GetDyeRugView(DyeRug? rug) => DyeRugs.Get(rug);

    public bool AddDyeRugView(DyeRug? rug, SceneObject? view) => DyeRugs.Add(rug, view);

    public bool RemoveDyeRug(DyeRug? rug, bool destroy) => DyeRugs.Remove(rug, destroy);

    public ConveyorView? GetConveyorView(GridPosition pos) => _conveyors.GetValueOrDefault(pos);

    public CurtainView? GetCurtain(CurtainModel? curtainModel) =>
        curtainModel == null ? null : _curtains.GetValueOrDefault(curtainModel);

    /// <summary>Hangs up the view of a curtain, which must have none.</summary>
    public void AddCurtain(CurtainModel curtainModel, CurtainView view)
    {
        _curtains.Add(curtainModel, view);
        Put(view.Object, GridHolderType.Curtains);
    }

    /// <summary>The curtain before a cell feels a hit on it.</summary>
    public void ShakeCurtain(CellModel cell) =>
        GetCurtain(cell.Curtain)?.Shake(onlyWhenClosed: cell.col == cell.Curtain!.col + 1);

    private void InitCellFeatures(CellModel cell)
    {
        // Only this belt is registered, so GetConveyorView does not return the lower one of a
        // tunnel, and ShowBeltMove animates just the upper one.
        if (cell.conveyor is { } conveyor && Put(AssetUtility.CreateConveyor(conveyor), GridHolderType.Conveyors) is { } belt)
            _conveyors[cell.pos] = belt.AddComponent(new ConveyorView { model = conveyor });
        if (cell.conveyor is { teleInId: > 0, isLowered: true } tunnel)
        {
            // Its belt runs on for a cell under what lies before it.
            Put(AssetUtility.CreateConveyor(tunnel, isUnder: true), GridHolderType.Conveyors);
        }

        if (cell.roadNodeModel is { } road) AddRoadNodeView(road, AssetUtility.CreateRoadNodeView(road));
        if (cell.dyeRug is { } rug) AddDyeRugView(rug, AssetUtility.CreateDyeRug(rug, cell));
        if (cell.hasJam) AddJamView(cell);
        // Cells can share a curtain, so only the one at its position hangs it up; AddCurtain
        // throws on a second call for the same curtain.
        if (cell.Curtain is { } curtain && curtain.position == cell.pos && AssetUtility.CreateCurtain(curtain) is { } view)
            AddCurtain(curtain, view);
    }

    private void InitToyTrain()
    {
        if (!Board.trainModel.IsActive()) return;
        toyTrain = new SceneObject("ToyTrain", Object).AddComponent<GridToyTrain>();
        toyTrain.Init(this, Board.trainModel);
    }
}
