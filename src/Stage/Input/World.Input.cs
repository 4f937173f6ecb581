namespace Stage;

/// <content>What the player does.</content>
public sealed partial class World
{
    private InputState? input;

    public InputState Input => input ??= new InputState(this);

    partial void StepInput() => Input.Step();
}
