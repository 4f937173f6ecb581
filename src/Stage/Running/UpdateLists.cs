using System.Collections.Concurrent;
using System.Reflection;

namespace Stage;

/// <summary>Which enabled components want a first frame, an update or a late update, in the order they were enabled.</summary>
internal sealed class UpdateLists
{
    private static readonly ConcurrentDictionary<Type, Wants> Known = new();

    private readonly List<Component> first = [];
    private readonly Slots[] phases = Enumerable.Range(0, 6).Select(_ => new Slots()).ToArray();
    private readonly Slots late = new();

    public void Add(Component component)
    {
        var wants = Known.GetOrAdd(component.GetType(), Inspect);
        if (!component.HadFirstFrame) first.Add(component);
        if (wants.Update) component.UpdateSlot = phases[(int)wants.Phase].Add(component);
        if (wants.Late) component.LateSlot = late.Add(component);
    }

    public void Remove(Component component)
    {
        var wants = Known.GetOrAdd(component.GetType(), Inspect);
        if (wants.Update) phases[(int)wants.Phase].Remove(component.UpdateSlot, component);
        if (wants.Late) late.Remove(component.LateSlot, component);
        component.UpdateSlot = component.LateSlot = -1;
    }

    /// <summary>Also serves the components that first frames themselves create, so that nothing is drawn before its first frame.</summary>
    public void RunFirstFrames()
    {
        for (var i = 0; i < first.Count; i++)
        {
            var component = first[i];
            if (!component.IsLive || component.HadFirstFrame) continue;
            try
            {
                component.RunFirstFrame();
            }
            catch (Exception fault) when (component.Survives(fault))
            {
            }
        }

        first.Clear();
    }

    public void Run(UpdatePhase phase, float delta)
    {
        var slots = phases[(int)phase];
        var count = slots.Begin();
        for (var i = 0; i < count; i++)
        {
            if (slots[i] is { HadFirstFrame: true } component) Guard(component, delta, false);
        }

        slots.End(isLate: false);
    }

    public void RunLate(float delta)
    {
        var count = late.Begin();
        for (var i = 0; i < count; i++)
        {
            if (late[i] is { HadFirstFrame: true } component) Guard(component, delta, true);
        }

        late.End(isLate: true);
    }

    private static void Guard(Component component, float delta, bool isLate)
    {
        try
        {
            if (isLate) component.RunLateUpdate(delta);
            else component.RunUpdate(delta);
        }
        catch (Exception fault) when (component.Survives(fault))
        {
        }
    }

    private static Wants Inspect(Type type) => new(
        Overrides(type, "OnUpdate"),
        Overrides(type, "OnLateUpdate"),
        type.GetCustomAttribute<RunsInAttribute>(true)?.Phase ?? UpdatePhase.Game);

    private static bool Overrides(Type type, string method) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, [typeof(float)])!
            .DeclaringType != typeof(Component);

    private readonly record struct Wants(bool Update, bool Late, UpdatePhase Phase);

    /// <summary>A list that may change while it is walked: removed entries leave a gap that closes after the walk.</summary>
    private sealed class Slots
    {
        private readonly List<Component?> items = [];
        private int gaps;
        private int walks;

        public Component? this[int index] => items[index];

        public int Add(Component component)
        {
            items.Add(component);
            return items.Count - 1;
        }

        public void Remove(int index, Component component)
        {
            if (index < 0 || items[index] != component) return;
            items[index] = null;
            gaps++;
        }

        public int Begin()
        {
            walks++;
            return items.Count;
        }

        public void End(bool isLate)
        {
            if (--walks > 0 || gaps == 0) return;
            var kept = 0;
            for (var i = 0; i < items.Count; i++)
            {
                if (items[i] is not { } component) continue;
                if (isLate) component.LateSlot = kept;
                else component.UpdateSlot = kept;
                items[kept++] = component;
            }

            items.RemoveRange(kept, items.Count - kept);
            gaps = 0;
        }
    }
}
