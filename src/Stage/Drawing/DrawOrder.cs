/*
 * Holds members in a reused array and sorts them by rank, depth, then ticket. Add stores the
 * ticket, but rank and depth are read only in Sort, so call that before reading by index.
 */
namespace Stage;

/// <summary>The members of one sorting group, or of the world, in drawing order.</summary>
internal sealed class DrawOrder
{
    private static readonly Comparison<Entry> ByPlace = static (one, other) =>
    {
        var order = one.Rank.CompareTo(other.Rank);
        if (order == 0) order = one.Depth.CompareTo(other.Depth);
        // Span sorting isn't stable; the ticket keeps ties in the same order each time.
        return order != 0 ? order : one.Ticket.CompareTo(other.Ticket);
    };

    private Entry[] _entries = new Entry[16];

    public int Count { get; private set; }

    public Layered this[int index] => _entries[index].Member;

    public void Clear()
    {
        // Lets go of the members, which the array would otherwise keep alive.
        Array.Clear(_entries, 0, Count);
        Count = 0;
    }

    public void Add(Layered member)
    {
        if (Count == _entries.Length) Array.Resize(ref _entries, Count * 2);
        _entries[Count++] = new() { Member = member, Ticket = member.Ticket };
    }

    public void Sort(bool byTree)
    {
        var isSorted = true;
        for (var i = 0; i < Count; i++)
        {
            ref var entry = ref _entries[i];
            entry.Rank = entry.Member.Rank;
            // Negated so that the farther comes first: depth 5 gives -5, before -2.
            entry.Depth = byTree ? entry.Member.TreePlace : -entry.Member.Object.WorldDepth;
            if (isSorted && i > 0 && ByPlace(_entries[i - 1], entry) > 0) isSorted = false;
        }

        if (!isSorted) _entries.AsSpan(0, Count).Sort(ByPlace);
    }

    private struct Entry
    {
        public long Rank;
        public double Depth;
        public int Ticket;
        public Layered Member;
    }
}
