namespace Velkit;

/// <summary>Hears the new value of an observed property; null where the announcer passes none.</summary>
public delegate void PropChangedListener(object? changeValue);
