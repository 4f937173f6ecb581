/*
 * Works out once for each type, by reflection, which instance fields could hold a reference into a
 * copied tree, and caches that list. Fix then goes through the list on a shallow clone and swaps
 * each held value for what the TreeCopier resolves it to. Fields left off the list keep what the
 * shallow clone took over, so a plain class without the attribute stays shared.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Stage;

/// <summary>Which fields of a class or structure can refer into a copied tree, and mends them.</summary>
internal sealed class CopyPlan
{
    private static readonly ConcurrentDictionary<Type, CopyPlan> Plans = new();

    private static readonly Func<object, object> Clone =
        typeof(object).GetMethod("MemberwiseClone", BindingFlags.Instance | BindingFlags.NonPublic)!
            .CreateDelegate<Func<object, object>>();

    private readonly FieldInfo[] _fields;

    private CopyPlan(Type type)
    {
        var fields = new List<FieldInfo>();
        // GetFields leaves out the private fields of base classes, so each level is asked for its
        // own. Component's fields are skipped: CopyFor sets its Object.
        for (var at = type; at != null && at != typeof(Component) && at != typeof(object); at = at.BaseType)
        {
            fields.AddRange(at.GetFields(
                BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(field => MayRefer(field.FieldType)));
        }

        _fields = [.. fields];
    }

    public static CopyPlan For(Type type) => Plans.GetOrAdd(type, static key => new(key));

    public static object CloneShallow(object original) => Clone(original);

    public static bool IsCopied(Type type) => type.IsDefined(typeof(CopiedAttribute), true);

    public static bool IsCollection(Type type) =>
        type.IsGenericType && type.Namespace == "System.Collections.Generic" && type.GetConstructor(Type.EmptyTypes) != null;

    public static bool MayRefer(Type type)
    {
        // Primitives must go first: an int has a field of type int, so asking for its plan would
        // never end.
        if (type.IsPrimitive || type.IsEnum || type.IsPointer || type == typeof(string)) return false;
        if (type.IsValueType) return For(type)._fields.Length > 0;
        if (type.IsArray || type.IsInterface || type == typeof(object)) return true;
        if (typeof(Delegate).IsAssignableFrom(type) || typeof(Component).IsAssignableFrom(type) || type == typeof(SceneObject))
        {
            return true;
        }
        // Closures are compiler-generated classes and may have captured a component.
        return IsCollection(type) || IsCopied(type) || type.IsDefined(typeof(CompilerGeneratedAttribute));
    }

    /// <summary>
    /// By reflection: code of its own for each type would run no faster, and compiling it takes a moment at the first copy.
    /// </summary>
    public void Fix(object copy, TreeCopier copier)
    {
        foreach (var field in _fields)
        {
            var held = field.GetValue(copy);
            var twin = copier.Resolve(held);
            // For a structure this changes the box passed in, not the place it was read from.
            if (!ReferenceEquals(held, twin)) field.SetValue(copy, twin);
        }
    }
}
