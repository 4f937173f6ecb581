namespace Stage;

/// <summary>A place for a picture on a bone. Slots are drawn in their order, from back to front.</summary>
/// <param name="Name">How skins and animations call it.</param>
/// <param name="Bone">The index of its bone.</param>
/// <param name="Shows">Which picture of the skin it shows at rest; null for none.</param>
/// <param name="Color">Multiplies the picture.</param>
/// <param name="Additive">True adds light instead of covering.</param>
/// <param name="BendsTo">The bone that the upper edge of its pictures follows; -1 where they are stiff.</param>
public sealed record SkeletonSlot(string Name, int Bone, string? Shows, Color Color, bool Additive, int BendsTo);
