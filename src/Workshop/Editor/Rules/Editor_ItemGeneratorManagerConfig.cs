/*
 * Builds the pop-up that edits what a level spawns, working on the generator manager of the first
 * seed. Two options share one page box: one draws the level's weights, the other the rules panel,
 * and both empty the box first. Changes go straight into the level's config objects.
 */
namespace OrvelCore;

/// <summary>What falls in the level: the weights of all generators on one page, the rules of each on the other.</summary>
public sealed class Editor_ItemGeneratorManagerConfig : EditorPopUp
{
    public void InitWithLevelEditorEngine(LevelEditorEngine engine)
    {
        // The rules panel reads this manager without a null check, so it has to exist before that
        // page opens.
        var manager = engine.GetCurrentLevelConfig()!.seeds![0].itemGeneratorManager ??= new();
        SetTitle("生成规则");
        var page = Panel_Main.AddBox("Page");
        Panel_Main.AddOption("CB_WeightedItems", "掉落权重", -710, 430, 240, true, ShowWeights);
        Panel_Main.AddOption("CB_ItemGenerators", "规则组", -460, 430, 240, false, () =>
        {
            page.RemoveAllChildren();
            page.AddBox("Panel_Rules").AddComponent<Panel_RulesSAComponent>().InitWithLevelEditorEngine(engine);
        });
        Panel_Main.AddKey("BTN_Close", "关闭", 730, 430, 200, Dismiss, EditorParts.Green);
        engine.InNextFrame(() =>
        {
            if (!IsDestroyed && page.Children.Count == 0) ShowWeights();
        });

        void ShowWeights()
        {
            page.RemoveAllChildren();
            new WeightList(
                page.AddList("SV_Weight", 0, 5, 1660, 750, 3, RuleRows.Height), manager.weightedItems.weights, isOfLevel: true)
                .Show(page.AddKey("BTN_AddWeight", "添加", 0, Foot, 250, null, EditorParts.Blue));
        }
    }
}
