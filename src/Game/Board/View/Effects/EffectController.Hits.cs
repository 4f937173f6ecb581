namespace orvel.game;

/// <content>What flies off the pieces.</content>
public sealed partial class EffectController
{
    /// <summary>Lets a hit on a piece be seen and heard, by what is left of it.</summary>
    public void PlayElimElementEffect(Element view)
    {
        if (view.element is not { } piece) return;
        if (SoundManager.Instance is { } sounds) view.PlayHitSound(sounds, piece);
        Show(view, view.BurstOf(piece));
    }

    public void ShowJellyElimEffect(ElementColor color, int row, int col) => ShowCell(JellyPath(color), row, col, 1);

    public void ShowGiftElimEffect(ElementColor color, int row, int col) => ShowCell(GiftPath(color), row, col, 1);

    internal static string JellyPath(ElementColor color) => color == ElementColor.MagicMirror
        ? Particles + "FireworkPillows/FireworkPillows_eliminate"
        : $"{Particles}brick_eliminate/brick{(int)color}_eliminate";

    internal static string GiftPath(ElementColor color) => $"{Particles}gift/gift_eliminate_{(int)color}";
}
