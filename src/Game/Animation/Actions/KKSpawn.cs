/*
 * Holds exactly two actions, both passed through KKParallel.Lengthen with the longer duration, so
 * one progress value can drive the pair. Longer lists become nested pairs, and KKSpawnState runs
 * each pair.
 */
namespace Velkit.Actions;

/// <summary>Plays actions side by side. It lasts as long as the longest; the others wait at their end.</summary>
public sealed class KKSpawn : KKFiniteTimeAction
{
    public KKSpawn(KKFiniteTimeAction action1, KKFiniteTimeAction action2)
        : base(Math.Max(action1.Duration, action2.Duration))
    {
        // Duration is already the larger of the two here, because the base constructor has run.
        ActionOne = KKParallel.Lengthen(action1, Duration);
        ActionTwo = KKParallel.Lengthen(action2, Duration);
    }

    public KKSpawn(params KKFiniteTimeAction[] actions)
        : this(FirstOf(actions), actions.Length == 1 ? new VaxoExtraAction() : actions[^1])
    {
    }

    public KKFiniteTimeAction ActionOne { get; }

    public KKFiniteTimeAction ActionTwo { get; }

    public override CustomActionState StartAction(SceneObject? target) => new KKSpawnState(this, target);

    public override KKFiniteTimeAction Reverse() => new KKSpawn(ActionOne.Reverse(), ActionTwo.Reverse());

    private static KKFiniteTimeAction FirstOf(KKFiniteTimeAction[] actions)
    {
        // Runs before the last element is read in the constructor call, so an empty list ends in
        // this exception and not in an index error.
        if (actions.Length == 0) throw new ArgumentException("A spawn needs at least one action.", nameof(actions));
        var first = actions[0];
        // Stops short of the last action, which becomes the second half: a, b, c, d gives ((a, b),
        // c), d.
        for (var i = 1; i < actions.Length - 1; i++) first = new KKSpawn(first, actions[i]);
        return first;
    }
}
