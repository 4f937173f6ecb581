/*
 * Builds the world's input state on first use and steps it.
 */
namespace Stage;

/// <content>What the player does.</content>
public sealed partial class World
{
    private InputState? _input;

    public InputState Input => _input ??= new InputState(this);

    partial void StepInput() => Input.Step();
}
