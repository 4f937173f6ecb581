/*
 * Treats enumerations as ints through boxing, which works only where the underlying type is int.
 * The tests answer false for anything else, while Add and Remove throw an ArgumentException.
 */
namespace Velkit;

/// <summary>Tests and changes flags of 32-bit enumerations.</summary>
public static class EnumerationExtensions
{
    /// <summary>True when every bit of the value is set.</summary>
    public static bool Has<T>(this Enum type, T value) =>
        TryRead(type, out var flags) && TryRead(value, out var flag) && (flags & flag) == flag;

    public static bool Is<T>(this Enum type, T value) =>
        TryRead(type, out var flags) && TryRead(value, out var other) && flags == other;

    public static T Add<T>(this Enum type, T value) => Combine(type, value, "append", (flags, flag) => flags | flag);

    /// <summary>
    /// Clears the given bits and leaves the rest: 5 without 4 is 1, and 1 without 4 stays 1.
    /// </summary>
    public static T Remove<T>(this Enum type, T value) => Combine(type, value, "remove", (flags, flag) => flags & ~flag);

    /// <summary>
    /// Unboxing to int demands an exact match, so a byte enumeration or a null value lands in the
    /// catch.
    /// </summary>
    private static T Combine<T>(Enum type, T value, string verb, Func<int, int, int> combine)
    {
        try
        {
            var result = combine((int)(object)type, (int)(object)value!);
            return (T)(object)result;
        }
        catch (Exception error) when (error is InvalidCastException or NullReferenceException)
        {
            throw new ArgumentException($"Could not {verb} value from enumerated type '{typeof(T).Name}'.", error);
        }
    }

    /// <summary>
    /// Checks the type before unboxing, so it never throws; null doesn't fit either.
    /// </summary>
    private static bool TryRead(object? value, out int number)
    {
        var fits = value is int || (value is Enum && Enum.GetUnderlyingType(value.GetType()) == typeof(int));
        number = fits ? (int)value! : 0;
        return fits;
    }
}
