/*
 * Draws the pages of rules for one generator and writes what is typed straight into its config.
 * Five pages hand their list to ShowRules, with functions that find a rule's piece, create a rule
 * and fill its row; the weights page uses a WeightList, and the carpet page has plain controls.
 * The parts go into _page, which must be empty beforehand. A missing default or queue config is
 * created by the first edit, a missing weight config as soon as its page is shown.
 */
namespace OrvelCore;

/// <content>The seven kinds of rules.</content>
public sealed partial class Panel_RulesSAComponent
{
    /// <summary>
    /// Height of the controls under the lists: a list 750 high around 5 ends at -370, and a key 56
    /// high around -424 begins at -396, which leaves 26 between them.
    /// </summary>
    private const float Foot = -424;

    /// <summary>
    /// A missing defaultConfig shows as an empty list, and the second argument creates it when the
    /// add key is clicked. With eachOnce the pieces that already have a rule are handed to the
    /// picker.
    /// </summary>
    private void ShowDefault(ItemGeneratorConfig generator) => ShowRules(
        generator.defaultConfig?.data ?? [], () => (generator.defaultConfig ??= new()).data, rule => rule.Element, piece =>
            (piece, new()),
        (row, rule) => row
            .Number("IF_MaxLimit_Default", "棋盘上限", rule.Limits.maxLimit, value => rule.Limits.maxLimit = value)
            .Number("IF_MaxSpawnPerRound_Default", "每步上限", rule.Limits.maxSpawnPerRound,
                value => rule.Limits.maxSpawnPerRound = value)
            .Number("IF_MaxSpawnTotal_Default", "总数上限", rule.Limits.maxSpawnTotal, value => rule.Limits.maxSpawnTotal = value)
            .Number("IF_ReductionRate_Default", "达成后比例", rule.Limits.reductionRate, value => rule.Limits.reductionRate = value),
        eachOnce: true);

    private void ShowElim(ItemGeneratorConfig generator) => ShowRules(
        generator.elimConfigs, null, rule => rule.element, piece => new() { element = piece }, (row, rule) => row
            .Number("IF_Eilm_MaxOnBoard", "棋盘上限", rule.maxOnBoard, value => rule.maxOnBoard = value)
            .Number("IF_Eilm_MaxSpawnPerRound", "每步上限", rule.maxGenePerRound, value => rule.maxGenePerRound = value)
            .Number("IF_Eilm_MaxSpawnTotal", "总数上限", rule.maxGeneTotal, value => rule.maxGeneTotal = value)
            .Switch("TL_Eilm_ContinueEilmStop", "连消停止", rule.continuesElimStop, on => rule.continuesElimStop = on));

    private void ShowKeep(ItemGeneratorConfig generator) => ShowRules(
        generator.keepConfigs, null, rule => rule.element, piece => new() { element = piece }, (row, rule) => row
            .Number("IF_Keep_MinOnBoard", "棋盘下限", rule.minOnBoard, value => rule.minOnBoard = value)
            .Number("IF_Keep_MaxOnBoard", "棋盘上限", rule.maxOnBoard, value => rule.maxOnBoard = value)
            .Number("IF_Keep_StartSpawn", "间隔元素数", rule.startSpawn, value => rule.startSpawn = value)
            .Numbers("IF_Keep_ExpectedMoves", "预期剩余步数", rule.expectedMoves, values => rule.expectedMoves = values));

    /// <summary>
    /// Five controls are as many as a row holds: the slot of the fifth ends at 326, and the key for
    /// moving up begins at 347. Numbers returns nothing, so it has to close the chain.
    /// </summary>
    private void ShowRounds(ItemGeneratorConfig generator) => ShowRules(
        generator.roundConfigs, null, rule => rule.element, piece => new() { element = piece }, (row, rule) => row
            .Number("IF_MaxSpawnPerRound_RoundBased", "每步上限", rule.maxGenePerRound, value => rule.maxGenePerRound = value)
            .Number("IF_MaxSpawnTotal_RoundBased", "总数上限", rule.maxGeneTotal, value => rule.maxGeneTotal = value)
            .Number("IF_MinInterval_RoundBased", "最小间隔", rule.minInterval, value => rule.minInterval = value)
            .Number("IF_MaxInterval_RoundBased", "最大间隔", rule.maxInterval, value => rule.maxInterval = value)
            .Numbers("IF_InitCountDown_RoundBased", "首次出现", rule.initCountDown, values => rule.initCountDown = values));

