/*
 * Edits the moves, the star scores, the direction display and up to three targets of a level.
 * InitWithLevelData fills the form from the engine's current level, and the handlers write into
 * this window's own fields, so cancelling leaves the level as it was. AddSlot ties the toggle,
 * number and icon of one target to its place in _targets. Confirm checks the input and hands it to
 * engine.SaveTargets; if that fails, the window stays open with its input.
 */
namespace OrvelCore;

/// <summary>Moves, stars and targets. It edits copies, and saves them when it is confirmed.</summary>
public sealed class Editor_PopUp_LevelTarget : EditorPopUp
{
    private const int Slots = 3;

    /// <summary>
    /// null stands for a slot that is switched off, type None for one that is on but has no kind
    /// yet.
    /// </summary>
    private readonly TargetConfig?[] _targets = new TargetConfig?[Slots];
    private readonly List<InputField> _stars = [];
    private int _moves;
    private bool _showsWays;

    public void InitWithLevelData(LevelEditorEngine engine)
    {
        var level = engine.GetCurrentLevelConfig()!;
        // An empty or missing starLevel falls back to starScores. Fewer than three scores leave
        // the remaining fields blank.
        var stars = level.starLevel is { Count: > 0 } own ? own : level.starScores;
        SetTitle("关卡目标");
        _moves = level.moves;
        Panel_Main.AddWords("T_step", "步数", -330, 205, 180, 24);
        Panel_Main.AddNumber("IF_step", _moves, -330, 155, 180, number => _moves = number);
        Panel_Main.AddWords("T_stars", "星级分数", 130, 205, 560, 24);
        Panel_Main.AddWords("T_all", "数量 0 表示棋盘上的全部", -190, -203, 480, 22).Color = HouseStyle.Cream.WithAlpha(0.6f);
        _showsWays = level.isShowDirection;
        Panel_Main.AddChoice("TG_ShowDirection", "显示下落方向", 250, -203, 340, _showsWays, on => _showsWays = on);
        for (var i = 0; i < Slots; i++)
        {
            _stars.Add(Panel_Main.AddField($"IF_star{i + 1}", i < stars.Count ? $"{stars[i]}" : "", -70 + (i * 200), 155, 180));
            _targets[i] = i < level.targets.Count ? new(level.targets[i]) : null;
            AddSlot(i);
        }

        AddFootKey("BTN_Ok", "确定", -1, () => Confirm(engine));
        AddFootKey("BTN_Cancel", "取消", 1, Dismiss);
    }

    /// <summary>
    /// The kinds offered by the picker, in its order. Their number is 0, as the slot's own number
    /// is put in after the choice.
    /// </summary>
    private static IEnumerable<TargetConfig> Kinds() =>
    [
        .. Pieces(ElementType.Alternater), Hidden(CollectionType.Antique),
        .. Enumerable.Range(1, 8)
            .Select(color => new TargetConfig(ItemType.Element, (int)ElementType.Jelly, 0, (ElementColor)color)),
        .. Pieces(
            ElementType.MarkedJelly, ElementType.Button, ElementType.CupCake, ElementType.Climber, ElementType.Clock,
            ElementType.CuckooClock,
            ElementType.Door, ElementType.EndlessWell, ElementType.FireWork, ElementType.Lamp, ElementType.Lawnmower),
        Hidden(CollectionType.Mice), .. Pieces(ElementType.MusicNote), Layer(AdditionType.RedCarpet),
        .. Pieces(ElementType.Statue, ElementType.Table, ElementType.Telephone), Layer(AdditionType.Tiles),
        Hidden(CollectionType.ToyUnicorn),
        .. Pieces(ElementType.TrainCarriage, ElementType.Umbrella, ElementType.Waffle),
    ];

    private static IEnumerable<TargetConfig> Pieces(params ElementType[] types) =>
        types.Select(type => new TargetConfig(ItemType.Element, (int)type, 0, ElementColor.None));

    private static TargetConfig Hidden(CollectionType type) => new(ItemType.Collection, (int)type, 0, ElementColor.None);

    private static TargetConfig Layer(AdditionType type) => new(ItemType.Addition, (int)type, 0, ElementColor.None);

    private static void Draw(TargetConfig target, SceneObject parent) => TargetIcon.CreateTargetSpine(new(target), parent, 92);

    /// <summary>
    /// The handlers look up _targets[i] when they run instead of holding a target, because
    /// RefreshTarget replaces the object in the array.
    /// </summary>
    private void AddSlot(int i)
    {
        var slot = Panel_Main.AddPlate($"Slot{i + 1}", (i - 1) * 290, -35, 270, 270, EditorParts.Sunk);
        var count = slot.AddNumber($"IF_target{i + 1}", 0, 0, -96, 180, number => _targets[i]?.num = number);
        var button = slot.AddKey($"BTN_Icon{i + 1}", "", 0, -2, 116, null);
        button.Object.GetUiRect().Height = 116;
        var icon = button.Object.AddBox($"icon{i + 1}");
        button.Clicked += () => Editor_PopUp_SelectSpineGraphicItem.Pick(Kinds(), Draw, kind =>
        {
            // Keeps the typed number when the kind changes. The target can't be null here, since
            // the button is unusable while the slot is off.
            kind.num = _targets[i]!.num;
            RefreshTarget(kind);
        }, nameOf: BrushKind.NameOf);
        // Switching off drops the target with its number; switching on again starts from a new
        // one.
        slot.AddChoice($"TG_Toggle{i + 1}", "启用", 0, 95, 180, _targets[i] != null, on => RefreshTarget(on ? new() : null));
        RefreshTarget(_targets[i]);

        void RefreshTarget(TargetConfig? target)
        {
            _targets[i] = target;
            button.SetUsable(target != null);
            count.SetUsable(target != null);
            button.NameLabel().Text = target is { type: ItemType.None } ? "?" : "";
            count.SetSilently($"{target?.num ?? 0}");
            // Without this, the new picture would be added to the old one.
            icon.RemoveAllChildren();
            if (target is { type: not ItemType.None }) Draw(target, icon);
        }
    }

    private void Confirm(LevelEditorEngine engine)
    {
        var targets = _targets.OfType<TargetConfig>().Where(target => target.type != ItemType.None).ToList();
        // Blank or unreadable fields drop out, so fewer than three numbers are left and the check
        // for missing stars catches it.
        var stars = _stars.Where(field => int.TryParse(field.Text, out _)).Select(field => int.Parse(field.Text)).ToList();
        // The form shows three scores; further ones in starLevel are kept behind them. Of five,
        // the fourth and fifth stay as they are.
        List<int> all = [.. stars, .. engine.GetCurrentLevelConfig()!.starLevel?.Skip(Slots) ?? []];
        string? problem = null;
        // The first check that fails gives the message. SaveTargets comes last, so nothing is
        // saved unless there is a target and the three scores rise strictly: 100, 200, 200 is
        // refused.
        if (targets.Count == 0) problem = "关卡目标数至少1个";
        else if (stars.Count < Slots) problem = "请填写星级";
        else if (stars[0] >= stars[1] || stars[1] >= stars[2]) problem = "星级填写不合法";
        else if (!engine.SaveTargets(_moves, _showsWays, all, targets)) problem = engine.Problem;
        if (problem != null)
        {
            Editor_PopUp_MessageBox.Tell("提示", problem);
            return;
        }

        Dismiss();
        engine.InNextFrame(() => Editor_PopUp_MessageBox.TellFaults(engine));
    }
}
