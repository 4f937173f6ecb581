namespace orvel.game;

/// <summary>An older list of the running player's purchases. The game adds nothing to it; saves that hold one keep it.</summary>
public sealed class PurchaseDataManager
{
    private readonly List<PurchaseHostoryItem> _purchaseHostory = [];

    public static PurchaseDataManager Current => World.Current.Single<PurchaseDataManager>();

    public void RecordPurchase(PurchaseHostoryItem item) => _purchaseHostory.Add(item);

    public IReadOnlyList<PurchaseHostoryItem> GetPurchaseHostory() => _purchaseHostory;

    public void Reset() => _purchaseHostory.Clear();

    public CustomJSONObject SerializeToJson() => _purchaseHostory.WriteList(item => item.SerializeToJson());

    /// <summary>Nothing leaves the list as it is.</summary>
    public void DeserializeFromJson(CustomJSONObject? json)
    {
        if (json is null) return;
        Reset();
        _purchaseHostory.AddRange((json.list ?? []).OfType<CustomJSONObject>().Select(PurchaseHostoryItem.DeserializeFromJson));
    }
}
