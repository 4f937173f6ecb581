namespace orvel.game;

/// <summary>
/// Shows one item of the board: it wears the skin of its model, plays the animations that the board asks for, and lies in its
/// layer at the depth of its cell. It never decides anything.
/// </summary>
public class ItemView : Component, IItemView
{
    private SkeletonRenderer? _anim;
    private ItemModel? _model;
    private bool _isGridMasked;
    private string? _initialSkin;

    /// <summary>
    /// Which corners join with neighbours where the item is drawn together with them. Each names where the cell lies as seen
    /// from that corner point.
    /// </summary>
    public bool leftUpActive { get; set; } = true;

    public bool leftDownActive { get; set; } = true;

    public bool rightUpActive { get; set; } = true;

    public bool rightDownActive { get; set; } = true;

    /// <summary>The board that it belongs to. Set before the model; without one it stands wherever it was put.</summary>
    public Grid? grid { get; set; }

    /// <summary>The art that came from a template, and goes back to where that came from.</summary>
    public SceneObject? pooledObj { get; set; }

    /// <summary>The art: what jumps and shakes while the view stands on its cell.</summary>
    public SceneObject? childNode { get; private set; }

    public Vector3 childNodeInitLocalPos { get; private set; }

    public Vector3 childNOdeInitLocalScale { get; private set; }

    /// <summary>Added to the depth of the cell.</summary>
    public float zOffset { get; protected set; }

    /// <summary>Stands before the names of some animations.</summary>
    public virtual string AnimPrefix => "";

    /// <summary>Setting it makes the view what it is.</summary>
    public ItemModel? model
    {
        get => _model;
        set
        {
            _model = value;
            InitView();
            UpdateView();
            PostInitView();
        }
    }

    public int row => _model?.row ?? -1;

    public int col => _model?.col ?? -1;

    /// <summary>Clipped by the window of the camera and the outline of the board.</summary>
    public bool isGridMasked
    {
        get => _isGridMasked;
        set
        {
            _isGridMasked = value;
            if (grid?.scene is not { } scene) return;
            if (value) scene.gridMask.MaskGameObject(Object);
            else scene.gridMask.UnmaskGameObject(Object);
        }
    }

    SceneObject? IItemView.Object => this.Exists() ? Object : null;

    /// <summary>The skeleton, found at its first use. It tells nobody else about completed animations from then on.</summary>
    public SkeletonRenderer? anim
    {
        get
        {
            if (_anim != null || !this.Exists()) return _anim;
            _anim = Object.GetComponentInChildren<SkeletonRenderer>(true);
            if (_anim == null) return null;
            _anim.ClearHandlers();
            _anim.Completed += OnAnimCompleteDelegate;
            return _anim;
        }
    }

    /// <summary>The skin that it wears now; none without a skeleton.</summary>
    public string? animSkin => anim?.Skin;

    /// <summary>The name of what plays; empty for nothing.</summary>
    protected string CurrentAnim => anim?.CurrentAnimation ?? "";

    /// <summary>The end of animation names for a direction of x and y; without diagonals they count as up and down.</summary>
    public static string GetDirectionalName(Vector2 direction, bool hasHorizontalInfo) => (direction.X, direction.Y) switch
    {
        (0, 1) => "_u",
        (1, 0) => "_r",
        (0, -1) => "_d",
        (-1, 0) => "_l",
        (-1, 1) => hasHorizontalInfo ? "_lu" : "_u",
        (1, 1) => hasHorizontalInfo ? "_ru" : "_u",
        (-1, -1) => hasHorizontalInfo ? "_ld" : "_d",
        (1, -1) => hasHorizontalInfo ? "_rd" : "_d",
        _ => "",
    };

    /// <summary>Puts the view into its layer of the board.</summary>
    public virtual void UpdateHolder(Grid grid)
    {
    }

    public virtual void AdjustZOrder(Grid grid) => SetDepth(grid.GetZOrder(row, col) + zOffset);

    /// <summary>The view is about to go: the skeleton no longer calls it.</summary>
    public virtual void OnRecycled()
    {
        if (_anim != null) _anim.Completed -= OnAnimCompleteDelegate;
    }

    public virtual void UpdateAnimSkin(string? animName = null, bool loop = false, float startTime = 0)
    {
        if (_model is { isDead: true }) Object.SetActive(false);
    }

