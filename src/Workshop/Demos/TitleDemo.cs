namespace orvel.game;

/// <summary>The title as the program shows it.</summary>
public sealed class TitleDemo : Demo
{
    public override void Build() => World.Current.Templates.Create("Window_MainMenu");
}
