/*
 * Turns calls on a scene object or component into calls on the one CustomActionManager, which
 * holds and steps the runs. Several actions are first wrapped into one sequence or repeat, so the
 * caller gets a single state to stop them by. Methods that return something give null without a
 * manager.
 */
namespace Velkit.Actions;

/// <summary>
/// Runs, finds and stops actions on scene objects. Without a manager, once the program ends, all of it does nothing.
/// </summary>
public static partial class CustomActionExtension
{
    /// <summary>
    /// Tells whether the object exists, not whether an action runs on it.
    /// </summary>
    public static bool IsRunning(this SceneObject? target) => target.Exists();

    /// <summary>
    /// An object that doesn't exist gets a paused entry if it has none yet, so its run isn't
    /// stepped before the manager's next pass drops it.
    /// </summary>
    public static CustomActionState? RunAction(this SceneObject target, CustomAction action) =>
        Manager?.AddAction(action, target, !target.IsRunning());

    public static CustomActionState? RunAction(this Component target, CustomAction action) => target.Object.RunAction(action);

    /// <summary>Runs the actions one after the other; a single one by itself.</summary>
    public static CustomActionState? RunActions(this SceneObject target, params KKFiniteTimeAction[] actions) =>
        target.RunAction(actions.Length == 1 ? actions[0] : new KKSequence(actions));

    public static CustomActionState? RunActions(this Component? beh, params KKFiniteTimeAction[] actions) =>
        beh.Exists() ? beh.Object.RunActions(actions) : null;

    public static void AddAction(this SceneObject target, CustomAction action, bool paused) =>
        Manager?.AddAction(action, target, paused);

    /// <summary>
    /// Wraps even a single action into a sequence, unlike RunActions, so the tag of that action
    /// isn't found on the run.
    /// </summary>
    public static void AddActions(this SceneObject target, bool paused, params KKFiniteTimeAction[] actions) =>
        Manager?.AddAction(new KKSequence(actions), target, paused);

    public static CustomActionState? Repeat(this SceneObject target, uint times, params KKFiniteTimeAction[] actions) =>
        target.RunAction(new KKRepeat(new KKSequence(actions), times));

    public static CustomActionState? Repeat(this SceneObject target, uint times, KKFiniteTimeAction action) =>
        target.RunAction(new KKRepeat(action, times));

    public static CustomActionState? RepeatForever(this SceneObject target, params KKFiniteTimeAction[] actions) =>
        target.RunAction(new KKRepeatForever(actions));

    /// <summary>
    /// Lookups compare the tag of the outermost action, so it is copied to the wrapper: an action
    /// tagged 7 can still be stopped by 7 while it repeats.
    /// </summary>
    public static CustomActionState? RepeatForever(this SceneObject target, KKFiniteTimeAction action) =>
        target.RunAction(new KKRepeatForever(action) { Tag = action.Tag });

    /// <summary>
    /// The runs are dropped without their Stop, so a CCBlink cut short in its hidden half leaves
    /// the object hidden.
    /// </summary>
    public static void StopAllActions(this SceneObject? target) => Manager?.RemoveAllActionsFromTarget(target);

    public static void StopAllActions(this Component? target) => Manager?.RemoveAllActionsFromTarget(target?.Object);

    /// <summary>
    /// The manager finds the run by the state's own OriginalTarget; the object given here has no
    /// influence.
    /// </summary>
    public static void StopAction(this SceneObject? target, CustomActionState? actionState) => Manager?.RemoveAction(actionState);

    public static void StopAction(this Component? target, CustomActionState? actionState) => Manager?.RemoveAction(actionState);

    public static void StopAction(this SceneObject target, int tag) => Manager?.RemoveAction(tag, target);

    public static void StopAction(this Component target, int tag) => Manager?.RemoveAction(tag, target.Object);

    public static CustomAction? GetAction(this SceneObject target, int tag) => Manager?.GetAction(tag, target);

    public static CustomActionState? GetActionState(this SceneObject target, int tag) => Manager?.GetActionState(tag, target);

    /// <summary>
    /// Looked up at each call, so the callers' null checks notice when the manager is gone.
    /// </summary>
    private static CustomActionManager? Manager => CustomActionManager.Instance.OrNull();
}