    public virtual void OnHPChange()
    {
        if (_model is { isDead: true }) DestroySelf();
        else UpdateView();
    }

    public virtual void UpdateView() => UpdateAnimSkin();

    /// <summary>Flies towards a level target. False where it counts for none.</summary>
    public virtual bool ShowCollectAnim(int index) => index >= 0;

    public virtual void ResetPosition() => Place(col, row);

    public void Place(float col, float row)
    {
        if (this.Exists()) Object.LocalPosition = new(col, row, Object.LocalPosition.Z);
    }

    public void Glide(GridPosition to, Vector2 way, float seconds)
    {
        if (!this.Exists()) return;
        Place(to.col - way.X, to.row - way.Y);
        Object.RunAction(new KKEaseSineInOut(new KKMoveTo(seconds, Object.LocalPosition with { X = to.col, Y = to.row })));
    }

    void IItemView.SetMasked(bool masked, float depth)
    {
        if (!this.Exists()) return;
        isGridMasked = masked;
        if (depth != 0) SetDepth(depth);
        else if (grid != null) AdjustZOrder(grid);
    }

    void IItemView.ShowCollectAnim(int targetIndex) => ShowCollectAnim(targetIndex);

    void IItemView.ShowAnim(string name, bool loop, float startTime, bool setUpPose) =>
        ShowAnim(name, loop, startTime, setUpPose);

    /// <summary>Plays an animation afresh. One that the skeleton lacks leaves what plays.</summary>
    public void ShowAnim(string name, bool loop = false, float startTime = 0, bool setUpPose = true)
    {
        if (SkeletonWith(name) is not { } skeleton) return;
        if (setUpPose) skeleton.ToSetupPose();
        skeleton.Play(name, loop);
        if (startTime > 0) skeleton.Advance(startTime);
    }

    /// <summary>Plays an animation after the present one.</summary>
    public void AddAnim(string name, bool loop = false, float delay = 0) => SkeletonWith(name)?.Queue(name, loop, delay);

    /// <summary>The skin that it wore when it was made.</summary>
    public string? GetAnimSkin() => _initialSkin;

    public void SetAnimSkin(string? skinName, string? animName = null, bool loop = false, float startTime = 0)
    {
        if (string.IsNullOrEmpty(skinName) || anim is not { } skeleton) return;
        skeleton.Skin = skinName;
        if (animName != null) ShowAnim(animName, loop, startTime);
    }

    /// <summary>Takes the view off its board.</summary>
    public void DestroySelf() => grid?.DestroyItem(this, true);

    /// <summary>Gives the art back to its pool and forgets it: another view may wear it in this very frame.</summary>
    internal void ReleaseArt()
    {
        OnRecycled();
        if (pooledObj.Exists()) AssetUtility.PoolDestroy(pooledObj);
        pooledObj = null;
        childNode = null;
        _anim = null;
    }

    /// <summary>
    /// Clips it unless all its cells are to be seen: a piece in the open may bulge over the edge, a layer never.
    /// </summary>
    internal void MaskWhereNeeded() => isGridMasked =
        _model is AdditionModel
        || (_model != null && grid?.scene is { } scene && !scene.gridCamera.viewport.IsWhole(_model.range));

    protected virtual void InitView()
    {
        if (grid != null) UpdateHolder(grid);
        anim?.Mix = 0;
        _initialSkin = animSkin;
        if (Object.Children.Count > 0)
        {
            childNode = Object.Children[0];
            childNodeInitLocalPos = childNode.LocalPosition;
            childNOdeInitLocalScale = childNode.LocalScale;
        }

        leftUpActive = leftDownActive = rightUpActive = rightDownActive = true;
    }

    protected virtual void PostInitView()
    {
    }

    protected virtual void OnAnimCompleteDelegate(SkeletonPlay play)
    {
    }

    /// <summary>Moves it below a layer and to the depth of its cell.</summary>
    protected void MoveTo(Grid grid, GridHolderType layer)
    {
        Object.SetParent(grid.GetHolder(layer), false);
        AdjustZOrder(grid);
    }

    protected void SetDepth(float z) => Object.LocalPosition = Object.LocalPosition with { Z = z };

    private SkeletonRenderer? SkeletonWith(string animName)
    {
        if (!this.Exists() || anim is not { } skeleton) return null;
        if (skeleton.Has(animName)) return skeleton;
        grid?.ReportMissingAnim(this, animName);
        return null;
    }
}
