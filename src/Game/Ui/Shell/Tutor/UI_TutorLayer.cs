namespace OrvelCore;

/// <summary>The dark cover of a tour, with a hole over the control that is to be touched and a hand that points there.</summary>
public sealed class UI_TutorLayer : Component, IEscape
{
    public const string NAME = "__UI__/TudorLayer";

    private const float Rim = 12;

    private SceneObject? _control;

    public Image MaskLayer_ { get; set; } = null!;

    public UI_RayIgnore UI_RayIgnore_ { get; set; } = null!;

    /// <summary>What is cut out of the cover.</summary>
    public Image Hole { get; set; } = null!;

    public SceneObject Hand { get; set; } = null!;

    public float Alpha
    {
        get => MaskLayer_.Tint.A;
        set => MaskLayer_.Tint = MaskLayer_.Tint.WithAlpha(value);
    }

    public void Fade(float alpha, float seconds) => MaskLayer_.RunActions(new KKFadeTo(seconds, alpha));

    /// <summary>Cuts the shape of a control out, wherever it moves.</summary>
    public void Open(SceneObject touched)
    {
        _control = touched;
        if (touched.GetComponent<Image>() is { } picture) (Hole.Sprite, Hole.Shape) = (picture.Sprite, picture.Shape);
        Hole.Object.SetActive(true);
        Hand.SetActive(true);
        Hand.RepeatForever(new KKEaseSineInOut(new KKScaleTo(0.45f, 1.15f)), new KKEaseSineInOut(new KKScaleTo(0.45f, 1)));
        Follow();
    }

    public void Shut()
    {
        _control = null;
        UI_RayIgnore_.SetEnable(false);
        Hole.Object.SetActive(false);
        Hand.SetActive(false);
    }

    /// <summary>The player may go on already.</summary>
    public void LetsPass() => MaskLayer_.CatchesPointer = false;

    public void Close()
    {
        if (!UI_Manager.Instance.RemoveWindowByObj(Object, true)) Object.Destroy();
    }

    /// <summary>Who knows the way may skip the tour.</summary>
    public bool CanEscape()
    {
        if (!MaskLayer_.CatchesPointer) return false;
        Shut();
        UI_TutorManager.Instance.EndCurrentTutor();
        return true;
    }

    protected override void OnLateUpdate(float delta) => Follow();

    private void Follow()
    {
        if (_control is not { UiRect: { } rect }) return;
        var area = rect.WorldRect;
        var from = Camera.Main!.WorldToScreen(new(area.X, area.Y, _control.Position.Z));
        var to = Camera.Main.WorldToScreen(new(area.Right, area.Top, _control.Position.Z));
        UI_RayIgnore_.SetNotIgnoreScreenZone(from.X, to.X, to.Y, from.Y);

        var units = Object.GetUiRect().Size / World.Screen.Size;
        var size = (to - from) * units;
        var place = (((from + to) / 2) - (World.Screen.Size / 2)) * units;
        var scale = _control.WorldScale.X / Object.WorldScale.X;
        Hole.Object.LocalScale = new(scale, scale, 1);
        Hole.Rect.Place(place.X, place.Y, (size.X / scale) + Rim, (size.Y / scale) + Rim);

        // The hand comes from where there is more room, and touches the rim so that the word on the control can be read.
        var isLow = place.Y < -Object.GetUiRect().Height / 4;
        var side = place.X > Object.GetUiRect().Width / 4 ? -1 : 1;
        Hand.LocalPosition = new(place.X + (size.X * (isLow ? 0.42f : 0.25f) * side), place.Y - (isLow ? 0 : size.Y * 0.3f), 0);
        Hand.LocalEuler = new(0, 0, isLow ? 70 * side : 0);
        var picture = Hand.Children[0];
        picture.LocalScale = new(side, 1, 1);
        picture.LocalPosition = picture.LocalPosition with { X = Math.Abs(picture.LocalPosition.X) * side };
    }
}
