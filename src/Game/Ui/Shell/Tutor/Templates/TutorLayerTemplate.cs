namespace orvel.game;

/// <summary>The cover of the tours through windows.</summary>
public sealed class TutorLayerTemplate : TemplateBook
{
    /// <summary>
    /// Marks of the stencil: the cover is drawn where the first still stands after the hole has written the second.
    /// </summary>
    private const int Covered = 61, Free = 62;

    public override void Register(TemplateSet templates) => templates.Register(UI_TutorLayer.NAME, Build);

    private static void Build(SceneObject root)
    {
        root.AddComponent<Canvas>();
        var ground = AddCover(root, "Ground", new(StencilUse.Mode.WriteOnly, Covered));
        ground.CatchesPointer = false;
        var hole = root.AddImage("Hole", null);
        (hole.CatchesPointer, hole.Stencil) = (false, new(StencilUse.Mode.WriteOnly, Free));
        hole.Object.SetActive(false);

        var mask = AddCover(root, "MaskLayer_", new(StencilUse.Mode.OnlyWhereEqual, Covered));
        mask.Tint = HouseStyle.Shade.WithAlpha(0);
        var hand = root.AddBox("Hand");
        hand.AddImage("Picture", AssetStore.Current.Sprite("shell/hand"), 33, -80).CatchesPointer = false;
        hand.SetActive(false);
        var filter = mask.Object.AddComponent<UI_RayIgnore>();
        root.AddComponent(new UI_TutorLayer { MaskLayer_ = mask, UI_RayIgnore_ = filter, Hole = hole, Hand = hand });
    }

    private static Image AddCover(SceneObject root, string name, StencilUse stencil)
    {
        var cover = root.AddImage(name, null);
        cover.Rect.Stretch();
        cover.Stencil = stencil;
        return cover;
    }
}
