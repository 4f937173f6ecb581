namespace orvel.game;

/// <summary>The widgets that cover the whole screen.</summary>
public sealed class WidgetTemplates : TemplateBook
{
    /// <summary>At this size the hole lets the corners of the widest window through.</summary>
    private const float Open = 3.2f;

    /// <summary>Further than any window reaches.</summary>
    private const float Far = 6000;

    /// <summary>The black lies a little over the picture of the hole, so that no seam shows.</summary>
    private const float Overlap = 0.02f;

    public override void Register(TemplateSet templates)
    {
        templates.Register("Widgets/BlackScreen", BuildBlackScreen);
        templates.Register("CasinoSpine", static root =>
            root.AddComponent(new SkeletonRenderer { Skeleton = "boxes/bird", FirstAnimation = "happy" }));
    }

    private static void BuildBlackScreen(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var content = root.AddBox("content");
        content.GetUiRect().Stretch();
        var hole = content.AddImage("image", BoxParts.Art("peephole"));
        AddBlack(hole, new(0, 0), new(Overlap, 1), new(-Far, -Far), new(0, Far));
        AddBlack(hole, new(1 - Overlap, 0), new(1, 1), new(0, -Far), new(Far, Far));
        AddBlack(hole, new(0, 0), new(1, Overlap), new(0, -Far), new(0, 0));
        AddBlack(hole, new(0, 1 - Overlap), new(1, 1), new(0, 0), new(0, Far));
        root.AddComponent(new BlackScreen
        {
            content = content,
            image = hole,
            scaleInCurve = Curve.From(Open, 0, 0.8f),
            scaleOutCurve = Curve.From(0, Open, 0.8f),
            scaleInOutCurve = new(new(0, Open), new(0.8f, 0), new(1, 0), new(1.8f, Open)),
        });
    }

    private static void AddBlack(Image hole, Vector2 anchorMin, Vector2 anchorMax, Vector2 offsetMin, Vector2 offsetMax)
    {
        var black = hole.Object.AddImage("Black", null);
        black.Tint = Color.Black;
        black.Rect.AnchorMin = anchorMin;
        black.Rect.AnchorMax = anchorMax;
        black.Rect.OffsetMin = offsetMin;
        black.Rect.OffsetMax = offsetMax;
    }
}
