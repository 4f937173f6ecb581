/*
 * Builds the brush menus from the engine's state and writes the designer's choices back to it. At
 * edit depth 0 it lists the layers, at 1 the menu of the chosen layer, and deeper the variants of
 * one brush; the eraser has a depth of its own. Each step changes the engine first and then
 * redraws everything through RefreshEditElementsByEditDepth. ShowBox runs the action of a menu's
 * first box at once, so opening a menu with boxes already selects a brush.
 */
using static orvel.game.LevelEditorEngine;

namespace OrvelCore;

/// <content>Which menu the brushes show. It follows from the engine's modes and depths alone.</content>
public sealed partial class Editor_Window_LevelEditor
{
    /// <summary>In the order of <see cref="EditMode"/>, with the layer that comes to the front while its menu is open.</summary>
    private static readonly (string Text, GridHolderType Front)[] Layers =
    [
        ("底板", GridHolderType.None), ("元素", GridHolderType.None), ("收集品", GridHolderType.Collection),
        ("附加品", GridHolderType.Addition), ("阻挡物", GridHolderType.Obstacles), ("隔挡物", GridHolderType.None),
        ("传送门", GridHolderType.None), ("染色块", GridHolderType.None), ("传送带", GridHolderType.Conveyors),
        ("轨道", GridHolderType.None), ("幕布", GridHolderType.None), ("生成规则", GridHolderType.None),
    ];

    /// <summary>In the order of <see cref="EraserMode"/>.</summary>
    private static readonly (string Text, GridHolderType Front)[] EraserLayers =
    [
        ("清除元素", GridHolderType.None), ("清除收集品", GridHolderType.Collection), ("清除附加品", GridHolderType.None),
        ("清除阻挡物", GridHolderType.None), ("清除隔挡物", GridHolderType.None), ("清除传送门", GridHolderType.None),
        ("清除染色块", GridHolderType.None), ("清除传送带", GridHolderType.Conveyors), ("清除轨道", GridHolderType.Road),
        ("清除幕布", GridHolderType.Curtains), ("清除生成规则", GridHolderType.EditRuleShow),
    ];

    /// <summary>The moves of the clocks and the pieces of the lawnmowers that are painted.</summary>
    private readonly Dictionary<BrushKind, int> _counts = [];

    /// <summary>
    /// Call it after any change of mode or depth. It puts the layers back before anything else, so
    /// a layer raised by the last menu does not stay in front when the menu closes. All slots are
    /// then hidden, because the Show methods hand them out again from the first.
    /// </summary>
    private void RefreshEditElementsByEditDepth()
    {
        _engine.Board.RefreshLayerRootNodeZOrder();
        _mainEdit.IsShown = _engine.Control is ControlMode.eEditMode or ControlMode.eEraserMode;
        if (!_mainEdit.IsShown) return;
        HideAllEditElement();
        if (_engine.Control == ControlMode.eEraserMode) ShowErasers();
        if (_engine.Control != ControlMode.eEditMode) return;
        if (_engine.EditDepth == 0)
        {
            // The index is cast to the mode, so a layer moved within the table would open another
            // one's menu.
            foreach (var (i, layer) in Layers.Index()) ShowButton(layer.Text, () => OpenLayer((EditMode)i));
            return;
        }

        ShowButton("返回", () => GoDeeper(-1), color: EditorParts.Blue);
        // A mode beyond the table yields a default entry here instead of an exception.
        _engine.Board.BringToFront(Layers.ElementAtOrDefault((int)_engine.Edit).Front);
        if (_engine.EditDepth == 1) ShowLayerMenu();
        else if (BrushKind.Of(_engine.Edit).FirstOrDefault(kind => kind.Number == _engine.DynamicEditIndexFirst) is { } kind)
            ShowVariants(kind);
    }

    /// <summary>
    /// Returns the drawing as an action, because pictures are queued and made in later frames, when
    /// the box's holder is passed in.
    /// </summary>
    private static Action<SceneObject> Arrow(int shape) => holder =>
    {
        var arrow = holder.AddImage("Arrow", null, 0, 0, 100, 100);
        arrow.Sprite =
            PieceLooks.TurnArrow(arrow.Object, FeatureBrushes.Shapes[shape].In, FeatureBrushes.Shapes[shape].Out, 0.8f);
        arrow.CatchesPointer = false;
    };

    private void GoDeeper(int by)
    {
        _engine.EditDepth += by;
        RefreshEditElementsByEditDepth();
    }

    /// <summary>
    /// The mode must be set before going deeper, since the redraw chooses the menu by it.
    /// </summary>
    private void OpenLayer(EditMode mode)
    {
        _engine.Edit = mode;
        GoDeeper(1);
    }

