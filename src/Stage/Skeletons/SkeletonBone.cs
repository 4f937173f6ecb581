namespace Stage;

/// <summary>A bone as it stands when nothing plays. All lengths of skeletons are pixels, 100 to a world unit.</summary>
/// <param name="Name">How animations call it.</param>
/// <param name="Parent">The index of the bone it hangs on; -1 for none.</param>
/// <param name="Rest">Its place on its parent.</param>
/// <param name="Ignores">What it does not take over from its parent.</param>
public sealed record SkeletonBone(string Name, int Parent, BonePose Rest, BoneIgnores Ignores);
