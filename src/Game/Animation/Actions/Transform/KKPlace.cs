/*
 * Does its work in StartAction, before the base class makes the state, so the object is already in
 * place when the caller gets the run back.
 */
namespace Velkit.Actions;

/// <summary>Puts an object somewhere the moment it starts.</summary>
public sealed class KKPlace(Vector3 pos, bool isWorld = false) : CustomActionInstant
{
    public KKPlace(int posX, int posY, int posZ)
        : this(new Vector3(posX, posY, posZ))
    {
    }

    public Vector3 Position { get; } = pos;

    public override CustomActionState StartAction(SceneObject? target)
    {
        // The existence check comes first in both branches; without an object, nothing is moved
        // but a state is still returned.
        if (target.Exists() && isWorld) target.Position = Position;
        else if (target.Exists()) target.LocalPosition = Position;
        return base.StartAction(target);
    }
}
