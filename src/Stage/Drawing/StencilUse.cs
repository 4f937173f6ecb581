namespace Stage;

/// <summary>
/// What a renderer does with the stencil: nothing, write a value where it draws, or draw only where a value stands.
/// </summary>
public readonly record struct StencilUse(StencilUse.Mode How, int Reference)
{
    /// <summary>What drawing does with the stencil.</summary>
    public enum Mode
    {
        None,

        /// <summary>Writes the reference wherever its picture is not transparent, and draws no colour.</summary>
        WriteOnly,

        /// <summary>Draws and writes the reference.</summary>
        Write,

        /// <summary>Draws only where exactly the reference stands.</summary>
        OnlyWhereEqual,
    }
}
