/*
 * Answers what may be done with a cell at this moment: swap, match, hit, shuffle, cover or fill
 * it. Each answer is worked out from the layers, locks and stream links when it is read, so it may
 * change with the next move of a piece. Some queries look at the piece alone, others let an
 * obstacle or curtain decide first, so similar names can give different answers for one cell.
 */
namespace orvel.game;

public sealed partial class CellModel
{
    /// <summary>The cell can hold a piece.</summary>
    public bool available => !isShaft;

    public bool HasElement => element != null;

    public bool HasObstacle => obstacle != null;

    public bool HasAddition => _layer != null;

    public bool HasCollection => collectionModel != null;

    public bool HasConveyor => conveyor != null;

    public bool HasRoadNode => roadNodeModel != null;

    public bool HasDyeRug => dyeRug != null;

    public bool HasCurtain => Curtain != null;

    public bool HasGenerator => generatorId != -1;

    public bool HasBackground => conveyor != null || dyeRug != null;

    public bool isSwappable => !isShaft && obstacle is null or { isSwappable: true } && element is { isSwappable: true }
        && IsOpenForShuffle;

    /// <summary>
    /// Looks at the piece alone; an obstacle over it does not count. The stability test also proves
    /// that there is a piece.
    /// </summary>
    public bool matchable => !isShaft && HasStableElement && element!.isElimByMatch;

    public bool moveable =>
        !isShaft && obstacle is null or { isMovable: true } && element is { isMovable: true, isMoving: false };

    /// <summary>
    /// Not the opposite of moveable: an empty cell is neither, and nor is one whose movable piece
    /// is still moving.
    /// </summary>
    public bool isBlockMove => obstacle is { isMovable: false } || element is { isMovable: false };

    /// <summary>
    /// Asks the piece even under an obstacle, where isElimByBomb asks the obstacle.
    /// </summary>
    public bool explodeable => !isShaft && element is { isElimByBomb: true };

    public bool eliminateable => !isShaft && element is { isElimByMatch: true };

    public bool sideEliminateable => !isShaft && element is { isSideElimByMatch: true };

    /// <summary>
    /// A layer under the piece does not count here, only in isCompletelyEmpty.
    /// </summary>
    public bool isEmpty => !isShaft && obstacle == null && element == null;

    public bool isCompletelyEmpty => isEmpty && _layer == null;

    public bool isCrushable => !isShaft && _layer != null;

    public bool HasComplexElement => element is { isComplex: true };

    public bool HasStableElement => element is { isMoving: false, isElimLocked: false };

    /// <summary>A special piece that the player can set off where it stands.</summary>
    public bool HasTriggerableBomb => element is { isBomb: true } bomb
        && (BombType)bomb.subType is BombType.Square or BombType.Cross or BombType.Vertical or BombType.Horizontal;

    /// <summary>
    /// A big piece is held by each cell it covers, but only the cell at the piece's own row and
    /// column is its anchor. For a piece at (2,3) that also covers (2,4), only (2,3) answers true.
    /// </summary>
    public bool IsBigElementCellAnchor => element is { isRanged: true } big && big.row == row && big.col == col;

    public bool HasBigElementCellAndNotAnchor => element is { isRanged: true } && !IsBigElementCellAnchor;

    /// <summary>
    /// One hit point is left and no obstacle stops the hit, so the next one empties the cell.
    /// </summary>
    public bool CanElimateToDead => element is { hp: 1 } && obstacle is null or { isPassElim: true };

    /// <summary>A new special piece may be placed here.</summary>
    public bool CanCellFormComplex => CanElimateToDead && element is { isSquareBomb: false, isGift: false };

    /// <summary>
    /// Never true together with CanCellFormComplex, which rules square bombs out.
    /// </summary>
    public bool CanDelayFormComplex => CanElimateToDead && element is { isSquareBomb: true };

    /// <summary>The colour that the player sees.</summary>
    public ElementColor showedColor =>
        obstacle is { isCoverColor: true } ? ElementColor.None : element?.color ?? ElementColor.None;

    public ElementColor showedJellyColor => element is { IsJellyOrMarkedJelly: true } ? showedColor : ElementColor.None;

    /// <summary>
    /// An obstacle blocks this only if it covers the colour.
    /// </summary>
    public bool isElimByMatch => obstacle is not { isCoverColor: true } && element is { isElimByMatch: true };

    /// <summary>
    /// The obstacle may take the hit itself. Otherwise the piece does, if it lies open or its
    /// obstacle lets side hits through.
    /// </summary>
    public bool isSideElimByPoint => obstacle is { isSideElimByPoint: true }
        || (obstacle is null or { isElimBySideElimDown: true } && element is { isSideElimByPoint: true });

    public bool isSideElimByMatch => obstacle is { isSideElimByMatch: true } or { type: ObstacleType.Container }
        || (obstacle is null or { isElimBySideElimDown: true } && element is { isSideElimByMatch: true });

    /// <summary>
    /// With an obstacle present only the obstacle is asked, even if the piece below would block.
    /// </summary>
    public bool isBlockStripedBomb => ((ItemModel?)obstacle ?? element) is { isBlockStripedBomb: true };

