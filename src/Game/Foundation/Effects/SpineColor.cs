namespace orvel.game;

/// <summary>Tints the skeleton of its object for as long as it is enabled.</summary>
public sealed class SpineColor : Component
{
    public Color color
    {
        get;
        set
        {
            field = value;
            if (IsLive) Apply(value);
        }
    } = Color.White;

    public void Apply(Color tint) => GetComponent<SkeletonRenderer>()?.Tint = tint;

    protected override void OnEnabled() => Apply(color);

    protected override void OnDisabled() => Apply(Color.White);
}