    /// <summary>Typing a count or adding a piece gives a generator its queue.</summary>
    private void ShowQueue(ItemGeneratorConfig generator)
    {
        _page.AddWords("Caption", "循环次数", -570, Foot, 200);
        // Reads 0 while there is no queue, and the first valid count creates one.
        var cycles = _page.AddNumber(
            "IF_CycleTimes", generator.presetQueueConfig?.cycleTimes ?? 0, -390, Foot, 140,
            times => (generator.presetQueueConfig ??= new()).cycleTimes = times, "1");
        // The entries are the pieces themselves, so rows get no controls but their keys, and a
        // piece may stand in the queue more than once.
        ShowRules(generator.presetQueueConfig?.elements ?? [], Queue, piece => piece, piece => piece, null);

        List<ElementConfig> Queue()
        {
            // Setting the text is what creates the queue: it relies on the handler of the cycles
            // field, which stores 1 and makes the config. Without it the next line would meet
            // null.
            if (generator.presetQueueConfig == null) cycles.Text = "1";
            return generator.presetQueueConfig!.elements;
        }
    }

    /// <summary>Only the first switch is the generator's own; the rest holds for the level.</summary>
    private void ShowCarpet(ItemGeneratorConfig generator)
    {
        var manager = Seed.itemGeneratorManager!;
        var panel = _page.AddPlate("GP_GeneRedCarpetRollsSetting", 0, 5, 1360, 750, EditorParts.Sunk);
        panel.AddChoice(
            "TG_GeneRedCarpetRolls", "生成地毯卷", 0, 90, 620, generator.GeneRedCarpetRolls, on => generator.GeneRedCarpetRolls = on);
        panel.AddWords("Caption", "本关地毯下限", -80, 0, 460, 26, Alignment.MiddleLeft);
        panel.AddNumber(
            "IF_MinRedCapetOnBoard", manager.MinRedCarpetOnBoard, 240, 0, 140, value => manager.MinRedCarpetOnBoard = value, "0");
        panel.AddChoice(
            "TG_ContinuesRedCarpetRollsStop", "本关目标足够后停止", 0, -70, 620, manager.ContinuesRedCarpetRollsStop,
            on => manager.ContinuesRedCarpetRollsStop = on);
    }

    private void ShowWeights(ItemGeneratorConfig generator)
    {
        // Showing the page is enough to give the generator a config, because the WeightList needs
        // a lasting list to add to.
        var own = generator.weightConfig ??= new();
        // Two modes are told apart by one switch, so a mode other than USE_SELF_MODE shows as off.
        _page.AddChoice(
            "TL_OverrideMode", "仅用自身权重", -520, Foot, 320, own.mode == GeneratorWeightedItems.USE_SELF_MODE,
            on => own.mode = on ? GeneratorWeightedItems.USE_SELF_MODE : GeneratorWeightedItems.OVERRIDE_MODE);
        new WeightList(_page.AddList("SV_GeneratorWeights", 0, 5, 1360, 750, 2, RuleRows.Height), own.weights, isOfLevel: false)
            .Show(_page.AddKey("BTN_AddItemGeneratorWeight", "添加", 0, Foot, 250, null, EditorParts.Blue));
    }

    /// <param name="rules">What there is to show.</param>
    /// <param name="ensure">Gives the generator the list where it may have none yet.</param>
    /// <param name="pieceOf">The piece that a rule is about.</param>
    /// <param name="create">A new rule for a piece.</param>
    /// <param name="fill">Puts a rule's controls into its row.</param>
    /// <param name="eachOnce">No piece gets two rules.</param>
    private void ShowRules<T>(
        List<T> rules, Func<List<T>>? ensure, Func<T, ElementConfig> pieceOf, Func<ElementConfig, T> create,
        Action<RuleRows, T>? fill, bool eachOnce = false)
    {
        var list = _page.AddList("SV_Rules", 0, 5, 1360, 750, 1, RuleRows.Height);
        RuleRows.Show(list, rules, pieceOf, fill);
        _page.AddKey("BTN_AddRule", "添加", 0, Foot, 250, null, EditorParts.Blue).Clicked += () =>
        {
            // Swaps the temporary empty list for the one in the config. Without a defaultConfig,
            // for instance, rules starts as a fresh list, and a piece added there would be lost;
            // after ensure it is defaultConfig.data, which Add then extends, as both closures
            // share the variable. Pages without ensure keep their list.
            rules = ensure?.Invoke() ?? rules;
            // The used pieces are taken from the list at the click, so rules added or deleted
            // since the page was drawn count.
            Editor_PopUp_SelectSpineGraphicItem.PickPiece(Add, eachOnce ? rules.Select(pieceOf) : []);
        };

        void Add(ElementConfig piece)
        {
            rules.Add(create(piece));
            // The rows are all drawn anew, because the former last row had its key for moving down
            // switched off.
            RuleRows.Show(list, rules, pieceOf, fill);
            list.ScrollToEnd();
        }
    }
}
