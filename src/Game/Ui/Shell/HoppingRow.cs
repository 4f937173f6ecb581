namespace OrvelCore;

/// <summary>Its children hop one after the other, again and again: something is being done.</summary>
public sealed class HoppingRow : Component
{
    private const float Gap = 0.09f;
    private const float Round = 0.95f;

    private Curve hop = Curve.None;
    private float time;

    protected override void OnCreated() => hop = AssetStore.Current.Curves("title")["hop"];

    protected override void OnUpdate(float delta)
    {
        time += delta;
        for (var i = 0; i < Object.Children.Count; i++)
        {
            var since = time - (i * Gap);
            var height = since < 0 ? 0 : hop.At(since % Round);
            var child = Object.Children[i];
            child.LocalPosition = child.LocalPosition with { Y = height * 2 };
            child.LocalScale = new(1 - (height * 0.003f), 1 + (height * 0.004f), 1);
        }
    }
}
