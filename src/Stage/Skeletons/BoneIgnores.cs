namespace Stage;

/// <summary>What a bone does not take over from its parent: a shadow on the ground ignores turns, for example.</summary>
[Flags]
public enum BoneIgnores
{
    Nothing = 0,
    Angle = 1,
    Size = 2,
}
