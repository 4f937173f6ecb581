/*
 * Passes notices from the board on to the rules of all generators. Listen binds the handlers and
 * OnDestroy unbinds the same ones, with _isListening keeping the two in step. A handler that needs
 * a value ignores the notice if the value has another type. A new notice needs its line in both
 * Listen and OnDestroy, or its handler stays bound.
 */
namespace orvel.game;

/// <summary>What the rules of the generators hear of the board.</summary>
public sealed partial class ItemGeneratorManager
{
    private const string SwitchMatch = "OnSwitchMatch";
    private const string StartSideEliminate = "OnStartSideEliminate";
    private const string GridStable = "OnGridStable";

    /// <summary>
    /// True only between a successful Listen and OnDestroy.
    /// </summary>
    private bool _isListening;

    /// <summary>
    /// Evaluated anew at each use, in the order of the generators.
    /// </summary>
    private IEnumerable<GenerateCondition> Conditions => _itemGenerators.SelectMany(generator => generator.Conditions);

    /// <summary>Stops listening.</summary>
    public void OnDestroy()
    {
        // Covers a second call, and a manager that never began to listen.
        if (!_isListening) return;
        _isListening = false;
        ModelBinder.UnbindProp(SwitchMatch, OnSwitchMatch);
        ModelBinder.UnbindProp(StartSideEliminate, OnStartSideEliminate);
        ModelBinder.UnbindProp(GridStable, OnGridStable);
        ModelBinder.UnbindProp(nameof(ModelPropKey.SuccessfulSwitch), OnSuccessfulSwitch);
        ModelBinder.UnbindProp(nameof(ModelPropKey.LevelTargetSatisfied), OnLevelTargetSatisfied);
        EventManager.UnregisterEvent(LevelModel.MOVES_LESSTHAN_CLOCK, OnMovesLessThanClock);
    }

    /// <summary>Without a running world there is nobody to listen to.</summary>
    private void Listen()
    {
        if (World.CurrentOrNull == null) return;
        _isListening = true;
        ModelBinder.BindProp(SwitchMatch, OnSwitchMatch);
        ModelBinder.BindProp(StartSideEliminate, OnStartSideEliminate);
        ModelBinder.BindProp(GridStable, OnGridStable);
        ModelBinder.BindProp(nameof(ModelPropKey.SuccessfulSwitch), OnSuccessfulSwitch);
        ModelBinder.BindProp(nameof(ModelPropKey.LevelTargetSatisfied), OnLevelTargetSatisfied);
        EventManager.RegisterEvent(LevelModel.MOVES_LESSTHAN_CLOCK, OnMovesLessThanClock);
    }

    private void OnSwitchMatch(object? value)
    {
        if (value is not IEnumerable<MatchInfo> matches) return;
        foreach (var match in matches)
        {
            // Rules hear of each match separately: two matches and three rules make six calls.
            foreach (var condition in Conditions) condition.OnSwitchMatch(match.matchCells);
        }
    }

    private void OnStartSideEliminate(object? value)
    {
        if (value is not IEnumerable<CellModel> cells) return;
        // Unlike matches, the cells go to each rule as one whole sequence, which may therefore be
        // walked once per rule.
        foreach (var condition in Conditions) condition.OnStartSideEliminate(cells);
    }

    private void OnGridStable(object? value)
    {
        foreach (var condition in Conditions) condition.OnGridStable();
    }

    private void OnSuccessfulSwitch(object? value)
    {
        // The multi-drop mode hears of the switch before the rules do.
        multiDropMode?.OnSuccessfulSwitch();
        foreach (var condition in Conditions) condition.OnSuccessfulSwitch();
    }

    private void OnLevelTargetSatisfied(object? value)
    {
        if (value is not TargetModel target) return;
        foreach (var condition in Conditions) condition.OnLevelTargetSatisfied(target);
    }

    private void OnMovesLessThanClock()
    {
        foreach (var condition in Conditions) condition.OnMovesLessThanClock();
    }
}
