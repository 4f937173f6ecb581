namespace orvel.game;

/// <summary>The space bar and Enter, for whoever reads with a hand on the keyboard.</summary>
public static class ReadingKeys
{
    public static bool ArePressed => World.Current.Input.Text == " " || World.Current.Input.Keys.Contains(Key.Enter);
}
