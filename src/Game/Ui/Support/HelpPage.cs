namespace orvel.game;

/// <summary>What the help opens with.</summary>
/// <param name="Section">The only section to show; all where there is none of this name.</param>
/// <param name="Article">The article to open; the list of questions where it is empty.</param>
/// <param name="OffersNote">Whoever has read an answer may write to us.</param>
/// <param name="Closed">Called when the player has left.</param>
public sealed record HelpPage(string Section, string Article, bool OffersNote, Action Closed);
