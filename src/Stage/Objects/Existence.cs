using System.Diagnostics.CodeAnalysis;

namespace Stage;

/// <summary>The one test for "is it there and not destroyed": <c>view.Exists()</c>.</summary>
public static class Existence
{
    public static bool Exists([NotNullWhen(true)] this SceneObject? thing) => thing is { IsDestroyed: false };

    public static bool Exists([NotNullWhen(true)] this Component? thing) => thing is { IsDestroyed: false };

    /// <summary>The thing itself, or null where it is gone: for use with <c>?.</c> and <c>??</c>.</summary>
    public static T? OrNull<T>(this T? thing) where T : Component => thing.Exists() ? thing : null;

    public static SceneObject? OrNull(this SceneObject? thing) => thing.Exists() ? thing : null;
}
