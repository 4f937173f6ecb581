namespace orvel.game;

/// <summary>Something that opens while people are near.</summary>
public abstract class MapDoor : Component
{
    /// <summary>Where it notices them.</summary>
    public required FloorTrigger trigger { get; init; }

    protected int LastCharactorsCount { get; set; }

    /// <summary>Somebody has come or gone.</summary>
    protected abstract void OnCountChanged(int count);

    protected override void OnUpdate(float delta)
    {
        if (!GameManager.Instance.IsActiveMapScene()) return;
        var count = 0;
        for (var i = 0; i < trigger.Inside.Count; i++) count += trigger.Inside[i].Tag == MapCharactorObject.Tag ? 1 : 0;
        if (count == LastCharactorsCount) return;
        LastCharactorsCount = count;
        OnCountChanged(count);
    }
}
