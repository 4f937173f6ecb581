namespace orvel.game;

/// <summary>A thing with one look for each stage and style, below its child "Skins". Holding it opens the choice of styles.</summary>
public class MapEnviromentObject : MapObject
{
    private const float HoldSeconds = 0.5f;

    private Dictionary<int, SceneObject> _skins = [];
    private MapSkinAnim? _skinHolder;
    private SceneObject? _collider;
    private bool _isHold;
    private bool _isShow;

    /// <summary>Where the eye finds it, in the world.</summary>
    public Vector3 Middle { get; set; }

    /// <summary>None at a stage at which there is nothing to see.</summary>
    public SceneObject? CurrSkin { get; private set; }

    public int CurrentSkinIndex { get; private set; } = int.MinValue;

    /// <summary>Something of it is there, and so may stand in the way.</summary>
    public bool IsSeen => CurrSkin is { ActiveSelf: true };

    public SceneObject? GetSkin(int index) => _skins.GetValueOrDefault(index);

    public override void SetSkin(int index) =>
        ShowSkin(index, index < 0 || (MapManager.Current is { } map && MapObjectItem?.IsShow(map.User) == true));

    /// <summary>Shows a look or keeps it hidden, whatever the tasks say.</summary>
    public void ShowSkin(int index, bool isShown)
    {
        if (index != CurrentSkinIndex)
        {
            CurrSkin?.SetActive(false);
            (CurrSkin, CurrentSkinIndex) = (GetSkin(index), index);
        }

        CurrSkin?.SetActive(isShown);
        _collider?.SetActive(IsSeen);
    }

    public override void PlayAnim(string animName, bool loop, float startTime) => _skinHolder?.PlayAnim(animName, loop, startTime);

    public void PlayChangeSkinAnim() => PlayAnim(MapObjectItem?.skinAnim ?? "", false, 0);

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
        var slot = MapObjectItem!.skinId;
        if (!SkinConfig.Current.CanEdit(slot) || EditorPressProgress.Current is not { } view) return;
        if (!_isHold && IsActive())
        {
            view.Show(World.Input.Touches is [var touch, ..] ? touch.Position : default);
            _isShow = true;
        }

        _isHold = holdTime != HoldEnded;
        var progress = (holdTime - HoldBegins) / HoldSeconds;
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
}
