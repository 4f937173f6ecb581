namespace orvel.game;

/// <summary>What all boxes share. They are drawn for a square of 1080 units, which every window can show.</summary>
internal static class BoxParts
{
    /// <summary>The panel that comes and goes, with its title over the upper rim.</summary>
    public static Image AddBoxPanel(
        this SceneObject root, float width, float height, string titleKey = "", float ribbonWidth = 780)
    {
        root.GetUiRect().Stretch();
        var panel = root.AddPanel("Content", width, height, 0, titleKey.Length > 0 ? -20 : 0);
        if (titleKey.Length > 0) panel.AddTitle("Title", "", ribbonWidth).Says(titleKey);
        return panel;
    }

    /// <summary>
    /// Somebody who looks over the rim, and the panel moves down to make room. Call it before the title: its ribbon hides where
    /// the portrait ends.
    /// </summary>
    public static CharacterUISpine AddGuest(this Image panel, string skin)
    {
        const float scale = 0.52f;
        const float half = 140; // Of what is seen of a portrait above the rim.
        var place = panel.Object.AddBox("Guest", 0, (panel.Rect.Height / 2) - 50);
        place.LocalScale = new(scale, scale, 1);
        panel.Rect.AnchoredPosition -= new Vector2(0, half);
        return place.AddComponent(new CharacterUISpine { initSkinId = skin, initAnimationName = "still", loop = true });
    }

    /// <summary>A field to write in, with a pencil at its end and a faint example while it is empty.</summary>
    public static InputField AddWritingField(this SceneObject parent, string name, float y, float width, int limit)
    {
        const float height = 136;
        const float pencil = 92;
        var room = width - (2 * pencil) - 80;
        var field = parent.AddInset(name, 0, y, width, height).Object;
        field.AddImage("Pencil", Art("pencil"), (width / 2) - 66, 6, pencil, pencil).CatchesPointer = false;
        var text = field.AddText("Text", "", 0, 0, room, 100, 68);
        var hint = field.AddText("Hint", "", 0, 0, room, 100, 68);
        text.HasTags = false;
        hint.Color = HouseStyle.Ink.WithAlpha(0.35f);
        return field.AddComponent(new InputField { Label = text, Placeholder = hint, Limit = limit });
    }

    public static Sprite Art(string name) => AssetStore.Current.Sprite("boxes/" + name);

    /// <summary>A booster on show, with how many of it there are.</summary>
    public static (Image Icon, Label Count) AddBoosterCase(this SceneObject box, ShowcaseLook look, float y)
    {
        var niche = box.AddShowcase("Showcase", look, 0, y, 780, 330);
        var stand = niche.AddBox("Stand");
        var icon = stand.AddImage("icon", HouseStyle.Art("icon_star"), 0, 4, 250, 250);
        icon.KeepsAspect = true;
        stand.AddComponent(new HoppingRow { Round = 2.4f, Delay = 0.8f });
        return (icon, niche.AddAmount("numText", 180, -88, 180, 110, 92));
    }

    /// <summary>Lets a part plop out shortly after its box.</summary>
    public static void PopsIn(this SceneObject part, float delay)
    {
        var effect = part.AddComponent<UIElementEffect>();
        effect.effectView = part;
        effect.showAction = part.AddComponent(
            new UIElementEffectPendantJellyPopAction { delayTime = delay });
    }

    public static SceneObject AddRow(
        this SceneObject parent, string name, float x, float y, float width, float height, float spacing = 20)
    {
        var row = parent.AddBox(name, x, y, width, height);
        row.AddComponent(new HorizontalLayout { Alignment = Alignment.MiddleCenter, Spacing = spacing });
        return row;
    }
}
