/*
 * Shows, hides and places one button within a row. Show and ForceShow make the content if needed
 * and then wake the row, while Hide puts the content away and tells the row, which leaves once
 * nothing in it shows. The row sorts its buttons with CompareTo and hands each an X through
 * SetTargetPosX, towards which OnUpdate slides it. Clicks pass through OnButtonClick before they
 * reach OnClick.
 */
namespace orvel.game;

/// <summary>A button of the side bar. It decides by itself when to show and hide; its row does the rest.</summary>
public class MapButtonEntry : Component
{
    private const float MoveSeconds = 0.6f;

    private double _timePointBeforeMove;
    private float _posXBeforeMove;
    private float _targetPosX;

    public enum State
    {
        Hide,
        Showing,
    }

    /// <summary>The template of what is seen of it, made at first need.</summary>
    public string buttonPrafebName { get; init; } = "";

    public State state { get; private set; }

    /// <summary>
    /// Found at the first use and kept, so the button has to stand under its row by then and stay
    /// with it.
    /// </summary>
    protected MapButtonEntryGroup entryGroup { get => field ??= Object.GetComponentInParent<MapButtonEntryGroup>()!; }

    private UiRect Rect => Object.GetUiRect();

    public void Show()
    {
        if (state != State.Showing && Appear()) entryGroup.Show(false);
    }

    /// <summary>Brings its row in even while the bar is away.</summary>
    public void ForceShow()
    {
        if (Appear()) entryGroup.ForceShow();
    }

    public void Hide()
    {
        if (state == State.Hide || GetContent() is not { } content) return;
        // The state changes before the row is told, since the row counts the buttons still in
        // Showing to decide whether to leave.
        state = State.Hide;
        content.SetActive(false);
        entryGroup.OnItemHide();
    }

    public virtual void OnClick() => entryGroup.AnyEntryTouched();

    /// <summary>Below 0 where it stands before the other in its row.</summary>
    public virtual int CompareTo(MapButtonEntry? comparePart) => comparePart.Exists() ? comparePart.state.CompareTo(state) : -1;

    public SceneObject? GetContent()
    {
        // A first child counts as the content, whether built in or made earlier; its click was
        // hooked up when it came, so it must not be hooked again here.
        if (Object.Children is [var made, ..]) return made;
        if (AssetUtility.InstantiatePrefab(buttonPrafebName) is not { } content)
        {
            GameDebug.LogError("创建右侧按钮失败：" + buttonPrafebName);
            return null;
        }

        content.Name = "Content";
        content.SetParent(Object, false);
        content.GetUiRect().AnchoredPosition = Vector2.Zero;
        content.GetComponentInChildren<Button>()?.Clicked += OnButtonClick;
        return content;
    }

    public void SetTargetPosX(float posX)
    {
        _posXBeforeMove = Rect.AnchoredPosition.X;
        _targetPosX = posX;
        _timePointBeforeMove = World.Clock.Real;
    }

    public virtual void OnGroupStateChanged(MapButtonEntryGroup.State fromState, MapButtonEntryGroup.State toState)
    {
    }

    public virtual void OnContentStateChanged(
        MapButtonEntryGroupContent.State fromState, MapButtonEntryGroupContent.State toState)
    {
    }

    protected override void OnCreated()
    {
        if (Object.Children is not [var content, ..]) return;
        content.GetComponentInChildren<Button>()?.Clicked += OnButtonClick;
        content.SetActive(false);
    }

    protected override void OnUpdate(float delta)
    {
        if (Rect.AnchoredPosition.X == _targetPosX) return;
        var at = (float)(World.Clock.Real - _timePointBeforeMove) / MoveSeconds;
        // From 0 to 150, after 0.3 of the 0.6 seconds, the curve is read at 0.5; from 1 on the
        // exact target is set, so the equality test above ends the slide.
        var x = at >= 1 ? _targetPosX : float.Lerp(_posXBeforeMove, _targetPosX, entryGroup.Container.groupExpandCurve.At(at));
        Rect.AnchoredPosition = Rect.AnchoredPosition with { X = x };
    }

    private void OnButtonClick()
    {
        if (BrumeEnvController.Current is not { IsChangingMode: true }) OnClick();
    }

    private bool Appear()
    {
        if (GetContent() is not { } content) return false;
        state = State.Showing;
        content.SetActive(true);
        Object.SiblingIndex = 0;
        return true;
    }
}
