namespace orvel.game;

/// <summary>Lists every figure below it with the shapes that it can take, which here are its skins.</summary>
public sealed class Test : Component
{
    protected override void OnFirstFrame()
    {
        Log.Warning("hello");
        Log.Warning(string.Concat(Object.GetComponentsInChildren<SkeletonRenderer>()
            .Select(figure => $"{figure.Object.Name}\n{string.Concat(figure.Skins.Select(skin => $"    {skin.Name}\n"))}")));
    }
}
