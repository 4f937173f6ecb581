namespace orvel.game;

/// <summary>As its base, with the longest names in the texts.</summary>
public sealed class TextCheckCloseUp : TextCheck
{
    protected override string Shown(string text) => FormateString(text);
}