    private void ShowLayerMenu()
    {
        switch (_engine.Edit)
        {
            case EditMode.eTileEdit:
                // The position of a word is the number of its mode, so the words must keep the
                // order of TileEditMode.
                ShowWords(["设为可用", "设为不可用", "设为可穿透"], mode => _engine.SetTileEditorMode((TileEditMode)mode));
                break;
            case EditMode.eBorderEdit:
                ShowSides(SetKind);
                break;
            case EditMode.eTeleporterEdit:
                ShowBox("添加(对)", () => SetKind(1));
                break;
            case EditMode.eDyeRugEdit:
                // Colours go to the second index, unlike the other choices of this level, which
                // set the first.
                foreach (var color in Enumerable.Range(1, 7))
                    ShowBox("", () => _engine.DynamicEditIndexSecond = color,
                        at => at.Preview(AssetUtility.CreateDyeRug(new((ElementColor)color)), 100));
                break;
            case EditMode.eConveyorsEdit or EditMode.eRoadEdit:
                if (_engine.Edit == EditMode.eConveyorsEdit) ShowTunnelButtons();
                foreach (var shape in Enumerable.Range(0, FeatureBrushes.Shapes.Count))
                    ShowBox("", () => SetKind(shape), Arrow(shape));
                break;
            case EditMode.eCurtainEdit:
                ShowBox("", () => SetKind(1),
                    at => at.Preview(AssetUtility.CreateCurtain(new(new() { isOpen = true }, 0, 0))?.Object, 33));
                break;
            case EditMode.eGeneratorEdit:
                // Clears the choice in case there are no generators. Otherwise the first box at
                // once sets 1, as generators count from 1 and a cell's id of 0 shows none.
                SetKind(0);
                var generators = _engine.GetCurrentLevelConfig()?.seeds![0].itemGeneratorManager?.itemGenerators ?? [];
                foreach (var (i, generator) in generators.Index())
                    ShowBox(Panel_RulesSAComponent.NameOf(i, generator), () => SetKind(i + 1));
                break;
            default:
                // These are buttons, not boxes: the first box would be chosen while the menu is
                // built and would open its variants unasked.
                foreach (var kind in BrushKind.Of(_engine.Edit))
                    ShowButton(kind.Text, () => OpenKind(kind), at => kind.Preview(at, kind.Sample));
                break;
        }
    }

    private void SetKind(int number) => _engine.DynamicEditIndexFirst = number;

    private void OpenKind(BrushKind kind)
    {
        SetKind(kind.Number);
        GoDeeper(1);
    }

    private void ShowVariants(BrushKind kind)
    {
        // A kind without a count has FirstCount 0, so it gets no number button and its values stay
        // as they are.
        var count = _counts.GetValueOrDefault(kind, kind.FirstCount);
        if (count > 0)
            ShowButton("设定数值", () => Editor_PopUp_InputString.AskNumber($"设定{(ElementType)kind.Number}数值(1-99)", Accept));
        if (kind.HasSizes) ShowNote("R: 随机出现");
        foreach (var value in kind.Values.Select(value => value + count))
        {
            // The count is already part of the value: clock colour 3 with count 12 sends (3 << 16)
            // + 12 to the engine.
            var box = ShowBox(kind.LabelOf(value), () => _engine.DynamicEditIndexSecond = value, at => kind.Preview(at, value));
            if (kind.HasSizes) SetSideBySide(box);
        }

        bool Accept(int number)
        {
            // A refused number changes nothing. An accepted one rebuilds the menu, because the
            // boxes hold the old sums, and that selects the first variant again.
            if (number is < 1 or > 99) return false;
            _counts[kind] = number;
            RefreshEditElementsByEditDepth();
            return true;
        }
    }

    private void ShowTunnelButtons()
    {
        var readOut = ShowButton("", null, color: EditorParts.Slate).NameLabel();
        Read(true, _engine.GetConveroyIdList().LastOrDefault());
        // The ids are read at the click, so the question starts from the latest one and not from
        // that of the menu's opening.
        ShowButton("设置进口", () => Ask(true, _engine.ConveyorsInId));
        ShowButton("设置出口", () => Ask(false, _engine.ConveyorsOutId));

        void Read(bool isIn, int id) => readOut.Text = EditorTexts.Say(isIn ? "进:" : "出:") + id;

        void Ask(bool isIn, int before)
        {
            Read(isIn, before);
            Editor_PopUp_InputString.AskNumber("设定传送带ID(必须大于现有ID)", id =>
            {
                // With 4 before, 5 to 99 are accepted. Setting one end puts the other to 0, so the
                // engine holds an id for only one end at a time.
                if (id > 99 || id <= before) return false;
                (_engine.ConveyorsInId, _engine.ConveyorsOutId) = isIn ? (id, 0) : (0, id);
                Read(isIn, id);
                return true;
            });
        }
    }

    private void ShowErasers()
    {
        if (_engine.EraseDepth > 0)
        {
            ShowButton("返回", () => SetEraseDepth(0), color: EditorParts.Blue);
            ShowSides(side => _engine.EraserSide = side);
            return;
        }

        // The position in the table becomes the eraser's mode. The first is chosen during the
        // build, also on coming back from the sides, so it must not be the border, whose choice
        // redraws the menu from within.
        ShowWords(EraserLayers.Select(layer => layer.Text), mode =>
        {
            _engine.Board.RefreshLayerRootNodeZOrder();
            _engine.Board.BringToFront(EraserLayers[mode].Front);
            _engine.Eraser = (EraserMode)mode;
            if (_engine.Eraser == EraserMode.eEraserBorder) SetEraseDepth(1);
        });
    }

    private void SetEraseDepth(int depth)
    {
        _engine.EraseDepth = depth;
        RefreshEditElementsByEditDepth();
    }

    /// <summary>
    /// Passes 0 to 3 for up, down, left and right, to the border brush and its eraser alike.
    /// </summary>
    private void ShowSides(Action<int> chosen) => ShowWords(["上", "下", "左", "右"], chosen);

    private void ShowWords(IEnumerable<string> words, Action<int> chosen)
    {
        foreach (var (i, word) in words.Index()) ShowBox(word, () => chosen(i));
    }
}
