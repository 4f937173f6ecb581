/*
 * Makes copied components refer to copies instead of originals. Each pair goes to Remember first;
 * then Finish runs CopyPlan over the copied components and, after that, their RunCopied. Resolve
 * decides what a held value becomes, and copies plain objects, closures, arrays and collections
 * when it first meets them. Those pairs join the remembered ones in _twins, so that two references
 * to one object end at one twin.
 */
using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Stage;

/// <summary>Points the references of copied components at the copied objects.</summary>
internal sealed class TreeCopier
{
    /// <summary>
    /// Compares by reference, so that two equal but separate objects keep separate twins.
    /// </summary>
    private readonly Dictionary<object, object> _twins = new(ReferenceEqualityComparer.Instance);
    private readonly List<Component> _copies = [];

    public void Remember(object original, object twin)
    {
        _twins[original] = twin;
        if (twin is Component component) _copies.Add(component);
    }

    public void Finish()
    {
        foreach (var component in _copies) CopyPlan.For(component.GetType()).Fix(component, this);
        // A loop of its own, so that no callback runs before all copies have been through Fix.
        foreach (var component in _copies) component.RunCopied();
    }

    /// <summary>What a copy should hold where the original held this.</summary>
    public object? Resolve(object? held)
    {
        if (held is null or string) return held;
        if (_twins.TryGetValue(held, out var twin)) return twin;
        // Without a twin it lies outside the copied tree and stays shared.
        if (held is SceneObject or Component) return held;

        var type = held.GetType();
        if (held is ValueType) return CopyPlan.MayRefer(type) ? ResolveStructure(held, type) : held;
        if (held is Delegate handler) return ResolveDelegate(handler);
        if (held is Array array) return ResolveArray(array, type);
        if (held is ICollection or IEnumerable && CopyPlan.IsCollection(type)) return ResolveCollection(held, type);
        return CopyPlan.IsCopied(type) ? Twin(held) : held;
    }

    private object Twin(object original)
    {
        var twin = CopyPlan.CloneShallow(original);
        // Remembered before its references are fixed: when A holds B and B holds A, the way back
        // finds this twin instead of copying without end.
        _twins[original] = twin;
        CopyPlan.For(twin.GetType()).Fix(twin, this);
        return twin;
    }

    private object ResolveStructure(object held, Type type)
    {
        var copy = CopyPlan.CloneShallow(held);
        CopyPlan.For(type).Fix(copy, this);
        return copy;
    }

    private Delegate ResolveDelegate(Delegate handler)
    {
        var parts = handler.GetInvocationList();
        var changed = false;
        for (var i = 0; i < parts.Length; i++)
        {
            if (parts[i].Target is not { } target) continue;
            // A closure goes to Twin without asking CopyPlan.IsCopied; a second handler on the
            // same closure finds that twin through Resolve.
            var twin = target.GetType().IsDefined(typeof(CompilerGeneratedAttribute)) && !_twins.ContainsKey(target)
                ? Twin(target)
                : Resolve(target);
            if (ReferenceEquals(twin, target)) continue;
            parts[i] = parts[i].Method.CreateDelegate(parts[i].GetType(), twin);
            changed = true;
        }

        return changed ? Delegate.Combine(parts)! : handler;
    }

    private Array ResolveArray(Array array, Type type)
    {
        var copy = (Array)array.Clone();
        _twins[array] = copy;
        if (!CopyPlan.MayRefer(type.GetElementType()!) || array.Rank != 1) return copy;
        for (var i = 0; i < copy.Length; i++) copy.SetValue(Resolve(copy.GetValue(i)), i);
        return copy;
    }

    private object ResolveCollection(object held, Type type)
    {
        // The new collection gets the old comparer, so that it tells keys apart by the same rule.
        object?[] comparer = type.GetProperty("Comparer") is { } how ? [how.GetValue(held)] : [];
        if (held is IDictionary dictionary)
        {
            var copy = (IDictionary)Activator.CreateInstance(type, comparer)!;
            _twins[held] = copy;
            foreach (DictionaryEntry entry in dictionary) copy.Add(Resolve(entry.Key)!, Resolve(entry.Value));
            return copy;
        }

        var items = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(type.GetGenericArguments()[0]))!;
        foreach (var item in (IEnumerable)held) items.Add(Resolve(item));
        var twin = held is IList ? items : Activator.CreateInstance(type, [items, .. comparer])!;
        _twins[held] = twin;
        return twin;
    }
}
