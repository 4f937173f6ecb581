namespace orvel.game;

/// <summary>Hangs its actor on another, so that it goes along from where it is now.</summary>
public sealed class SetTransformParent : TimelineItem
{
    private SceneObject? _parent;

    /// <summary>The actor that carries it.</summary>
    public string item { get; set; } = "";

    public override void Initialize() => _parent = item.Length == 0 ? null : Timeline.FindActor(item);

    public override void Trigger()
    {
        if (Actor.Exists() && _parent.Exists()) Actor.SetParent(_parent, true);
    }
}
