namespace orvel.game;

/// <summary>Whose card is opened, and whether its head still bears the mark for news.</summary>
public sealed record CharacterInfoBoxData(string cid, bool highLight);
