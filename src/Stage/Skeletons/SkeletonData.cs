using System.Numerics;

namespace Stage;

/// <summary>
/// A skeleton as its file describes it: bones, slots, skins and animations. Nothing in it changes, so everybody shares it.
/// </summary>
public sealed class SkeletonData
{
    internal SkeletonData(
        string name,
        SkeletonBone[] bones,
        SkeletonSlot[] slots,
        int[] order,
        IReadOnlyList<SkeletonSkin> skins,
        Dictionary<string, SkeletonAnimation> animations)
    {
        Name = name;
        Bones = bones;
        Slots = slots;
        Order = order;
        Rests = [.. bones.Select(bone => bone.Rest)];
        var rest = new SkeletonPose(this);
        rest.Rest([.. slots.Select(slot => slot.Shows)]);
        rest.PlaceBones();
        RestPlaces = rest.Places.ToArray();
        FromRest = [.. RestPlaces.Select(place => Matrix3x2.Invert(place, out var back) ? back : Matrix3x2.Identity)];
        Skins = skins;
        Animations = animations;
    }

    public string Name { get; }

    /// <summary>Parents stand before their children.</summary>
    public IReadOnlyList<SkeletonBone> Bones { get; }

    public IReadOnlyList<SkeletonSlot> Slots { get; }

    /// <summary>The first is "default": its pictures show wherever the worn skin has none.</summary>
    public IReadOnlyList<SkeletonSkin> Skins { get; }

    public IReadOnlyDictionary<string, SkeletonAnimation> Animations { get; }

    /// <summary>The indices of the slots from back to front.</summary>
    internal int[] Order { get; }

    internal BonePose[] Rests { get; }

    /// <summary>Where the bones rest on the skeleton, and the way back.</summary>
    internal Matrix3x2[] RestPlaces { get; }

    internal Matrix3x2[] FromRest { get; }

    /// <summary>The index of a bone, or -1.</summary>
    public int FindBone(string name) => IndexOf(Bones, name, static bone => bone.Name);

    /// <summary>The index of a slot, or -1.</summary>
    public int FindSlot(string name) => IndexOf(Slots, name, static slot => slot.Name);

    public SkeletonSkin? FindSkin(string name) => Skins.FirstOrDefault(skin => skin.Name == name);

    private static int IndexOf<T>(IReadOnlyList<T> items, string name, Func<T, string> nameOf)
    {
        for (var i = 0; i < items.Count; i++)
        {
            if (nameOf(items[i]) == name) return i;
        }

        return -1;
    }
}
