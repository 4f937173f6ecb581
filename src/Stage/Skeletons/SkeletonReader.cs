/*
 * Builds a SkeletonData from a file, on top of the skeleton it inherits from, if any. Read copies
 * the model's bones, slots and order into the lists, then reads bones, slots, skins and animations
 * in that order, because each looks up indices in what came before. Known names replace their
 * entry in place and new ones go to the end, so the model's indices stay valid and its skins and
 * animations can be shared. The lists are never cleared, so one reader reads one file.
 */
using System.Numerics;

namespace Stage;

/// <summary>Reads skeleton files. content/skeletons/README.md shows how to write them.</summary>
/// <param name="findSkeleton">Finds a skeleton to inherit from; null where there is none of that name.</param>
/// <param name="findSprite">Finds a sprite; null where there is none of that name.</param>
public sealed class SkeletonReader(Func<string, SkeletonData?> findSkeleton, Func<string, Sprite?> findSprite)
{
    private readonly List<SkeletonBone> _bones = [];
    private readonly List<SkeletonSlot> _slots = [];
    private readonly List<int> _order = [];

    public static SkeletonData Read(
        string name, DataNode file, Func<string, SkeletonData?> findSkeleton, Func<string, Sprite?> findSprite) =>
        new SkeletonReader(findSkeleton, findSprite).Read(name, file);

    /// <summary>
    /// A single number counts for both: a "scale" of 2 is (2, 2).
    /// </summary>
    private static Vector2 ReadPair(DataNode? node, Vector2 otherwise) => node switch
    {
        null => otherwise,
        { IsNumber: true } => new(node.Number),
        { Items: [var x, var y] } => new(x.Number, y.Number),
        _ => throw node.Error("Two numbers [x, y] are expected here."),
    };

    /// <summary>
    /// What is missing gets a plain default and not the model's value, so an heir that changes a
    /// bone has to write its whole place.
    /// </summary>
    private static BonePose ReadPlace(DataNode node)
    {
        var at = ReadPair(node["at"], Vector2.Zero);
        var scale = ReadPair(node["scale"], Vector2.One);
        return new()
        {
            X = at.X,
            Y = at.Y,
            Angle = node["angle"]?.Number ?? 0,
            ScaleX = scale.X,
            ScaleY = scale.Y,
            Lean = node["lean"]?.Number ?? 0,
        };
    }

    private SkeletonData Read(string name, DataNode file)
    {
        file.Only("inherits", "bones", "slots", "skins", "animations");
        SkeletonData? model = null;
        if (file["inherits"] is { } inherits)
        {
            model = findSkeleton(inherits.Text) ?? throw inherits.Error($"No skeleton is called \"{inherits.Text}\".");
            _bones.AddRange(model.Bones);
            _slots.AddRange(model.Slots);
            _order.AddRange(model.Order);
        }

        foreach (var (key, node) in file["bones"]?.Members ?? []) ReadBone(key, node);
        foreach (var (key, node) in file["slots"]?.Members ?? []) ReadSlot(key, node);
        var skins = ReadSkins(file["skins"], model);
        // A copy, so that the animations added here do not reach the model.
        var animations = model?.Animations.ToDictionary() ?? [];
        var reader = new SkeletonAnimationReader(_bones, _slots);
        foreach (var (key, node) in file["animations"]?.Members ?? [])
        {
            // A text gives an animation a second name. Both names lead to the same object, which
            // keeps the Name it was read with.
            animations[key] = node.IsText ? FindAnimation(animations, node) : reader.Read(key, node);
        }
        return new(name, [.. _bones], [.. _slots], [.. _order], skins, animations);
    }

    private void ReadBone(string name, DataNode node)
    {
        node.Only("parent", "at", "angle", "scale", "lean", "ignores");
        var known = _bones.FindIndex(bone => bone.Name == name);
        // An heir's bone keeps its old parent unless it names another; its place and what it
        // ignores start afresh.
        var parent = known >= 0 ? _bones[known].Parent : -1;
        if (node["parent"] is { } on) parent = FindBone(on);
        // SkeletonPose.PlaceBones needs parents first. Bone 2 can hang on 0 or 1, but not on
        // itself or on 3. A new bone goes to the end, after any parent it can name.
        if (known >= 0 && parent >= known) throw node.Error($"\"{name}\" hangs on a bone that stands after it.");
        var ignores = BoneIgnores.Nothing;
        if (node["ignores"] is { } text && !Enum.TryParse(text.Text, true, out ignores))
            throw text.Error("A bone can ignore \"angle\", \"size\" or \"angle, size\".");

        var bone = new SkeletonBone(name, parent, ReadPlace(node), ignores);
        if (known >= 0) _bones[known] = bone;
        else _bones.Add(bone);
    }

