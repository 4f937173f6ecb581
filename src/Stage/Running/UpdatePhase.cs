namespace Stage;

/// <summary>When in a frame a component's update runs. The values stand in running order.</summary>
public enum UpdatePhase
{
    /// <summary>Managers, controllers, interface: everything that says nothing else.</summary>
    Game,

    /// <summary>The board engine.</summary>
    Board,

    /// <summary>Running actions and tweens.</summary>
    Actions,

    /// <summary>Flights along curves and paths.</summary>
    Curves,

    /// <summary>Skeletons, particles, trails.</summary>
    Animation,

    /// <summary>Cameras, after all late updates.</summary>
    Camera,
}

/// <summary>Says in which phase the updates of a component class run.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RunsInAttribute(UpdatePhase phase) : Attribute
{
    public UpdatePhase Phase { get; } = phase;
}
