/*
 * Passes a stored object, not the run's target, to its delegate; both properties are read when the
 * call fires, not when the run starts.
 */
namespace Velkit.Actions;

/// <summary>Calls back with any object.</summary>
public sealed class VaxoCallFuncO(Action<object?>? callFunctionO = null, object? @object = null) : VaxoCallFunc
{
    public Action<object?>? CallFunctionO { get; set; } = callFunctionO;

    public object? Object { get; set; } = @object;

    protected override void Execute(SceneObject? target) => CallFunctionO?.Invoke(Object);
}
