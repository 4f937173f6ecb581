namespace OrvelCore;

/// <summary>Lets the designer pick one of many things by its picture.</summary>
public sealed class Editor_PopUp_SelectSpineGraphicItem : EditorPopUp
{
    /// <param name="items">What there is.</param>
    /// <param name="draw">Puts the picture of one on its button.</param>
    /// <param name="picked">Told the choice, unless the designer cancels.</param>
    /// <param name="isTaken">What can't be picked.</param>
    /// <param name="nameOf">What stands below the pictures, where they are too much alike.</param>
    public static void Pick<T>(
        IEnumerable<T> items, Action<T, SceneObject> draw, Action<T> picked, Func<T, bool>? isTaken = null,
        Func<T, string>? nameOf = null)
    {
        var picker = Open<Editor_PopUp_SelectSpineGraphicItem>();
        picker.SetTitle("请选择一个元素:");
        picker.AddFootKey("BTN_Right", "取消", 0, picker.Dismiss);
        var list = picker.Panel_Main.AddList("RT_IconNode", 0, 5, 1100, 612, 9, 112);
        foreach (var (i, item) in items.Index())
        {
            var button = list.AddKey($"BTN_Icon{i + 1}", "", 0, 0, 112, () =>
            {
                picked(item);
                picker.Dismiss();
            });
            var picture = button.Object.AddBox("Picture", 0, nameOf == null ? 0 : 12);
            picture.LocalScale = new(new Vector2(nameOf == null ? 1 : 0.78f), 1);
            draw(item, picture);
            if (nameOf != null) button.Object.AddWords("Name", nameOf(item), 0, -42, 112, 18);
            button.SetUsable(isTaken?.Invoke(item) != true);
        }
    }

    /// <summary>One of the pieces that can fall. The weights of a whole level take no music notes.</summary>
    public static void PickPiece(Action<ElementConfig> picked, IEnumerable<ElementConfig> taken, bool withNotes = true) => Pick(
        Pieces().Where(piece => withNotes || piece.type != ElementType.MusicNote),
        static (piece, button) => button.Preview(PieceLooks.Of(piece), 92),
        picked,
        piece => taken.Any(other => other.IsSameType(piece) && other.hp == piece.hp));

    private static IEnumerable<ElementConfig> Pieces() =>
    [
        .. InColors(ElementType.Jelly), Plain(ElementType.CupCake), .. InColors(ElementType.Key), Plain(ElementType.ColorCopier),
        .. InColors(ElementType.Clock), Plain(ElementType.FireWork, 3), Plain(ElementType.FireWork, 2),
        Plain(ElementType.FireWork),
        .. Enumerable.Range(0, 5)
            .Select(bomb => ElementBrush.PieceOf(ElementType.Bomb, bomb)!), .. InColors(ElementType.MarkedJelly),
        new(ElementType.TrainTicket, ElementColor.Pink, 1, 0), new(ElementType.Alternater, ElementColor.AlternaterColor, 1, 0),
        Plain(ElementType.MusicNote),
    ];

    private static ElementConfig Plain(ElementType type, int hp = 1) => new(type, ElementColor.None, hp, 0);

    private static IEnumerable<ElementConfig> InColors(ElementType type) =>
        Enumerable.Range(1, 7).Select(color => new ElementConfig(type, (ElementColor)color, 1, 0));
}
