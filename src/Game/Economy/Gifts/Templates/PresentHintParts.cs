namespace orvel.game;

/// <summary>Builds the hints of presents and their bubbles.</summary>
public static class PresentHintParts
{
    private const float Cell = 132;
    private const float RowHeight = 156;
    private const float HeaderHeight = 56;

    /// <summary>A style that is alone in its bubble is shown large, with its name and its room.</summary>
    private const float StyleSize = 320;

    private const float Rim = 26;

    /// <summary>How far it stays from the window's edges.</summary>
    private const float Margin = 16;

    /// <summary>From the point of the tail to the sheet.</summary>
    private const float TailLength = 40;

    /// <summary>Adds an unseen area to a present, in its own units, that answers the mouse and clicks.</summary>
    public static PresentHint AddPresentHint(
        this SceneObject present, float x, float y, float width, float height,
        Func<IEnumerable<IReadOnlyList<SystemAwardItem>>> contents)
    {
        var area = present.AddBox("PresentHint", x, y, width, height);
        area.AddComponent<Hitbox>();
        return area.AddComponent(new PresentHint { Contents = contents });
    }

    /// <summary>A sheet over a present with a row of rewards for each draw that is possible.</summary>
    public static SceneObject AddPresentBubble(this SceneObject holder, SceneObject present, SystemAwardItem[][] draws)
    {
        var fit = holder.AddFit(name: "PresentBubble");
        if (draws is [[{ type: SysteItemType.Skin } only]] && SkinConfig.Current.GetItem($"{only.subType}") is { } style)
        {
            AddStyle(fit.AddSheet(present, StyleSize + (2 * Rim), StyleSize + 110 + (2 * Rim)), style);
            return fit;
        }

        var header = draws.Length > 1 ? HeaderHeight : 0;
        var width = Math.Max(draws.Max(draw => draw.Length) * Cell, header > 0 ? 3 * Cell : 0) + (2 * Rim);
        var height = (draws.Length * RowHeight) + header + (2 * Rim);
        var sheet = fit.AddSheet(present, width, height);
        if (header > 0)
        {
            sheet.AddText("OneOf", "", 0, ((height - HeaderHeight) / 2) - Rim, width - (2 * Rim), HeaderHeight, 38)
                .Says("gift.oneOf");
        }

        foreach (var (i, draw) in draws.Index())
        {
            AddRewards(sheet, draw, ((height - RowHeight) / 2) - Rim - header - (i * RowHeight));
        }

        return fit;
    }

    /// <summary>
    /// The ground of a bubble, with its tail. It stays in the window, even if it must cover a little of the present for that.
    /// </summary>
    private static SceneObject AddSheet(this SceneObject fit, SceneObject present, float width, float height)
    {
        var (target, isBelow) = PlaceFor(fit, present, height);
        var room = ((fit.GetUiRect().Size - new Vector2(width, height)) / 2) - new Vector2(Margin);
        room = Vector2.Max(room, Vector2.Zero);
        var way = isBelow ? -1 : 1;
        var middle = Vector2.Clamp(target with { Y = target.Y + (way * (TailLength + (height / 2))) }, -room, room);
        var sheet = fit.AddImage("Sheet", HouseStyle.Art("bubble"), middle.X, middle.Y, width, height);
        sheet.CatchesPointer = false;
        var side = (width / 2) - 64;
        var tail = sheet.Object.AddImage(
            "Tail", HouseStyle.Art("bubble_tail"), Math.Clamp(target.X - middle.X, -side, side), way * ((-height / 2) - 12));
        tail.CatchesPointer = false;
        tail.Object.LocalScale = new(1, way, 1);
        sheet.Object.PopsIn(0);
        return sheet.Object;
    }

    /// <summary>
    /// Where the tail points, in units of the fit: the present's upper rim, or the lower one where that gives more room.
    /// </summary>
    private static (Vector2 Target, bool IsBelow) PlaceFor(SceneObject fit, SceneObject present, float height)
    {
        var area = present.GetUiRect().WorldRect;
        var above = fit.WorldToLocal(new(area.X + (area.Width / 2), area.Top, 0)).AsVector2();
        var below = fit.WorldToLocal(new(area.X + (area.Width / 2), area.Y, 0)).AsVector2();
        var isTooHigh = above.Y + TailLength + height + Margin > fit.GetUiRect().Height / 2;
        return isTooHigh && above.Y + below.Y > 0 ? (below, true) : (above, false);
    }

    private static void AddStyle(SceneObject sheet, SkinItem style)
    {
        sheet.AddStyleCard(0, 55, StyleSize).Show(style.GetKey());
        sheet.AddText("Style", style.Name, 0, -142, StyleSize, 50, 40);
        sheet.AddText("Room", AreaItem.GetAreaName(style.location), 0, -188, StyleSize, 44, 34).Weight = 14;
    }

    private static void AddRewards(SceneObject sheet, SystemAwardItem[] rewards, float y)
    {
        foreach (var (i, reward) in rewards.Index())
        {
            var x = (i - ((rewards.Length - 1) / 2f)) * Cell;
            if (reward.type == SysteItemType.Skin)
            {
                sheet.AddStyleCard(x, y, 120).Show($"{reward.subType}");
                continue;
            }

            var icon = sheet.AddImage("Icon", AssetUtility.CreateSystemItem(reward.type, reward.subType), x, y + 20, 104, 104);
            icon.KeepsAspect = true;
            icon.CatchesPointer = false;
            sheet.AddText("Amount", reward.numToString(), x, y - 54, Cell - 6, 40, 34).Weight = 14;
        }
    }
}
