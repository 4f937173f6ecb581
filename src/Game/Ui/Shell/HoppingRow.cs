namespace OrvelCore;

/// <summary>Its children hop one after the other, again and again.</summary>
public sealed class HoppingRow : Component
{
    private Curve _hop = Curve.None;
    private (Vector3 Place, Vector3 Size)[] _rest = [];
    private float _time;

    /// <summary>Seconds from one child's hop to the next one's.</summary>
    public float Gap { get; set; } = 0.09f;

    /// <summary>Seconds until a child hops again.</summary>
    public float Round { get; set; } = 0.95f;

    /// <summary>Seconds until the first hop.</summary>
    public float Delay { get; set; }

    protected override void OnCreated()
    {
        _hop = AssetStore.Current.Curves("title")["hop"];
        _rest = [.. Object.Children.Select(child => (child.LocalPosition, child.LocalScale))];
    }

    protected override void OnUpdate(float delta)
    {
        _time += delta;
        for (var i = 0; i < _rest.Length; i++)
        {
            var since = _time - Delay - (i * Gap);
            var height = since < 0 ? 0 : _hop.At(since % Round);
            Object.Children[i].LocalPosition = _rest[i].Place + new Vector3(0, height * 2, 0);
            Object.Children[i].LocalScale = _rest[i].Size * new Vector3(1 - (height * 0.003f), 1 + (height * 0.004f), 1);
        }
    }
}
