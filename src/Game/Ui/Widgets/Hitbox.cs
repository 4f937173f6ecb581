namespace orvel.game;

/// <summary>Catches fingers in its rectangle without being seen.</summary>
public sealed class Hitbox : Graphic
{
    public override void Draw(DrawBrush brush)
    {
    }
}
