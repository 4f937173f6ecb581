namespace OrvelCore;

/// <summary>A chapter in the list: open, done or still locked.</summary>
public sealed class levelItemSAComponent : Component
{
    private int _curLevel = 1;
    private Action? _onPlayAction;

    public Button btnBg { get; set; } = null!;

    public Label txtStage { get; set; } = null!;

    public Label txtLevel { get; set; } = null!;

    public Image imgBg { get; set; } = null!;

    public Image imgLock { get; set; } = null!;

    /// <summary>Every chapter has its own sky.</summary>
    public Image imgSky { get; set; } = null!;

    public SceneObject imgDone { get; set; } = null!;

    /// <summary>The player is here.</summary>
    public SceneObject imgHere { get; set; } = null!;

    public int startLevel { get; private set; } = 1;

    public int endLevel { get; private set; } = 1;

    /// <param name="startIndex">The last level of the chapter before.</param>
    /// <param name="endIndex">The last level of this one.</param>
    /// <param name="curIndex">The level that the player plays next.</param>
    /// <param name="stage">The number of the chapter.</param>
    public void initItem(int startIndex, int endIndex, int curIndex, int stage)
    {
        startLevel = startIndex + 1;
        endLevel = endIndex;
        _curLevel = curIndex;
        txtLevel.Text = $"{startLevel}-{endLevel}";
        txtStage.Text = LangConfig.Current.GetLangByKey("chapter.title", stage);
        imgLock.Object.SetActive(_curLevel < startLevel);
        imgDone.SetActive(_curLevel > endLevel);
        imgHere.SetActive(_curLevel >= startLevel && _curLevel <= endLevel);
        imgSky.Sprite = GardenLight.SkyOf(stage - 1);
        foreach (var part in imgSky.Object.GetComponentsInChildren<Image>()) part.Grey = _curLevel < startLevel ? 0.6f : 0;
        imgBg.Grey = _curLevel < startLevel ? 0.8f : 0;
    }

    public void SetEnterCallFunc(Action? action) => _onPlayAction = action ?? _onPlayAction;

    protected override void OnFirstFrame() => btnBg.Clicked += () =>
    {
        if (_curLevel < startLevel) PopUp_Tips.Show("shell.chapterLocked");
        else if (_curLevel > endLevel) PopUp_Tips.Show("shell.chapterDone");
        else _onPlayAction?.Invoke();
    };
}
