namespace orvel.game;

/// <summary>Moves a figure as its own steps carry it: always straight ahead, so that it takes corners in a curve.</summary>
public sealed class CharacterMovement : Component
{
    private const string Walk = "Walk";

    /// <summary>Degrees. A sharper turn is made on the spot.</summary>
    private const float SharpTurn = 70;

    private const float DegreesASecond = 180;

    private SceneObject? _desitination;

    public required Figure figure { get; init; }

    public Walker walker => figure.Walker;

    public void MoveTo(SceneObject destination)
    {
        _desitination = destination;
        if (destination == Object) walker.Stop();
        else walker.WalkTo(HomePlan.FromWorld(destination.Position));
        figure.Play(Walk);
    }

    public bool IsDone() => !walker.IsWalking;

    /// <summary>From -180 to 180; above 0 where the way leads off to its right.</summary>
    public float GetAngleToDesiredForward() => Angles.Wrap(walker.DesiredFacing - walker.Facing);

    protected override void OnCreated() => figure.Loops = [Walk];

    protected override void OnUpdate(float delta)
    {
        if (_desitination == null) return;
        if (!IsDone())
        {
            var angle = GetAngleToDesiredForward();
            walker.Facing += Math.Abs(angle) > SharpTurn ? angle : Math.Clamp(angle, -DegreesASecond * delta, DegreesASecond * delta);
            walker.Stride(delta);
        }

        if (!IsDone()) return;
        walker.Facing = _desitination.OrNull()?.GetComponent<CutscenePoint>()?.Facing ?? walker.Facing;
        _desitination = null;
        figure.Play(Figure.Stand);
    }
}
