namespace Stage;

/// <summary>The keys that mean something: the back key and those that edit text.</summary>
public enum Key
{
    Escape,
    Enter,
    Tab,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,

    /// <summary>A together with Ctrl, or with the command key of a Mac.</summary>
    SelectAll,
}
