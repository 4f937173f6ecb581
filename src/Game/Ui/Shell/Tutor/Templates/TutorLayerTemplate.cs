/*
 * Registers the builders for the tour's cover and its pointing hand under the names by which
 * templates are created. The cover works through the stencil: the ground marks the screen with
 * Covered, shapes put under Holes overwrite that mark with Free, and the mask is drawn only where
 * Covered still stands. Ground, holes and mask are therefore added in that order.
 */
namespace orvel.game;

/// <summary>The cover of the tours through windows, and the hand that they may show.</summary>
public sealed class TutorLayerTemplate : TemplateBook
{
    public override void Register(TemplateSet templates)
    {
        templates.Register(UI_TutorLayer.NAME, Build);
        templates.Register("__UI__/TourHand", BuildHand);
    }

    private static void Build(SceneObject root)
    {
        root.AddComponent(new Canvas { Order = UIOrder.Tutorials });
        root.AddComponent<CanvasScalarAdapter>();
        AddCover(root, "Ground", new(StencilUse.Mode.WriteOnly, UI_TutorLayer.Covered)).CatchesPointer = false;
        var holes = root.AddBox("Holes");
        var mask = AddCover(root, "MaskLayer_", new(StencilUse.Mode.OnlyWhereEqual, UI_TutorLayer.Covered));
        // Starts fully clear; UI_TutorStart and UI_TutorEnd change the alpha through the layer.
        mask.Tint = HouseStyle.Shade.WithAlpha(0);
        root.AddComponent(new UI_TutorLayer
        {
            MaskLayer_ = mask, UI_RayIgnore_ = mask.Object.AddComponent<UI_RayIgnore>(),
            Holes = holes, Shown = root.AddBox("Shown"),
        });
    }

    private static void BuildHand(SceneObject root)
    {
        root.GetUiRect();
        root.AddComponent<TourHand>();
        // TourHand sets the root's position, angle and scale in each late update, so the beckoning
        // scale has to run on a child or it would be overwritten.
        var hand = root.AddBox("Hand");
        hand.AddComponent<CanvasGroup>();
        TutorTemplates.AddHand(hand);
        var beckon = new ActionScale { scale_ = new(0.15f, 0.15f, 0), duration_ = 0.45f, easeType_ = Ease.InOutSine };
        hand.AddComponent(new UI_TutorShowObject
        {
            EnterAction_ = new() { tweenList_ = [beckon], loopTime_ = -1, loopType_ = LoopType.Yoyo },
            OutAction_ =
                new() { tweenList_ = [new Action_CanvasGroup_Fade { opacity_ = 0, duration_ = 0.2f, relative_ = false }] },
        });
    }

    private static Image AddCover(SceneObject root, string name, StencilUse stencil)
    {
        var cover = root.AddImage(name, null);
        cover.Rect.Stretch();
        cover.Stencil = stencil;
        return cover;
    }
}