    private void ReadSlot(string name, DataNode node)
    {
        // A text alone names the bone.
        var on = node.IsText ? node : node.Only("bone", "shows", "color", "additive", "bendsTo", "before")["bone"];
        DataNode? Member(string key) => node.IsText ? null : node[key];

        var known = _slots.FindIndex(slot => slot.Name == name);
        var old = known >= 0 ? _slots[known] : null;
        // A null in the old slot means that it shows nothing and has to be kept, so the slot's own
        // name is the default only for a new slot.
        var picture = old != null ? old.Shows : name;
        if (Member("shows") is { } shows) picture = shows.IsNothing ? null : shows.Text;
        // Each value comes from the file, else from the old slot, else from a default; only the
        // bone has none and must be given for a new slot.
        var slot = new SkeletonSlot(
            name,
            on != null ? FindBone(on) : old?.Bone ?? throw node.Error($"The slot \"{name}\" needs a \"bone\"."),
            picture,
            Member("color") is { } color ? ColorCurve.ReadColor(color) : old?.Color ?? Color.White,
            Member("additive")?.Flag ?? old?.Additive ?? false,
            Member("bendsTo") is { } tip ? FindBone(tip) : old?.BendsTo ?? -1);
        if (known >= 0) _slots[known] = slot;
        else _slots.Add(slot);

        var index = known >= 0 ? known : _slots.Count - 1;
        if (Member("before") is { } before)
        {
            // Taken out first, so that the position is looked up in the list it goes into: with
            // the order 0, 1, 2, putting slot 2 before slot 0 gives 2, 0, 1. A new slot is not in
            // the list yet, and removing it does nothing.
            _order.Remove(index);
            _order.Insert(_order.IndexOf(FindSlot(before, before.Text)), index);
        }
        else if (known < 0)
        {
            // A new slot without "before" goes in front of all so far; a known one keeps its
            // position.
            _order.Add(index);
        }
    }

    private IReadOnlyList<SkeletonSkin> ReadSkins(DataNode? node, SkeletonData? model)
    {
        if (node == null && model != null) return model.Skins;

        // What the model wears by default is worn by its heirs, too, where they have nothing of their own.
        var basis = new List<SkeletonPicture>[_slots.Count];
        for (var i = 0; i < basis.Length; i++)
        {
            // The model's slots come first under the same indices, and slots added by the heir
            // start empty. The lists are new, so changes do not touch the model.
            basis[i] = model != null && i < model.Slots.Count ? [.. model.Skins[0].For(i)] : [];
        }

        var skins = new List<SkeletonSkin>();
        foreach (var (name, skin) in node?.Members ?? [])
        {
            // Skins other than "default" start empty and are not filled up from the model's skin
            // of that name. Once a file has "skins", only the model's default pictures carry over.
            var pictures = name == "default" ? basis : [.. _slots.Select(_ => new List<SkeletonPicture>())];
            foreach (var (slotName, worn) in skin.Members)
            {
                var slot = FindSlot(worn, slotName);
                foreach (var picture in ReadPictures(slotName, worn))
                {
                    // A picture replaces the one of the same name in its slot, which is how an
                    // heir changes an inherited one.
                    pictures[slot].RemoveAll(other => other.Name == picture.Name);
                    pictures[slot].Add(picture);
                }
            }

            if (name != "default") skins.Add(new(name, [.. pictures.Select(list => list.ToArray())]));
        }

        // The default skin goes first wherever the file has it, or even if it has none, because
        // SkeletonMesh falls back on index 0.
        return [new("default", [.. basis.Select(list => list.ToArray())]), .. skins];
    }

    /// <summary>One picture, named like its slot, or several with names of their own.</summary>
    private IEnumerable<SkeletonPicture> ReadPictures(string slot, DataNode node) =>
        node.IsText || node["sprite"] != null
            ? [ReadPicture(slot, node)]
            : node.Members.Select(member => ReadPicture(member.Key, member.Value));

    private SkeletonPicture ReadPicture(string name, DataNode node)
    {
        // The scale has to be set: a new BonePose has 0 there, which would shrink the picture to a
        // point.
        if (node.IsText) return new(name, FindSprite(node), new() { ScaleX = 1, ScaleY = 1 }, Color.White);
        node.Only("sprite", "at", "angle", "scale", "lean", "color");
        return new(
            name,
            FindSprite(node["sprite"] ?? throw node.Error("A picture needs a \"sprite\".")),
            ReadPlace(node),
            node["color"] is { } color ? ColorCurve.ReadColor(color) : Color.White);
    }

    /// <summary>
    /// The dictionary fills in the order of the file, so only inherited animations and those
    /// further up are found.
    /// </summary>
    private static SkeletonAnimation FindAnimation(Dictionary<string, SkeletonAnimation> animations, DataNode node) =>
        animations.GetValueOrDefault(node.Text) ?? throw node.Error($"No animation above is called \"{node.Text}\".");

    private Sprite FindSprite(DataNode node) =>
        findSprite(node.Text) ?? throw node.Error($"There is no picture art/{node.Text}.svg.");

    private int FindBone(DataNode node)
    {
        // Searches the bones read so far, so a bone has to be written before anything that names
        // it.
        var index = _bones.FindIndex(bone => bone.Name == node.Text);
        return index >= 0
            ? index
            : throw node.Error(
                $"No bone above is called \"{node.Text}\". There are: {string.Join(", ", _bones.Select(bone => bone.Name))}.");
    }

    /// <summary>
    /// The name comes separately because a skin has it as a key; the node only tells where the
    /// error is.
    /// </summary>
    private int FindSlot(DataNode node, string name)
    {
        var index = _slots.FindIndex(slot => slot.Name == name);
        return index >= 0
            ? index
            : throw node.Error(
                $"No slot is called \"{name}\". There are: {string.Join(", ", _slots.Select(slot => slot.Name))}.");
    }
}
