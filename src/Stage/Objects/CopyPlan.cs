using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace Stage;

/// <summary>Which fields of a class or structure can refer into a copied tree, with compiled code that mends them.</summary>
internal sealed class CopyPlan
{
    private static readonly ConcurrentDictionary<Type, CopyPlan> Plans = new();

    private static readonly Func<object, object> Clone =
        typeof(object).GetMethod("MemberwiseClone", BindingFlags.Instance | BindingFlags.NonPublic)!
            .CreateDelegate<Func<object, object>>();

    private readonly Action<object, TreeCopier>? _fix;

    private CopyPlan(Type type)
    {
        var fields = new List<FieldInfo>();
        for (var at = type; at != null && at != typeof(Component) && at != typeof(object); at = at.BaseType)
        {
            fields.AddRange(at.GetFields(
                BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(field => MayRefer(field.FieldType)));
        }

        if (fields.Count > 0) _fix = Compile(type, fields);
    }

    public static CopyPlan For(Type type) => Plans.GetOrAdd(type, static key => new(key));

    public static object CloneShallow(object original) => Clone(original);

    public static bool IsCopied(Type type) => type.IsDefined(typeof(CopiedAttribute), true);

    public static bool IsCollection(Type type) =>
        type.IsGenericType && type.Namespace == "System.Collections.Generic" && type.GetConstructor(Type.EmptyTypes) != null;

    public static bool MayRefer(Type type)
    {
        if (type.IsPrimitive || type.IsEnum || type.IsPointer || type == typeof(string)) return false;
        if (type.IsValueType) return For(type)._fix != null;
        if (type.IsArray || type.IsInterface || type == typeof(object)) return true;
        if (typeof(Delegate).IsAssignableFrom(type) || typeof(Component).IsAssignableFrom(type) || type == typeof(SceneObject))
        {
            return true;
        }
        return IsCollection(type) || IsCopied(type) || type.IsDefined(typeof(CompilerGeneratedAttribute));
    }

    public void Fix(object copy, TreeCopier copier) => _fix?.Invoke(copy, copier);

    private static Action<object, TreeCopier> Compile(Type type, List<FieldInfo> fields)
    {
        var method = new DynamicMethod("Fix" + type.Name, null, [typeof(object), typeof(TreeCopier)], type, skipVisibility: true);
        var code = method.GetILGenerator();
        var resolve = typeof(TreeCopier).GetMethod(nameof(TreeCopier.Resolve))!;
        void LoadOwner()
        {
            code.Emit(OpCodes.Ldarg_0);
            if (type.IsValueType) code.Emit(OpCodes.Unbox, type);
        }

        foreach (var field in fields)
        {
            LoadOwner();
            code.Emit(OpCodes.Ldarg_1);
            LoadOwner();
            code.Emit(OpCodes.Ldfld, field);
            code.Emit(OpCodes.Box, field.FieldType);
            code.Emit(OpCodes.Callvirt, resolve);
            code.Emit(OpCodes.Unbox_Any, field.FieldType);
            code.Emit(OpCodes.Stfld, field);
        }

        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<object, TreeCopier>>();
    }
}
