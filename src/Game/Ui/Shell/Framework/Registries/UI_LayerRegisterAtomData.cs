namespace OrvelCore;

/// <summary>A layer of windows.</summary>
/// <param name="registName_">Its name.</param>
/// <param name="description_">A note for authors.</param>
/// <param name="order_">Where its windows lie between boxes, tutorials and notices; see <see cref="UIOrder"/>.</param>
public sealed record UI_LayerRegisterAtomData(string registName_, string description_, int order_);
