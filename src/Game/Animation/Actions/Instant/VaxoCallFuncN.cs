namespace Velkit.Actions;

/// <summary>Calls back with the object that the action runs on.</summary>
public sealed class VaxoCallFuncN(Action<SceneObject?>? callFunctionN = null) : VaxoCallFunc
{
    public Action<SceneObject?>? CallFunctionN { get; set; } = callFunctionN;

    protected override void Execute(SceneObject? target) => CallFunctionN?.Invoke(target);
}
