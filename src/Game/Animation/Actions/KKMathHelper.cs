/*
 * Wraps double-precision maths and simple interpolation and limiting for callers that work in
 * float or int.
 */
namespace Velkit.Actions;

/// <summary>Single-precision helpers of the action library.</summary>
public static class KKMathHelper
{
    public const float Pi = MathF.PI;
    public const float TwoPi = MathF.PI * 2;
    public const float Pi_2 = MathF.PI / 2;
    public const float Pi_4 = MathF.PI / 4;

    public static float Sin(float radians) => MathF.Sin(radians);

    public static float Cos(float radians) => MathF.Cos(radians);

    /// <summary>
    /// The factor is a double, so rounding to float happens once, at the end.
    /// </summary>
    public static float ToDegrees(float radians) => (float)(radians * (180 / Math.PI));

    public static float ToRadians(float degrees) => (float)(degrees * (Math.PI / 180));

    /// <summary>
    /// The cast cuts towards 0 instead of rounding: Lerp(0, 10, 0.55f) gives 5. The amount isn't
    /// limited to 0 to 1.
    /// </summary>
    public static int Lerp(int value1, int value2, float amount) => (int)(value1 + ((value2 - value1) * amount));

    public static float Lerp(float value1, float value2, float amount) => ((value2 - value1) * amount) + value1;

    /// <summary>Where the limits are crossed the lower one wins.</summary>
    public static float Clamp(float value, float min, float max) => Math.Max(min, Math.Min(max, value));

    /// <summary>
    /// With crossed limits, Clamp(5, 10, 0) gives 10.
    /// </summary>
    public static int Clamp(int value, int min, int max) => Math.Max(min, Math.Min(max, value));
}
