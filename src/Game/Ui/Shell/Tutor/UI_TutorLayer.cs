namespace OrvelCore;

/// <summary>The dark cover of a tour, with a hole over the control that is to be touched.</summary>
public sealed class UI_TutorLayer : Component, IEscape
{
    public const string NAME = "__UI__/TudorLayer";

    /// <summary>
    /// Marks of the stencil: the cover is drawn where the first still stands after a hole has written the second.
    /// </summary>
    public const int Covered = 61, Free = 62;

    private const float Rim = 12;

    private SceneObject? _control;
    private Image? _hole;

    public required Image MaskLayer_ { get; init; }

    public required UI_RayIgnore UI_RayIgnore_ { get; init; }

    public required SceneObject Holes { get; init; }

    /// <summary>Holds what is shown over the cover.</summary>
    public required SceneObject Shown { get; init; }

    /// <summary>Where the control lies, in the layer's units.</summary>
    public Rect HoleArea { get; private set; }

    public float Alpha
    {
        get => MaskLayer_.Tint.A;
        set => MaskLayer_.Tint = MaskLayer_.Tint.WithAlpha(value);
    }

    public void Fade(float alpha, float seconds) => MaskLayer_.RunActions(new KKFadeTo(seconds, alpha));

    /// <summary>
    /// Cuts a shape out over a control, wherever that moves. Returns the shape, which is free to be animated inside its parent.
    /// </summary>
    public SceneObject Open(SceneObject touched, Sprite? shape)
    {
        _control = touched;
        _hole = Holes.AddBox("Hole").AddImage("Shape", shape);
        _hole.CatchesPointer = false;
        _hole.Stencil = new(StencilUse.Mode.WriteOnly, Free);
        Follow();
        return _hole.Object;
    }

    /// <summary>No finger gets through any more.</summary>
    public void Shut()
    {
        _control = null;
        _hole = null;
        UI_RayIgnore_.SetEnable(false);
    }

    /// <summary>Goes, with all that the tour has left on it.</summary>
    public void Close()
    {
        Shut();
        StopRoutines();
        MaskLayer_.Object.StopAllActions();
        foreach (var thing in Holes.Children.Concat(Shown.Children)) thing.Destroy();
        Object.SetActive(false);
    }

    /// <summary>Who knows the way may skip the tour.</summary>
    public bool CanEscape()
    {
        UI_TutorManager.Instance.EndCurrentTutor();
        return true;
    }

    protected override void OnLateUpdate(float delta) => Follow();

    private void Follow()
    {
        if (_control == null || _hole == null) return;
        if (!_control.Exists() || Camera.Main is not { } camera)
        {
            UI_TutorManager.Instance.EndCurrentTutor();
            return;
        }

        var area = _control.GetUiRect().WorldRect;
        var from = camera.WorldToScreen(new(area.X, area.Y, _control.Position.Z));
        var to = camera.WorldToScreen(new(area.Right, area.Top, _control.Position.Z));
        UI_RayIgnore_.SetNotIgnoreScreenZone(from.X, to.X, to.Y, from.Y);

        var units = Object.GetUiRect().Size / World.Screen.Size;
        HoleArea = Rect.Around((((from + to) / 2) - (World.Screen.Size / 2)) * units, (to - from) * units);
        var scale = _control.WorldScale.X / Object.WorldScale.X;
        _hole.Object.Parent!.LocalPosition = new(HoleArea.Center, 0);
        _hole.Object.Parent.LocalScale = new(scale, scale, 1);
        _hole.Rect.Size = (HoleArea.Size / scale) + new Vector2(Rim);
    }
}
