/*
 * Runs the callbacks of enabled components, which World.Step drives once or more per frame: first
 * frames, then one walk per phase, with the late updates before the camera phase. Add sorts a
 * component into the lists its class has use for, and the component itself remembers its index
 * there, so Remove needs no search. A walk passes over a component until it has had its first
 * frame.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Stage;

/// <summary>Which enabled components want a first frame, an update or a late update, in the order they were enabled.</summary>
internal sealed class UpdateLists
{
    /// <summary>
    /// Shared by the worlds of different threads, hence concurrent; reflection then costs only a
    /// type's first use.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, Wants> Known = new();

    private readonly List<Component> _first = [];
    /// <summary>
    /// Indexed by the number of an UpdatePhase, so a seventh phase needs a seventh list here.
    /// </summary>
    private readonly Slots[] _phases = Enumerable.Range(0, 6).Select(_ => new Slots()).ToArray();
    private readonly Slots _late = new();

    public void Add(Component component)
    {
        var wants = Known.GetOrAdd(component.GetType(), Inspect);
        if (!component.HadFirstFrame) _first.Add(component);
        if (wants.Update) component.UpdateSlot = _phases[(int)wants.Phase].Add(component);
        if (wants.Late) component.LateSlot = _late.Add(component);
    }

    public void Remove(Component component)
    {
        var wants = Known.GetOrAdd(component.GetType(), Inspect);
        if (wants.Update) _phases[(int)wants.Phase].Remove(component.UpdateSlot, component);
        if (wants.Late) _late.Remove(component.LateSlot, component);
        // With -1 a second Remove finds nothing to do.
        component.UpdateSlot = component.LateSlot = -1;
    }

    /// <summary>
    /// Also serves the components that first frames themselves create, so that nothing is drawn before its first frame.
    /// </summary>
    public void RunFirstFrames(FrameTimes? times)
    {
        // A component can stand here twice, or be disabled since; the check on each entry passes
        // over it.
        for (var i = 0; i < _first.Count; i++)
        {
            var component = _first[i];
            if (!component.IsLive || component.HadFirstFrame) continue;
            var since = Since(times);
            try
            {
                component.RunFirstFrame();
            }
            catch (Exception fault) when (component.Survives(fault))
            {
            }

            times?.Count(component, since);
        }

        _first.Clear();
    }

    public void Run(UpdatePhase phase, float delta, FrameTimes? times)
    {
        var slots = _phases[(int)phase];
        // The count is taken once: with three entries, a component added meanwhile gets index 3
        // and waits for the next walk.
        var count = slots.Begin();
        for (var i = 0; i < count; i++)
        {
            if (slots[i] is { HadFirstFrame: true } component) Guard(component, delta, false, times);
        }

        slots.End(isLate: false);
    }

    public void RunLate(float delta, FrameTimes? times)
    {
        var count = _late.Begin();
        for (var i = 0; i < count; i++)
        {
            if (_late[i] is { HadFirstFrame: true } component) Guard(component, delta, true, times);
        }

        _late.End(isLate: true);
    }

    private static double Since(FrameTimes? times) => times == null ? 0 : ProcessorTime.Now();

    /// <summary>
    /// A fault that the component survives ends only its own call; any other leaves the walk.
    /// </summary>
    private static void Guard(Component component, float delta, bool isLate, FrameTimes? times)
    {
        var since = Since(times);
        try
        {
            if (isLate) component.RunLateUpdate(delta);
            else component.RunUpdate(delta);
        }
        catch (Exception fault) when (component.Survives(fault))
        {
        }

        times?.Count(component, since);
    }

    private static Wants Inspect(Type type) => new(
        Overrides(type, "OnUpdate"),
        Overrides(type, "OnLateUpdate"),
        type.GetCustomAttribute<RunsInAttribute>(true)?.Phase ?? UpdatePhase.Game);

    /// <summary>
    /// Reflection names the most derived class that declares the method, so an override in a base
    /// class between counts too. The names are strings: renaming the methods in Component must
    /// change them as well.
    /// </summary>
    private static bool Overrides(Type type, string method) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, [typeof(float)])!
            .DeclaringType != typeof(Component);

    private readonly record struct Wants(bool Update, bool Late, UpdatePhase Phase);

    /// <summary>A list that may change while it is walked: removed entries leave a gap that closes after the walk.</summary>
    private sealed class Slots
    {
        private readonly List<Component?> _items = [];
        private int _gaps;
        /// <summary>
        /// Walks can nest, and only the outermost may move entries, or the others would skip some.
        /// </summary>
        private int _walks;

        public Component? this[int index] => _items[index];

        public int Add(Component component)
        {
            _items.Add(component);
            return _items.Count - 1;
        }

        public void Remove(int index, Component component)
        {
            if (index < 0 || _items[index] != component) return;
            _items[index] = null;
            _gaps++;
        }

        public int Begin()
        {
            _walks++;
            return _items.Count;
        }

        /// <summary>
        /// From [A, gap, C], C moves to index 1 and is told so, then the tail is cut. isLate picks
        /// which of its two indices to write.
        /// </summary>
        public void End(bool isLate)
        {
            if (--_walks > 0 || _gaps == 0) return;
            var kept = 0;
            for (var i = 0; i < _items.Count; i++)
            {
                if (_items[i] is not { } component) continue;
                if (isLate) component.LateSlot = kept;
                else component.UpdateSlot = kept;
                _items[kept++] = component;
            }

            _items.RemoveRange(kept, _items.Count - kept);
            _gaps = 0;
        }
    }
}
