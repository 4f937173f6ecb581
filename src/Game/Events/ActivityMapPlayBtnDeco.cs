namespace orvel.game;

/// <summary>An event's little picture on the Play buttons. Only one event's is seen at a time.</summary>
public abstract class ActivityMapPlayBtnDeco : Component
{
    private Sprite? _sprite;

    public Image? normalBtnDeco { get; set; }

    public Image? bonusBtnDeco { get; set; }

    public bool isCanShow { get; protected set; }

    /// <summary>The decoration of an event; none away from home.</summary>
    public static ActivityMapPlayBtnDeco? Of(ActivityType type) =>
        World.Current.Single<Made>().Decorations.GetValueOrDefault(type).OrNull();

    public abstract ActivityType GetActivityType();

    public virtual void UpdateView()
    {
        isCanShow = ActivityManager.Instance.GetIsShowLvBtnDeco(GetActivityType())
            && (_sprite ??= EventParts.LoadPicture(GetAssetPath())) != null;
        foreach (var icon in (Image?[])[normalBtnDeco, bonusBtnDeco])
        {
            icon?.Sprite = _sprite;
            icon?.Object.SetActive(isCanShow);
        }
    }

    /// <summary>A path that was given to <see cref="EventParts.RegisterPicture"/>.</summary>
    protected abstract string GetAssetPath();

    protected override void OnCreated()
    {
        World.Single<Made>().Decorations[GetActivityType()] = this;
        UpdateView();
    }

    private sealed class Made
    {
        public Dictionary<ActivityType, ActivityMapPlayBtnDeco> Decorations { get; } = [];
    }
}
