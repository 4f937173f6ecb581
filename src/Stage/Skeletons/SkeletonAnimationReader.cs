/*
 * Turns the node of one animation into a SkeletonAnimation. Read walks the members: "length" and
 * "events" are its own, and ReadPart matches any other key to a bone, a slot or both. Add and
 * AddPair gather the curves while _length grows to the latest key. Lines keep indices into the two
 * lists given, so a name must be in them before an animation can use it.
 */
namespace Stage;

/// <summary>Reads the animations of a skeleton file.</summary>
internal sealed class SkeletonAnimationReader(List<SkeletonBone> bones, List<SkeletonSlot> slots)
{
    private readonly List<SkeletonAnimation.BoneLine> _boneLines = [];
    private readonly List<SkeletonAnimation.SlotLine> _slotLines = [];
    private float _length;

    public SkeletonAnimation Read(string name, DataNode node)
    {
        // One reader serves several animations, so what the last one gathered has to go first.
        // Results hold arrays of their own and do not notice.
        _boneLines.Clear();
        _slotLines.Clear();
        _length = 0;
        (float Time, string Name)[] events = [];
        foreach (var (key, part) in node.Members)
        {
            if (key == "length") continue;
            if (key == "events") events = [.. part.Items.Select(ReadEvent)];
            else ReadPart(key, part);
        }

        // Events may be written in any order but are handed on by time. Those at the same time can
        // come out in either order.
        Array.Sort(events, static (one, other) => one.Time.CompareTo(other.Time));
        foreach (var (time, _) in events) _length = Math.Max(_length, time);
        // A written length wins, even over later keys: with keys up to 1.2 and a "length" of 1,
        // the animation lasts 1 second.
        return new(name, node["length"]?.Number ?? _length, [.. _boneLines], [.. _slotLines], events);
    }

    private static (float, string) ReadEvent(DataNode node) =>
        node.Items is [var time, var name] ? (time.Number, name.Text) : throw node.Error("An event is [time, \"name\"].");

    /// <summary>The lines of a bone and of a slot, which may share a name.</summary>
    private void ReadPart(string name, DataNode node)
    {
        var bone = bones.FindIndex(item => item.Name == name);
        var slot = slots.FindIndex(item => item.Name == name);
        if (bone < 0 && slot < 0) throw node.Error($"No bone and no slot is called \"{name}\".");

        Curve? alpha = null;
        ColorCurve? color = null;
        (float, string?)[]? shows = null;
        foreach (var (key, line) in node.Members)
        {
            var isSlots = key is "alpha" or "color" or "shows";
            // The key decides which index must exist. An unknown key counts as one for bones, so
            // under a name that only a slot has it ends here and not in the default case.
            if (isSlots ? slot < 0 : bone < 0)
            {
                throw line.Error($"\"{key}\" needs a {(isSlots ? "slot" : "bone")} called \"{name}\".");
            }
            switch (key)
            {
                case "move":
                    AddPair(bone, SkeletonAnimation.Part.X, line);
                    break;
                case "scale":
                    AddPair(bone, SkeletonAnimation.Part.ScaleX, line);
                    break;
                case "x" or "y" or "angle" or "scaleX" or "scaleY" or "lean":
                    // The case lets through only names that Part has, apart from capitals, so the
                    // parsing finds each of them.
                    Add(bone, Enum.Parse<SkeletonAnimation.Part>(key, true), CurveReader.Read(line));
                    break;
                case "alpha":
                    alpha = CurveReader.Read(line);
                    _length = Math.Max(_length, alpha.Length);
                    break;
                case "color":
                    color = ColorCurve.Read(line);
                    _length = Math.Max(_length, color.Length);
                    break;
                case "shows":
                    shows = [.. line.Items.Select(ReadShow)];
                    _length = Math.Max(_length, shows.Max(item => item.Item1));
                    break;
                default:
                    throw line.Error(
                        $"\"{key}\" can't be animated. Bones have move, x, y, angle, scale, scaleX, scaleY, lean; slots "
                            + $"alpha, color, shows.");
            }
        }

        // One line holds all three, because SkeletonPose.Apply works out colour and alpha
        // together.
        if (alpha != null || color != null || shows != null) _slotLines.Add(new(slot, alpha, color, shows));
    }

    private static (float Time, string? Picture) ReadShow(DataNode key) => key.Items switch
    {
        [var time, { IsNothing: true }] => (time.Number, null),
        [var time, var picture] => (time.Number, picture.Text),
        _ => throw key.Error("A key is [time, \"picture\"] or [time, null]."),
    };

    private void AddPair(int bone, SkeletonAnimation.Part first, DataNode node)
    {
        var (x, y) = CurveReader.ReadPair(node);
        Add(bone, first, x);
        // Relies on the order in Part: Y follows X, and ScaleY follows ScaleX.
        Add(bone, first + 1, y);
    }

    private void Add(int bone, SkeletonAnimation.Part part, Curve curve)
    {
        _boneLines.Add(new(bone, part, curve));
        _length = Math.Max(_length, curve.Length);
    }
}
