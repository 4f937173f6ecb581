namespace orvel.game;

/// <summary>
/// A thing with one look for each stage and style, below its child "Skins". Holding it opens the choice of styles.
/// </summary>
public class MapEnviromentObject : MapObject
{
    private const float CopyLingers = 0.5f;

    private Dictionary<int, SceneObject> _skins = [];
    private MapSkinAnim? _skinHolder;
    private SceneObject? _collider;
    private SceneObject? _assembling;
    private bool _isHold;
    private bool _isShow;

    /// <summary>Where the eye finds it, in the world.</summary>
    public Vector3 Middle { get; set; }

    /// <summary>It stands behind a whole room, and all furniture before it.</summary>
    public bool IsWall { get; set; }

    /// <summary>None at a stage at which there is nothing to see.</summary>
    public SceneObject? CurrSkin { get; private set; }

    public int CurrentSkinIndex { get; private set; } = int.MinValue;

    /// <summary>The slot whose style it shows; empty where it has only one look.</summary>
    public virtual string Slot => MapObjectItem?.skinId ?? "";

    /// <summary>Something of it is there, and so may stand in the way.</summary>
    public bool IsSeen => CurrSkin is { ActiveSelf: true } || _assembling != null;

    private bool IsFurniture => MapObjectItem?.skinAnim == "change";

    /// <summary>It is put together as a copy, so that the look itself stays as it is.</summary>
    public bool SuppotAnimSkin { get; set; } = true;

    public SceneObject? GetSkin(int index) => _skins.GetValueOrDefault(index);

    public override void SetSkin(int index) =>
        ShowSkin(index, index < 0 || (MapManager.Current is { } map && MapObjectItem?.IsShow(map.User) == true));

    /// <summary>Shows a look or keeps it hidden, whatever the tasks say.</summary>
    public virtual void ShowSkin(int index, bool isShown)
    {
        if (index != CurrentSkinIndex || !isShown) DropCopy();
        if (index != CurrentSkinIndex)
        {
            CurrSkin?.SetActive(false);
            CurrSkin = GetSkin(index) ?? LoadSkin(index);
            CurrentSkinIndex = index;
        }

        CurrSkin?.SetActive(isShown && _assembling == null);
        _collider?.SetActive(IsSeen);
    }

    public override void PlayAnim(string animName, bool loop, float startTime) =>
        _skinHolder?.PlayAnim(animName, loop, startTime);

    /// <param name="isZuZhuangDongHua">True builds it up from its parts, where it has any.</param>
    public void PlayChangeSkinAnim(bool isZuZhuangDongHua = false)
    {
        if (!isZuZhuangDongHua || !Assemble()) PlayAnim(MapObjectItem?.skinAnim ?? "", false, 0);
    }

    /// <summary>Furniture is shaken loose and lifted off; what covers a room stays until it changes.</summary>
    public void GoAway()
    {
        if (IsFurniture) _skinHolder?.GoAway();
    }

    /// <summary>Goes over to the look that its tasks give it. Furniture falls into its place.</summary>
    /// <param name="seconds">How long somebody lays a floor or papers a wall.</param>
    public void Renew(float seconds)
    {
        var before = !IsFurniture && CurrSkin is { ActiveSelf: true } old ? old.Copy(old.Parent) : null;
        RecoverSkin();
        PlayAnim("", false, 0);
        if (IsFurniture) _skinHolder?.Land();
        if (before == null) return;
        if (IsSeen && AssemblyParts.CopyInStrips(CurrSkin!, before, seconds) is { } strips) PutTogether(strips);
        else before.DestroyNow();
    }

    public override void OnClick()
    {
        var item = MapObjectItem!;
        if (item.clickAnim.Length > 0) PlayAnim(item.clickAnim, false, 0);
        if (item.clickSound.Length > 0) SoundManager.Instance?.PlaySound(item.clickSound);
        if (MapManager.Current is { } map && map.GetPoint(item.clickPointId) is { } point) map.NextPoints = point;
        base.OnClick();
    }

    protected override void OnHoldPress(float holdTime)
    {
        var slot = Slot;
        if (!SkinConfig.Current.CanEdit(slot) || EditorPressProgress.Current is not { } view) return;
        if (!_isHold && IsActive())
        {
            view.Show(World.Input.Touches is [var touch, ..] ? touch.Position : default);
            _isShow = true;
        }

        _isHold = holdTime != HoldEnded;
        var progress = (holdTime - GameConfig.MAP_EDITORHOLD_BASE) / GameConfig.MAP_EDITORHOLD_THRESHOLD;
        if (!_isShow) return;
        view.UpdatePrograss(progress);
        if (_isHold && progress < 1) return;
        view.Hide();
        _isShow = false;
        if (!_isHold) return;
        EventManager.ExecuteEvent(SkinCustomizePanel.UpdateEditerSkinEvent, slot, SkinCustomizePanelEntry.LongPress);
        BrumeEnvController.Current?.Status = BrumeEnvStatus.Editer;
    }

    protected override void OnCreated()
    {
        _skins = [];
        if (Object.Find("Skins") is { } holder)
        {
            _skinHolder = holder.GetOrAddComponent<MapSkinAnim>();
            _collider = Object.Find("Collider");
            foreach (var skin in holder.Children.ToArray())
            {
                if (!int.TryParse(skin.Name, out var index)) GameDebug.LogError($"转int失败   {Object.Name}  {skin.Name}");
                if (_skins.TryAdd(index, skin)) skin.SetActive(false);
                else GameDebug.LogError($"[MapEnvironmentObject]Awake: same skin skin.name = {skin.Name}, id = {id}");
            }
        }

        base.OnCreated();
    }

    /// <summary>A room that is put away in the middle of it would come back without the thing.</summary>
    protected override void OnDisabled() => FinishAssembly();

    /// <summary>A stage may have nothing to show, but a finished thing that has no look gets a stand-in.</summary>
    private SceneObject? LoadSkin(int index)
    {
        if (_skinHolder == null || MapObjectItem is not { } item) return null;
        var look = AssetUtility.InstantiatePrefab(item.SkinPath(index), false);
        if (look == null && index < 0) return null;
        look ??= new SceneObject("").AddComponent(new SpriteRenderer(AssetStore.Current.Sprite(item.SkinPath(index)))).Object;
        look.Name = $"{index}";
        look.SetParent(_skinHolder.Object, false);
        return _skins[index] = look;
    }

    private bool Assemble()
    {
        FinishAssembly();
        if (!IsSeen) return false;
        return PutTogether(SuppotAnimSkin ? AssemblyParts.CopyInParts(CurrSkin!) : CurrSkin!);
    }

    private bool PutTogether(SceneObject look)
    {
        var players = look.GetComponentsInChildren<SpineAnimOneByOne>().ToList();
        var playing = players.Count;
        if (look != CurrSkin)
        {
            _assembling = look;
            CurrSkin!.SetActive(false);
        }

        foreach (var player in players) player.PlayAnim(null, true, _ =>
        {
            if (--playing == 0 && _assembling == look) FinishAssembly();
        });
        if (players.Count == 0) FinishAssembly();
        return players.Count > 0;
    }

    private void FinishAssembly()
    {
        if (_assembling != null) CurrSkin?.SetActive(true);
        DropCopy();
    }

    private void DropCopy()
    {
        _assembling?.SetActive(false);
        _assembling?.Destroy(CopyLingers);
        _assembling = null;
    }
}
