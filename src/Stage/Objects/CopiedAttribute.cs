namespace Stage;

/// <summary>
/// Marks a plain class whose objects belong to the component that holds them: copying a component copies them, too.
/// Without it, a copied component shares the object with its original, as fits models and loaded data.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class CopiedAttribute : Attribute;
