/*
 * Lets the user choose a generator and a kind of rules, and draws the page for that pair. The
 * choice lives in CurrentSelectIGC and _showPage; changing either ends in
 * RefreshByItemGeneratorConfig, which empties _page and runs the page's method on the generator.
 * InitWithLevelEditorEngine must come first, and runs again after a generator is added or deleted,
 * which goes back to the first generator and the default page.
 */
namespace OrvelCore;

/// <summary>The generators of the level. The chosen one shows its rules, a page for each kind.</summary>
public sealed partial class Panel_RulesSAComponent : Component
{
    private LevelEditorEngine _engine = null!;
    private SceneObject _page = null!;
    /// <summary>
    /// Kept apart from the generator, so that choosing another generator stays on the same kind of
    /// rules.
    /// </summary>
    private Action<ItemGeneratorConfig>? _showPage;

    public ItemGeneratorConfig? CurrentSelectIGC { get; private set; }

    private SeedConfig Seed => _engine.GetCurrentLevelConfig()!.seeds![0];

    private List<ItemGeneratorConfig> Generators => Seed.itemGeneratorManager!.itemGenerators;

    /// <summary>Cells name a generator by its place in the list, whatever its id.</summary>
    public static string NameOf(int index, ItemGeneratorConfig generator) => $"{index + 1}: {generator.generatorID}";

    public void InitWithLevelEditorEngine(LevelEditorEngine engine)
    {
        _engine = engine;
        // Needed because the panel rebuilds itself through this method, and the old controls would
        // otherwise stay beneath the new.
        Object.RemoveAllChildren();
        _page = Object.AddBox("Rules", 150);
        var list = Object.AddList("RT_AddItemGeneratorSelectotNode", -690, 277, 280, 206, 3, EditorParts.Line);
        foreach (var (i, generator) in Generators.Index())
            list.AddOption($"CB_ItemGeneratorIndex{i + 1}", NameOf(i, generator), 0, 0, 86, i == 0,
                () => RefreshByItemGeneratorConfig(generator));
        Object.AddKey("BTN_AddItemGeneratorSelector", "添加", -762, 136, 136, AskForId, EditorParts.Blue);
        Object.AddKey("BTN_DeleteItemGeneratorSelector", "删除", -618, 136, 136, AskToDelete, EditorParts.Red);

        (string Name, string Text, Action<ItemGeneratorConfig> Show)[] pages =
        [
            ("Default", "默认规则", ShowDefault), ("Eilm", "消除规则", ShowElim), ("Keep", "保持规则", ShowKeep),
            ("PresetQueue", "预设队列", ShowQueue), ("RoundBased", "回合规则", ShowRounds), ("RedCarpetRolls", "地毯卷元素", ShowCarpet),
            ("Weights", "掉落权重", ShowWeights),
        ];
        // Has to match the first entry of pages, whose tab starts switched on.
        _showPage = ShowDefault;
        CurrentSelectIGC = null;
        // Tabs exist only where there is a generator, so their handler can count on
        // CurrentSelectIGC.
        if (Generators.Count == 0) return;
        var tabs = Object.AddBox("Kinds", -690);
        foreach (var (i, page) in pages.Index())
        {
            tabs.AddOption("CB_" + page.Name, page.Text, 0, 42 - (i * 64), 280, i == 0, () =>
            {
                _showPage = page.Show;
                RefreshByItemGeneratorConfig(CurrentSelectIGC!);
            });
        }

        // Options are switched on silently while they are built, which calls no handler, so the
        // first page is drawn here.
        RefreshByItemGeneratorConfig(Generators[0]);
    }

    private void RefreshByItemGeneratorConfig(ItemGeneratorConfig generator)
    {
        CurrentSelectIGC = generator;
        _page.RemoveAllChildren();
        _showPage!(generator);
    }

    private void AskForId()
    {
        var box = EditorPopUp.Open<Editor_PopUp_InputString>();
        box.InitWith("请填写新增规则组ID", "...", InputField.Content.WholeNumber, "确定", "取消", Add, _ => box.Dismiss());

        void Add(string text)
        {
            // Text that is no int, or an id already taken, returns before Dismiss and leaves the
            // input box for another try.
            if (!int.TryParse(text, out var id) || Generators.Exists(other => other.generatorID == id))
            {
                Editor_PopUp_MessageBox.Tell("提示", "无效规则组ID");
                return;
            }

            Generators.Add(new() { generatorID = id, defaultConfig = new() });
            InitWithLevelEditorEngine(_engine);
            box.Dismiss();
        }
    }

    private void AskToDelete()
    {
        if (CurrentSelectIGC is not { } generator) return;
        Editor_PopUp_MessageBox.Ask("提示", "删除此规则组及其格子标记?", () =>
        {
            // The place is looked up before the removal, as it could not be found afterwards.
            // Cells count from 1, so the generator at index 0 is forgotten as 1.
            var index = Generators.IndexOf(generator);
            Generators.RemoveAt(index);
            foreach (var grid in Seed.grids) new Erasers(grid).ForgetGenerator(index + 1);

            // An id that told its generator's place goes on telling it, as the level check wants.
            for (var i = index; i < Generators.Count; i++)
            {
                // Deleting the first of the ids 1, 2, 3 leaves 2, 3, which become 1, 2. Going
                // upwards matters, as 3 can turn into 2 only once 2 has become 1. From 1, 7, 3 the
                // 7 stays, and 3 becomes 2.
                if (Generators[i].generatorID == i + 2 && !Generators.Exists(other => other.generatorID == i + 1))
                    Generators[i].generatorID--;
            }

            _engine.Board.Refresh();
            InitWithLevelEditorEngine(_engine);
        });
    }
}
