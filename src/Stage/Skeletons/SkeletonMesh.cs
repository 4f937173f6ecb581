/*
 * Draws the slots from back to front, each with its picture from the worn skin or else from the
 * default one. A picture becomes one quad on its bone, or a stack of quads from Bend when the slot
 * bends to a second bone that has moved against the first. Bone places are only read here, so
 * SkeletonPose.PlaceBones must have run since the bones last changed.
 */
using System.Numerics;

namespace Stage;

/// <summary>Turns a posed skeleton into quads.</summary>
internal static class SkeletonMesh
{
    public static void Draw(DrawBrush brush, SkeletonData data, SkeletonSkin worn, SkeletonPose pose, in Matrix4x4 toWorld)
    {
        var writer = new QuadWriter(brush, toWorld, stackalloc Vertex[QuadWriter.Corners]);
        foreach (var index in data.Order)
        {
            if (pose.Shown[index] is not { } name || pose.Colors[index].A <= 0) continue;
            // Skins[0] is "default". A name that neither skin knows draws nothing.
            if ((worn.Find(index, name) ?? data.Skins[0].Find(index, name)) is not { } picture) continue;

            var slot = data.Slots[index];
            var color = (pose.Colors[index] * picture.Color).Pack(slot.Additive);
            ref readonly var place = ref pose.Places[slot.Bone];
            if (slot.BendsTo >= 0 && IsBent(data, pose, slot))
            {
                Bend(ref writer, data, pose, picture, slot, color);
                continue;
            }

            writer.Add(
                picture.Sprite,
                Vector2.Transform(picture.LowLeft, place),
                Vector2.TransformNormal(picture.Across, place),
                Vector2.TransformNormal(picture.Up, place),
                color);
        }

        writer.Flush();
    }

    /// <summary>
    /// Where the slot's bone would be if it were fixed to the bone it bends to: from its rest place
    /// into that bone's rest, then along with that bone's present place. At rest the last two
    /// cancel out, and the result is the slot bone's own place.
    /// </summary>
    private static Matrix3x2 UpperPlace(SkeletonData data, SkeletonPose pose, SkeletonSlot slot) =>
        data.RestPlaces[slot.Bone] * data.FromRest[slot.BendsTo] * pose.Places[slot.BendsTo];

    /// <summary>
    /// Most soft pictures stand straight most of the time, and one quad costs a software renderer far less than many.
    /// </summary>
    private static bool IsBent(SkeletonData data, SkeletonPose pose, SkeletonSlot slot)
    {
        var apart = UpperPlace(data, pose, slot) - pose.Places[slot.Bone];
        // The shift may be up to 0.01 pixels, as 0.01 squared is 1e-4; the axes may differ by 1e-4
        // in sum. Bones that move together as one stay below both limits.
        return apart.Translation.LengthSquared() > 1e-4f
            || Math.Abs(apart.M11) + Math.Abs(apart.M12) + Math.Abs(apart.M21) + Math.Abs(apart.M22) > 1e-4f;
    }

    /// <summary>
    /// The lower edge follows the slot's bone, the upper one another bone, and the rows between them a bit of both.
    /// </summary>
    private static void Bend(
        ref QuadWriter writer, SkeletonData data, SkeletonPose pose, SkeletonPicture picture, SkeletonSlot slot, uint color)
    {
        var low = pose.Places[slot.Bone];
        var high = UpperPlace(data, pose, slot);
        var (lastLeft, lastRight) = Row(picture, low, high, 0);
        for (var row = 1; row <= SkeletonPicture.BendRows; row++)
        {
            // Row 1 of 6 runs from 0 to 1/6 of the height. The texture is split evenly by these
            // shares, while only the corners follow the curved weight of Row.
            float from = (row - 1f) / SkeletonPicture.BendRows, to = (float)row / SkeletonPicture.BendRows;
            var (left, right) = Row(picture, low, high, to);
            writer.Add(
                picture.Sprite.Texture,
                lastLeft,
                left,
                right,
                lastRight,
                picture.TextureLow with { Y = float.Lerp(picture.TextureLow.Y, picture.TextureHigh.Y, from) },
                picture.TextureHigh with { Y = float.Lerp(picture.TextureLow.Y, picture.TextureHigh.Y, to) },
                color);
            // The next row starts on the very corners where this one ended, so no gap opens
            // between them.
            lastLeft = left;
            lastRight = right;
        }
    }

    private static (Vector2 Left, Vector2 Right) Row(SkeletonPicture picture, in Matrix3x2 low, in Matrix3x2 high, float share)
    {
        var left = picture.LowLeft + (picture.Up * share);
        // Eases in and out: 1/6 gives about 0.07, 1/2 gives 0.5, and 0 and 1 stay as they are. The
        // edges thus follow their bones fully, and the bend has no kink there.
        var weight = share * share * (3 - (2 * share));
        return (Between(left, low, high, weight), Between(left + picture.Across, low, high, weight));
    }

    private static Vector2 Between(Vector2 point, in Matrix3x2 low, in Matrix3x2 high, float weight) =>
        Vector2.Lerp(Vector2.Transform(point, low), Vector2.Transform(point, high), weight);
}
