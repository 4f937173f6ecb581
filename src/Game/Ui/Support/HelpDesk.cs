namespace orvel.game;

/// <summary>
/// Stands in for a support service: it keeps what it was told, and opens the game's own help. Who wants to talk writes a note,
/// since nobody would answer.
/// </summary>
public sealed class HelpDesk
{
    public const string Conversation = "conversation";

    public string Language { get; set; } = "";

    public string Name { get; set; } = "";

    public string Email { get; set; } = "";

    public string Identifier { get; set; } = "";

    public IReadOnlyDictionary<string, string> Metadata { get; set; } = new Dictionary<string, string>();

    public IReadOnlyList<string> Tags { get; set; } = [];

    /// <summary>How many answers wait for the player. Nobody writes any; tests and cheats may.</summary>
    public int Unread { get; set; }

    /// <summary>What was asked for last, and when it would offer to write to us.</summary>
    public (string Page, string Contact) Shown { get; private set; }

    public void Show(string page, string contact, Action ended)
    {
        Shown = (page, contact);
        if (page == Conversation)
        {
            PopupPanelManager.Current?.ShowRatingGameFeedbackBox();
            ended();
            return;
        }

        var (section, article) = page.Split('/') switch
        {
            ["section", var id] => (id, ""),
            ["faq", var id] => ("", id),
            _ => ("", ""),
        };
        PopupPanelManager.Current?.ShowHelpBox(new(section, article, contact == CustomerSupport.AfterReading, ended));
    }
}
