namespace orvel.game;

/// <summary>Anything on the map that follows the tasks: furniture, decorations and people. Its object's name is its id.</summary>
public abstract class MapObject : Component
{
    /// <summary>What <see cref="OnHoldPress"/> is told when the finger has gone.</summary>
    protected const float HoldEnded = -1;

    private bool _pause;
    private double? _startPressTime;

    public string id => field ??= Object.Name = Object.Name.Replace("(Clone)", "");

    public MapObjectItem? MapObjectItem => MapObjectConfig.Current.GetItem(id);

    /// <summary>What it has to show in the home that is shown: a stage below 0, or a style.</summary>
    public virtual int Skin => MapObjectItem?.Skin(MapManager.Current?.User) ?? 0;

    public abstract void SetSkin(int index);

    public virtual void PlayAnim(string animName, bool loop, float startTime)
    {
    }

    public virtual void RecoverSkin() => SetSkin(Skin);

    public virtual bool CanClick() => MapManager.Current?.IsPause() == false;

    public virtual void OnClick() => MapManager.Current?.ClickObject(id);

    /// <summary>Returns whether that was a change.</summary>
    public virtual bool PauseOrResume(bool pause)
    {
        if (pause == _pause) return false;
        _pause = pause;
        return true;
    }

    /// <summary>The map calls it every frame.</summary>
    public virtual void Step()
    {
        if (_startPressTime is not { } start) return;
        if (!CanPress()) CancelPress();
        else if (World.Clock.Unscaled - start > GameConfig.MAP_EDITORHOLD_BASE)
        {
            OnHoldPress((float)(World.Clock.Unscaled - start));
        }
    }

    public bool IsPress() => _startPressTime != null;

    public bool IsPuase() => _pause;

    /// <summary>It is finished in the home that is shown.</summary>
    public bool IsActive() => MapManager.Current is { } map && MapObjectItem?.IsActive(map.User) == true;

    public void CancelPress()
    {
        if (_startPressTime == null) return;
        _startPressTime = null;
        OnHoldPress(HoldEnded);
    }

    protected virtual bool CanPress() => MapManager.Current is { } map && !map.IsPause() && !map.mapCamera.IsOperating;

    /// <summary>Every frame of a hold, with the seconds since the press.</summary>
    protected virtual void OnHoldPress(float holdTime)
    {
    }

    protected override void OnCreated()
    {
        if (MapObjectItem == null)
        {
            GameDebug.LogError($"Could not find \"{id}\" mapObject config.");
            Object.SetActive(false);
            return;
        }

        var listener = EventTriggerListener.Get(Object);
        listener.onDown += _ => _startPressTime = CanPress() ? World.Clock.Unscaled : null;
        listener.onUp += _ => CancelPress();
        listener.onClick += _ =>
        {
            if (CanClick()) OnClick();
        };
    }
}
