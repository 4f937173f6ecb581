namespace orvel.game;

/// <summary>What an alert says, and what its buttons do before it closes.</summary>
public class AlertInfo
{
    /// <summary>In the player's language.</summary>
    public string content { get; set; } = "";

    public Action? onClose { get; set; }

    public Action? onEnsure { get; set; }

    public Action? onCancel { get; set; }

    /// <summary>Without it the alert does not hear the back key.</summary>
    public Action? escapeEvent { get; set; }
}