    /// <summary>An explosion reaches the topmost layer.</summary>
    public bool isElimByBomb => ((ItemModel?)obstacle ?? (ItemModel?)element ?? _layer) is { isElimByBomb: true };

    /// <summary>
    /// One blocking layer is enough here, wherever it lies.
    /// </summary>
    public bool isBlockConveyor =>
        element is { isBlockConveyor: true } || obstacle is { isBlockConveyor: true } || _layer is { isBlockConveyor: true };

    public bool Reverse => obstacle is { isReverse: true };

    public bool HasBubble => obstacle is { type: ObstacleType.Bubble };

    public bool HasChain => obstacle is { type: ObstacleType.Chain };

    public bool HasMice => collectionModel is { type: CollectionType.Mice };

    public bool isCellInCurtainLeftCornor => Curtain != null && Curtain.row == row && Curtain.col == col;

    /// <summary>A generator at the head of its stream: bubbles that get here burst.</summary>
    public bool CanBreakBubble => prev == null && HasGenerator && generatorEnable;

    /// <summary>
    /// Stability comes before the last test because it rules out a missing piece.
    /// </summary>
    public bool CanBubbled => !isShaft && !CanBreakBubble && obstacle == null && HasStableElement && element!.CanBubbleWrapped;

    /// <summary>
    /// Any layer keeps honey out, while jam is kept out only by jam. An empty cell can take either.
    /// </summary>
    public bool CanHoney => !isShaft && _layer == null && !HasFixedElement;

    public bool CanJam => !isShaft && !hasJam && !HasFixedElement;

    /// <summary>
    /// The missing obstacle is required for bombs and jellies alike.
    /// </summary>
    public bool honeyJarTarget => obstacle == null && element is { isBomb: true } or { IsJellyOrMarkedJelly: true };

    public bool flyMobTarget => honeyJarTarget;

    public bool CanShuffle => obstacle == null && element is { isJelly: true } && IsOpenForShuffle;

    public bool CanHideMice => element is { isMiceHolder: true, isDead: false };

    public bool CanHideNewMice => CanHideMice && !HasMice && MouseState != MouseState.MouseMoving;

    public bool isTeleporter => teleporterId > 0;

    /// <summary>
    /// Odd ids are entrances: 3 leads in and 4 is the exit of the same portal.
    /// </summary>
    public bool isInTeleporter => isTeleporter && teleporterId % 2 == 1;

    public bool isOutTeleporter => isTeleporter && teleporterId % 2 == 0;

    /// <summary>
    /// Mode and locks are independent: taking the last lock away opens the cell only if its mode
    /// allows it.
    /// </summary>
    public bool isAllowReceive => mode == CellReceiveMode.Allowable && reciveLockCount < 1;

    public bool isWaitReceive => mode == CellReceiveMode.Waiting;

    public bool isForbidReceive => mode == CellReceiveMode.Forbidden;

    public bool isReciveLocked => reciveLockCount > 0;

    public bool isDropLocked => dropLockCount > 0;

    /// <summary>Rank of a special piece, 0 for others.</summary>
    public int weight => element is { isBomb: true } bomb ? bomb.subType * 10 : 0;

    /// <summary>
    /// Under a closed curtain the play around the board decides; without a hook the cell stays
    /// shut.
    /// </summary>
    private bool IsOpenForShuffle => Curtain is null or { isOpen: true }
        || context.ShuffleType?.Invoke() == ShuffleType.ContainCellsUnderCurtains;

    private bool HasFixedElement => element is { isSteady: true, isMovable: false, isSwappable: false };

    /// <summary>
    /// Colourless pieces match nothing, not even each other.
    /// </summary>
    public bool CanMatch(ElementColor color) => color != ElementColor.None && matchable && element!.color == color;

    /// <summary>
    /// Cells that fall the same way always pass. Otherwise this cell must lie from the other by the
    /// sum of both directions: falling (0,-1) here and (1,0) there gives (1,-1), so from row 5,
    /// column 3 only row 4, column 4 fits.
    /// </summary>
    public bool HasValidDirectionTobeSlideBy(CellModel other)
    {
        if (other.direction == direction) return true;
        var both = direction + other.direction;
        return row - other.row == both.Y && col - other.col == both.X;
    }

    public bool CanUseProp(PropsType prop)
    {
        if (isShaft || (obstacle == null && element == null && _layer == null)) return false;
        // The order of the spoon's cases matters: a closed curtain refuses it, then an obstacle
        // answers alone, and only without one are piece and layer asked.
        return prop switch
        {
            PropsType.Spoon when Curtain is { isOpen: false } => false,
            PropsType.Spoon when obstacle != null => obstacle.CanUseProp(prop),
            PropsType.Spoon => element?.CanUseProp(prop) == true || _layer?.CanUseProp(prop) == true,
            PropsType.Cross or PropsType.ColorBomb => element is { isBomb: false } && isElimByMatch,
            PropsType.Add5Moves => true,
            _ => false,
        };
    }
}
