namespace orvel.game;

/// <summary>Builds the cards that promise a style.</summary>
public static class StylePromiseParts
{
    /// <summary>A card that also tells about its style, under the mouse and after a click.</summary>
    public static StylePromise AddStylePromise(this SceneObject gift, float x, float y, float size) =>
        gift.AddStyleCard(x, y, size).WithHint(size, size);

    public static StylePromise AddStyleCard(this SceneObject gift, float x, float y, float size)
    {
        var card = gift.AddShowcase("StylePromise", ShowcaseLook.Violet, x, y, size, size);
        return card.AddComponent(new StylePromise { picture = AddPicture(card, 0, size), amount = AddAmount(card, 0, size) });
    }

    /// <summary>The same with the number of stars beside the style.</summary>
    public static StylePromise AddStylePromiseForStars(this SceneObject gift, float x, float y, float size)
    {
        var card = gift.AddShowcase("StylePromise", ShowcaseLook.Violet, x, y, size * 2, size);
        card.AddImage("Star", HouseStyle.Art("icon_star"), size * 0.06f, 2, size * 0.46f, size * 0.46f);
        var stars = card.AddCaption("Stars", "", size * 0.53f, 0, size * 0.56f, size * 0.5f, size * 0.4f);
        return card.AddComponent(new StylePromise
        {
            picture = AddPicture(card, size * -0.5f, size), amount = AddAmount(card, size * -0.5f, size), stars = stars,
        }).WithHint(size * 2, size);
    }

    private static StylePromise WithHint(this StylePromise promise, float width, float height)
    {
        promise.Object.AddPresentHint(0, 0, width, height, () => promise.Contents);
        return promise;
    }

    private static Label AddAmount(SceneObject card, float x, float size) =>
        card.AddAmount("Amount", x, size * -0.32f, size * 0.9f, size * 0.4f, size * 0.34f);

    private static Image AddPicture(SceneObject card, float x, float size)
    {
        // Its picture has a rim, for the shadow.
        var picture = card.AddImage("Style", null, x, 0, size * 1.14f, size * 1.14f);
        picture.KeepsAspect = true;
        return picture;
    }
}
