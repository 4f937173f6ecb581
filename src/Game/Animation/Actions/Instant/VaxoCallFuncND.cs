namespace Velkit.Actions;

/// <summary>Calls back with the object that the action runs on and a piece of data.</summary>
public sealed class VaxoCallFuncND(Action<SceneObject?, object?> callFunctionND, object? data) : VaxoCallFunc
{
    public Action<SceneObject?, object?> CallFunctionND { get; } = callFunctionND;

    public object? Data { get; } = data;

    protected override void Execute(SceneObject? target) => CallFunctionND(target, Data);
}
