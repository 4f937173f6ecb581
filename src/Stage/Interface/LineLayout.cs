/*
 * Each child's wish comes from LayoutPass.Measure where the group controls that axis, and from the
 * child's present size where it doesn't. Measure combines the wishes into what this group asks of
 * its own parent; Arrange later divides the size really received, either along the line or across
 * it. Both go through Wish, so they agree on what a child wants. Changed settings go through Set,
 * which reports the content as changed.
 */
namespace Stage;

/// <summary>Arranges children in a line.</summary>
public abstract class LineLayout : LayoutGroup
{
    private readonly int _main;
    private float _spacing;
    private bool _controlsWidth, _controlsHeight, _expandsWidth, _expandsHeight;

    /// <summary>
    /// The line runs along this axis: 0 for width, 1 for height.
    /// </summary>
    private protected LineLayout(int main) => _main = main;

    /// <summary>Between two neighbours.</summary>
    public float Spacing
    {
        get => _spacing;
        set => Set(ref _spacing, value);
    }

    /// <summary>True gives the children the width they ask for; otherwise each keeps its own.</summary>
    public bool ControlsWidth
    {
        get => _controlsWidth;
        set => Set(ref _controlsWidth, value);
    }

    public bool ControlsHeight
    {
        get => _controlsHeight;
        set => Set(ref _controlsHeight, value);
    }

    /// <summary>True spreads the children over the whole width.</summary>
    public bool ExpandsWidth
    {
        get => _expandsWidth;
        set => Set(ref _expandsWidth, value);
    }

    public bool ExpandsHeight
    {
        get => _expandsHeight;
        set => Set(ref _expandsHeight, value);
    }

    public override LayoutSize Measure(int axis)
    {
        var members = Members();
        float min = 0, preferred = 0, flexible = 0;
        for (var i = 0; i < members.Count; i++)
        {
            var wish = Wish(members[i], axis);
            // Along the line wishes add up, across it the largest counts. Three children with a
            // minimum of 10 and a spacing of 5 need 40 along and 10 across, before padding.
            if (axis == _main)
            {
                var gap = i == 0 ? 0 : _spacing;
                min += wish.Min + gap;
                preferred += wish.Preferred + gap;
                flexible += wish.Flexible;
            }
            else
            {
                min = Math.Max(min, wish.Min);
                preferred = Math.Max(preferred, wish.Preferred);
                flexible = Math.Max(flexible, wish.Flexible);
            }
        }

        return new(min + PaddingOf(axis), preferred + PaddingOf(axis), flexible);
    }

    internal override void Arrange(int axis)
    {
        var room = Object.UiRect!.Size[axis] - PaddingOf(axis);
        if (axis == _main) ArrangeAlong(axis, room);
        else ArrangeAcross(axis, room);
    }

    private void ArrangeAlong(int axis, float room)
    {
        var members = Members();
        float min = 0, preferred = 0, flexible = 0;
        foreach (var member in members)
        {
            var wish = Wish(member, axis);
            min += wish.Min;
            preferred += wish.Preferred;
            flexible += wish.Flexible;
        }

        room -= _spacing * Math.Max(0, members.Count - 1);
        var surplus = Math.Max(0, room - preferred);
        // 0 leaves all at their minimum, 1 gives all their preferred length. Two children with
        // minimum 20 and preferred 60 in a room of 100 get (100 - 40) / (120 - 40) = 0.75, so 50
        // each. Equal sums would divide by zero and count as 1.
        var squeeze = preferred > min ? Math.Clamp((room - min) / (preferred - min), 0, 1) : 1;
        // Flexible children use up the whole surplus, so only a line without them is shifted by
        // the alignment.
        var at = PaddingBefore(axis) + (flexible > 0 ? 0 : surplus * Alignment.FromUpperLeft()[axis]);
        foreach (var member in members)
        {
            var wish = Wish(member, axis);
            var slot = wish.Min + ((wish.Preferred - wish.Min) * squeeze)
                + (flexible > 0 ? surplus * wish.Flexible / flexible : 0);
            // A child that keeps its own length is aligned within its slot, which expanding may
            // have made longer.
            var length = Controls(axis) ? slot : member.Size[axis];
            member.PutByLayout(axis, at + ((slot - length) * Alignment.FromUpperLeft()[axis]), length);
            at += slot + _spacing;
        }
    }

    private void ArrangeAcross(int axis, float room)
    {
        foreach (var member in Members())
        {
            var wish = Wish(member, axis);
            var most = wish.Flexible > 0 ? room : wish.Preferred;
            // With minimum 20 and preferred 60, a room of 100 gives 60, or 100 if flexible; a room
            // of 10 gives 20 and the child sticks out. The inner Max keeps the upper bound from
            // falling below the lower, on which Clamp throws.
            var length = Controls(axis) ? Math.Clamp(room, wish.Min, Math.Max(wish.Min, most)) : member.Size[axis];
            member.PutByLayout(axis, PaddingBefore(axis) + ((room - length) * Alignment.FromUpperLeft()[axis]), length);
        }
    }

    private bool Controls(int axis) => axis == 0 ? _controlsWidth : _controlsHeight;

    private LayoutSize Wish(UiRect member, int axis)
    {
        // Minimum and preferred are the same here, so squeezing can't shorten the slot of an
        // uncontrolled child.
        var wish = Controls(axis) ? LayoutPass.Measure(member, axis) : new LayoutSize(member.Size[axis], member.Size[axis]);
        var expands = axis == 0 ? _expandsWidth : _expandsHeight;
        return expands && wish.Flexible < 1 ? wish with { Flexible = 1 } : wish;
    }
}
