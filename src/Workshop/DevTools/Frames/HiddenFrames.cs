namespace orvel.game;

/// <summary>
/// Knows in which frames a stutter disturbs nobody: behind a closed curtain, and where a developer jumps to another place
/// in the game, as no player can.
/// </summary>
public sealed class HiddenFrames
{
    private long _jumped = -1;

    public static HiddenFrames Current => World.Current.Single<HiddenFrames>();

    public bool IsCovered => GameManager.IsSceneCovered;

    /// <summary>What the jump has changed comes in with this frame and the next two: an event begins only then.</summary>
    public bool IsJump => _jumped >= 0 && World.Current.Clock.Frame <= _jumped + 2;

    /// <summary>To be called by steps and cheats that change more at once than a player could.</summary>
    public void Jump() => _jumped = World.Current.Clock.Frame;
}
