namespace orvel.game;

/// <summary>A message with an amount of something below it.</summary>
public sealed class ConfirmBoxInfo : AlertInfo
{
    /// <summary>Not shown unless above 0.</summary>
    public int num { get; set; }

    public Sprite? icon { get; set; }
}
