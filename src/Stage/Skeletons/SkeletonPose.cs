/*
 * Keeps the changing state of one skeleton in arrays that share their indices with the bones and
 * slots of its SkeletonData. A pose is built in steps: Rest sets the start, Apply lays animations
 * over it, LeanTo blends towards another pose, and PlaceBones turns the result into matrices.
 * Places stays as it was until PlaceBones or CopyFrom runs, so changes to bones do not show in it
 * before.
 */
using System.Numerics;

namespace Stage;

/// <summary>How a skeleton stands at a moment: where its bones are and what its slots show.</summary>
internal sealed class SkeletonPose
{
    private readonly SkeletonData _data;
    private readonly BonePose[] _bones;
    private readonly Matrix3x2[] _places;
    private readonly Color[] _colors;
    private readonly string?[] _shown;

    public SkeletonPose(SkeletonData data)
    {
        // The constructor of SkeletonData makes a pose of itself before its RestPlaces, FromRest
        // and Skins are set, so only Bones and Slots may be read here.
        _data = data;
        _bones = new BonePose[data.Bones.Count];
        _places = new Matrix3x2[data.Bones.Count];
        _colors = new Color[data.Slots.Count];
        _shown = new string?[data.Slots.Count];
    }

    /// <summary>Takes points of a bone to the skeleton, in pixels.</summary>
    public ReadOnlySpan<Matrix3x2> Places => _places;

    public ReadOnlySpan<BonePose> Bones => _bones;

    public ReadOnlySpan<Color> Colors => _colors;

    /// <summary>The names of the pictures that the slots show.</summary>
    public ReadOnlySpan<string?> Shown => _shown;

    /// <summary>
    /// The caller brings the pictures, at most one for each slot, so that they need not be those of
    /// the file.
    /// </summary>
    public void Rest(string?[] shows)
    {
        for (var i = 0; i < _bones.Length; i++) _bones[i] = _data.Bones[i].Rest;
        for (var i = 0; i < _colors.Length; i++) _colors[i] = _data.Slots[i].Color;
        shows.CopyTo(_shown, 0);
    }

    public void Apply(SkeletonAnimation animation, float time)
    {
        foreach (var line in animation.Bones)
        {
            // Values are set from the rest and not from the present pose: a rest X of 10 and a
            // curve at 5 give 15, however often this is applied. Of two animations that move the
            // same part, the later one wins; parts without a line stay as they are.
            var value = line.Curve.At(time);
            ref var bone = ref _bones[line.Bone];
            ref readonly var rest = ref _data.Rests[line.Bone];
            switch (line.Part)
            {
                case SkeletonAnimation.Part.X:
                    bone.X = rest.X + value;
                    break;
                case SkeletonAnimation.Part.Y:
                    bone.Y = rest.Y + value;
                    break;
                case SkeletonAnimation.Part.Angle:
                    bone.Angle = rest.Angle + value;
                    break;
                case SkeletonAnimation.Part.ScaleX:
                    bone.ScaleX = rest.ScaleX * value;
                    break;
                case SkeletonAnimation.Part.ScaleY:
                    bone.ScaleY = rest.ScaleY * value;
                    break;
                default:
                    bone.Lean = rest.Lean + value;
                    break;
            }
        }

        foreach (var line in animation.Slots)
        {
            var rest = _data.Slots[line.Slot].Color;
            ref var color = ref _colors[line.Slot];
            // Without a colour line, alpha starts again from the rest, or it would shrink with
            // each call: 0.8 at rest and 0.5 on the curve give 0.4 every time.
            if (line.Color != null) color = rest * line.Color.At(time);
            else if (line.Alpha != null) color = color with { A = rest.A };
            if (line.Alpha != null) color = color with { A = color.A * line.Alpha.At(time) };
            foreach (var (at, picture) in line.Shows ?? [])
            {
                // The last key that has been reached wins, so keys count in the order written.
                // Before the first one, the slot keeps its picture.
                if (at <= time) _shown[line.Slot] = picture;
            }
        }
    }

    public void Show(int slot, string? picture) => _shown[slot] = picture;

    /// <summary>Goes back towards an earlier pose; a share of 1 is all the way.</summary>
    public void LeanTo(SkeletonPose earlier, float share)
    {
        // Angles blend as plain numbers: halfway from 350 to 10 is 180, not 0. Pictures do not
        // blend and stay those of this pose.
        for (var i = 0; i < _bones.Length; i++) _bones[i] = BonePose.Lerp(_bones[i], earlier._bones[i], share);
        for (var i = 0; i < _colors.Length; i++) _colors[i] = Color.Lerp(_colors[i], earlier._colors[i], share);
    }

    public void CopyFrom(SkeletonPose other)
    {
        // Values are copied, places included, so the two poses stay independent. Both must belong
        // to skeletons with the same numbers of bones and slots.
        other._bones.CopyTo(_bones, 0);
        other._places.CopyTo(_places, 0);
        other._colors.CopyTo(_colors, 0);
        other._shown.CopyTo(_shown, 0);
    }

    public void PlaceBones()
    {
        for (var i = 0; i < _bones.Length; i++)
        {
            var bone = _data.Bones[i];
            var local = _bones[i].ToParent();
            // Parents stand before their children, so the parent's place is already the new one.
            _places[i] = bone.Parent < 0 ? local : Join(local, _places[bone.Parent], bone.Ignores);
        }
    }

    private static Matrix3x2 Join(in Matrix3x2 local, in Matrix3x2 parent, BoneIgnores ignores)
    {
        if (ignores == BoneIgnores.Nothing) return local * parent;

        // Its place is where the parent carries it; what it ignores is taken out of the parent's axes.
        var x = new Vector2(parent.M11, parent.M12);
        var y = new Vector2(parent.M21, parent.M22);
        float sizeX = x.Length(), sizeY = y.Length();
        if ((ignores & BoneIgnores.Angle) != 0)
        {
            // Only the lengths of the axes remain. A parent turned by 90 degrees at scale 2 has
            // the axes (0, 2) and (-2, 0), which become (2, 0) and (0, 2).
            x = new(sizeX, 0);
            y = new(0, sizeY);
        }

        if ((ignores & BoneIgnores.Size) != 0)
        {
            // The lower limit keeps a parent of size 0 from dividing by zero.
            x /= Math.Max(x.Length(), 1e-6f);
            y /= Math.Max(y.Length(), 1e-6f);
        }

        var joined = local * new Matrix3x2(x.X, x.Y, y.X, y.Y, 0, 0);
        // The offset goes through the whole parent, with its turn and size, even where the bone's
        // own axes ignore them.
        joined.Translation = Vector2.Transform(local.Translation, parent);
        return joined;
    }
}
