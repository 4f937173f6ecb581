namespace Velkit;

/// <summary>Reports keys of an enumeration type, which belong to the operations that take a number.</summary>
public abstract class EnumChecker<KeyType>
{
    public static readonly bool isEnum = typeof(KeyType).IsEnum;

    public static void LogErrorIfIsEnum(KeyType key)
    {
        if (isEnum) GameDebug.LogError($"错误：不要使用枚举作为Key，请将其转化为 int：{key}");
    }
}
