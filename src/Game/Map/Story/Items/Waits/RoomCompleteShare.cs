namespace orvel.game;

/// <summary>A flash, and the finished room as a photograph. The scene waits until that has been put away.</summary>
public sealed class RoomCompleteShare : PausingItem
{
    private static readonly Curve WhiteScreenFadeCurve = new(new(0, 0), new(0.5f, 0), new(0.6f, 1), new(1, 0));

    /// <summary>Seconds until the screen turns white, when the camera clicks.</summary>
    private const float ClicksAt = 0.45f;

    private Image? _flash;

    /// <summary>The key of the room's name. None stands for everybody, and the end of the story.</summary>
    public string areaNameKey { get; set; } = "";

    /// <summary>The bars leave in its first half.</summary>
    public float _whiteScreenFadeTime { get; set; } = 0.9f;

    protected override bool CanTrigger() => Timeline.IsWatched && !GameConfig.IsLowMemoryDevice();

    protected override void StartAction()
    {
        BlackBar.Current?.Hide();
        if (Timeline.SkipTimes.Count > 0) ClearTheAir();
        SoundManager.Instance?.PlaySound("Room_Done", ClicksAt);
        StartRoutine(Photograph());
    }

    protected override void EndAction()
    {
        StopRoutines();
        _flash.OrNull()?.Object.Destroy();
        if (Timeline.State != TimelineState.Inactive) BlackBar.Current?.Show();
    }

    protected override void OnCreated() => Subscriptions.Of(this).On(RoomCompeleteBox.ROOM_COMPELETE_BOX_COLOSED, End);

    /// <summary>What was said and felt along a skipped way would all hang over people's heads in the picture.</summary>
    private static void ClearTheAir()
    {
        foreach (var person in MapManager.Current?.People.Values ?? Enumerable.Empty<MapCharactorObject>())
        {
            person.CloseBubbleAction();
            person.CloseFloatingEmoji();
        }
    }

    private IEnumerator<Wait?> Photograph()
    {
        _flash = UIManager.Instance.GetHolderByType(UIHolderType.Effect).AddImage("Flash", null);
        _flash.Rect.Stretch();
        for (var passed = 0f; passed < _whiteScreenFadeTime; passed += World.Clock.Delta)
        {
            _flash.Tint = Color.White.WithAlpha(Math.Clamp(WhiteScreenFadeCurve.At(passed / _whiteScreenFadeTime), 0, 1));
            yield return null;
        }

        _flash.Object.SetActive(false);
        yield return Wait.EndOfFrame;
        var photograph = World.Single<Snapshots>().Take();
        if (photograph != null)
        {
            for (var art = ArtDelivery.Current.Lend([photograph.Texture]); art.MoveNext();) yield return null;
        }

        PopupPanelManager.Current?.ShowRoomCompeleteBox(areaNameKey, photograph, End);
    }
}
