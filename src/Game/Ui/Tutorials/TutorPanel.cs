namespace orvel.game;

/// <summary>What tutorials show things with: a falcon that speaks, a hand, an arrow, and the dark behind all of them.</summary>
public sealed class TutorPanel : Component
{
    private const float Above = 330;
    private const float Below = -400;
    private const float LeftMost = 120;
    private const float RightMost = 460;
    private const float ShowHandTime = 0.4f;
    private const float MoveTime = 0.7f;
    private const float HideHandTime = 0.5f;

    private static readonly Vector2 InTallWindow = new(40, 470);

    public required SceneObject BottomPanel { get; init; }

    public required Label Text { get; init; }

    /// <summary>Tells that a tap goes on.</summary>
    public required SceneObject Continue { get; init; }

    /// <summary>Darkens the screen and takes the tap that goes on.</summary>
    public required SceneObject OverBox { get; init; }

    /// <summary>Holds what is lifted out of the dark.</summary>
    public required SceneObject ActiveLayer { get; init; }

    public required SceneObject Arrow { get; init; }

    public required SceneObject Hand { get; init; }

    private static bool IsWide => DeviceOrientationInfo.Instance.isLandscape;

    /// <summary>Speaks from a place that leaves free what it speaks about.</summary>
    public void Say(string key, int position, Vector3? focus, bool tapGoesOn)
    {
        BottomPanel.SetActive(position != 0);
        if (position == 0) return;
        Text.Text = LangConfig.Current.GetLangByKey(key);
        var middle = focus is { } place ? Object.WorldToLocal(place) : Vector3.Zero;

        // It keeps out of the way of cells, and near to the sign beside the board.
        var isAbove = position is 1 or 2 ? position == 1 : middle.Y > 0 == (tapGoesOn && IsWide);
        BottomPanel.GetUiRect().AnchoredPosition = IsWide
            ? new(position is 1 or 2 ? LeftMost : Math.Clamp(middle.X, LeftMost, RightMost), isAbove ? Above : Below)
            : InTallWindow * new Vector2(1, isAbove ? 1 : -1);
        Continue.SetActive(tapGoesOn);
        Continue.RunAction(new KKRepeatForever(
            new KKEaseSineInOut(new KKScaleTo(0.5f, 1.15f, 1.15f, 1)), new KKEaseSineInOut(new KKScaleTo(0.5f, 1, 1, 1))));
        BottomPanel.RunActions(EffectUtil.CreateJellyPopAction(BottomPanel, 0));
    }

    /// <summary>Points at a part of the sign, from the side of the board.</summary>
    public void PointAt(SceneObject thing)
    {
        Arrow.SetActive(true);
        var rect = thing.GetUiRect();
        var edge = rect.Rect.Center + (IsWide ? new Vector2(rect.Width / 2, 0) : new Vector2(0, -rect.Height / 2));
        Arrow.Position = thing.LocalToWorld(new(edge, 0)) with { Z = Arrow.Position.Z };
        Arrow.LocalAngle = IsWide ? -90 : 180;
        var sign = Arrow.Children[0];
        sign.RunAction(new KKRepeatForever(
            new KKEaseSineInOut(new KKMoveBy(0.4f, new(0, 20, 0))), new KKEaseSineInOut(new KKMoveBy(0.5f, new(0, -20, 0)))));
    }

    /// <summary>Shows over and over where to press.</summary>
    public void StartHandTap(Vector3 place)
    {
        Hand.SetActive(true);
        Hand.LocalPosition = Object.WorldToLocal(place) with { Z = 0 };
        Hand.RunAction(new KKRepeatForever(
            new KKEaseSineInOut(new KKScaleTo(0.45f, 1.2f, 1.2f, 1)), new KKScaleTo(0.12f, 0.9f, 0.9f, 1), new KDelayTime(0.2f)));
    }

    /// <summary>Shows over and over how one piece is dragged to another.</summary>
    public void StartHandMove(Vector3 startPos, Vector3 endPos)
    {
        Hand.SetActive(true);
        var (start, end) = (Object.WorldToLocal(startPos) with { Z = 0 }, Object.WorldToLocal(endPos) with { Z = 0 });
        Hand.LocalPosition = start;
        Hand.Hide();
        Hand.RunAction(new KKRepeatForever(
            new KKPlace(start),
            new KKScaleTo(0, 1.35f, 1.35f, 1),
            new KKSpawn(new KKFadeIn(ShowHandTime), new KKScaleTo(ShowHandTime, 1, 1, 1)),
            new KDelayTime(0.2f),
            new KKEaseInOut(new KKMoveTo(MoveTime, end), 3),
            new KDelayTime(0.05f),
            new KKSpawn(new KKFadeOut(HideHandTime), new KKScaleTo(HideHandTime, 1.35f, 1.35f, 1)),
            new KDelayTime(0.4f)));
    }
}
