/*
 * Checks by reflection that the fields reached through UnsafeAccessor still exist with the
 * expected type, since a wrong name would otherwise show only when the accessor is called.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using Stage.MonoGame;

namespace Stage.Tests.Drawing;

public sealed class BorrowedFieldTests
{
    /// <summary>A new version of the graphics library may call them something else, and the compiler wouldn't notice.</summary>
    [Fact]
    public void The_librarys_private_fields_that_we_use_are_there()
    {
        const BindingFlags Any = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;
        // A field accessor takes the field's owner as its first parameter and returns a reference
        // to the field, so GetElementType is needed to get from the reference to the type itself.
        var borrowed = typeof(StageWindow).Assembly.GetTypes()
            .SelectMany(type => type.GetMethods(Any))
            .Where(method => method.GetCustomAttribute<UnsafeAccessorAttribute>() is { Kind: UnsafeAccessorKind.Field })
            .Select(method => (
                User: method.DeclaringType!.Name,
                Owner: method.GetParameters()[0].ParameterType,
                method.GetCustomAttribute<UnsafeAccessorAttribute>()!.Name,
                Type: method.ReturnType.GetElementType()))
            .ToList();
        // Assert.All passes on an empty list, so a search that finds nothing has to fail here.
        Assert.NotEmpty(borrowed);
        Assert.All(borrowed, field => Assert.True(
            field.Type == field.Owner.GetField(field.Name!, Any)?.FieldType,
            $"{field.User} uses the field {field.Name} of {field.Owner}, which is no longer there as {field.Type}."));
    }
}
