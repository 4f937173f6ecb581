namespace orvel.game;

/// <summary>Lets every flight below it fly its own object, and stay when it is over.</summary>
public sealed class CurveTemplateTest : Component
{
    public IReadOnlyList<CurveTemplate> acts { get; private set; } = [];

    protected override void OnFirstFrame()
    {
        acts = [.. Object.GetComponentsInChildren<CurveTemplate>()];
        foreach (var act in acts)
        {
            act.target = act.Object;
            act.info.autoDestroy = false;
        }
    }
}
