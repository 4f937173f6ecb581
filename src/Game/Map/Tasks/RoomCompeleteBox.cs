namespace orvel.game;

/// <summary>The photograph of a finished room.</summary>
[Box("Popup/RoomCompeleteBox", PopupPanelType.RoomCompeleteBox, Art = [Closeup.Lunetta, Closeup.Faces])]
public sealed class RoomCompeleteBox : PopupPanel
{
    public const string ROOM_COMPELETE_BOX_COLOSED = "ROOM_COMPELETE_BOX_COLOSED";

    /// <summary>What a photograph without a room shows.</summary>
    private const string Everybody = "Name.everybody";

    private const float FlashSeconds = 0.9f;

    private const float Wide = 16 / 9f, Narrow = 4 / 3f;

    private float _flashed;

    public required Image screenShotImg { get; init; }

    /// <summary>Who stands proudly beside it, unless she is in the picture herself.</summary>
    public required SceneObject charactor { get; init; }

    public required Label areaText { get; init; }

    /// <summary>What she says to it, in each room something else.</summary>
    public required Label Caption { get; init; }

    /// <summary>The light of the camera, in which the photograph appears.</summary>
    public required Image Flash { get; init; }

    public void OnClose()
    {
        if (!IsShowingOrHiding()) PopupPanelManager.Current?.HideRoomCompeleteBox(this);
    }

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        var (areaNameKey, photograph) = ((string, Sprite?))AnimInfo!.data!;
        screenShotImg.Sprite = photograph;
        var name = areaNameKey.Length > 0 ? areaNameKey : Everybody;
        areaText.Text = LangConfig.Current.GetLangByKey(name);
        Caption.Text = LangConfig.Current.GetLangByKey("roomComplete." + name);

        Frame();

        // A window that is higher than wide counts as a square, or she would cover the photograph.
        var size = 1 + (Math.Max(0, Wide - Math.Max(1, World.Screen.Aspect)) / (Wide - Narrow) * 0.2f);
        charactor.LocalScale = new(size, size, 1);
    }

    /// <summary>
    /// The whole window is on the picture, and the frame shows the people in it. They stand still behind the box, so the map
    /// knows where they are on it.
    /// </summary>
    private void Frame()
    {
        var map = MapManager.Current;
        var frame = screenShotImg.Object.Parent!.GetUiRect();
        var part = GroupPicture.Find(map, frame.Width / frame.Height);
        screenShotImg.Rect.Height = screenShotImg.Rect.Width / World.Screen.Aspect;
        var size = frame.Width / part.Width * World.Screen.Width / screenShotImg.Rect.Width;
        screenShotImg.Object.LocalScale = new(size, size, 1);
        screenShotImg.Rect.AnchoredPosition = ((World.Screen.Size / 2) - part.Center) * (frame.Width / part.Width);
        charactor.SetActive(map?.GetMapCharactorObject(MapCharactorObject.Heroine) is not { Object.IsActive: true } heroine
            || !part.Contains(map.mapCamera.camera.WorldToScreen(heroine.Face)));
    }

    /// <summary>The light goes quickly at first.</summary>
    protected override void OnUpdate(float delta)
    {
        base.OnUpdate(delta);
        if (!Flash.Object.ActiveSelf) return;
        _flashed += delta;
        var left = 1 - (_flashed / FlashSeconds);
        Flash.Tint = Color.White.WithAlpha(Math.Clamp(left * left, 0, 1));
        Flash.Object.SetActive(left > 0);
    }

    protected override void OnHideEffectDone()
    {
        base.OnHideEffectDone();
        if (screenShotImg.Sprite is { } photograph) Snapshots.Free(photograph);
        screenShotImg.Sprite = null;
        EventManager.ExecuteEvent(ROOM_COMPELETE_BOX_COLOSED);
    }
}
