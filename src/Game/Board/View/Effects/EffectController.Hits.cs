namespace orvel.game;

/// <content>What flies off the pieces.</content>
public sealed partial class EffectController
{
    /// <summary>What flies off a piece that was hit, by what is left of it.</summary>
    public void PlayElimElementEffect(Element view)
    {
        if (view.element is not { } piece) return;
        var (hp, color) = (piece.hp, (int)piece.color);
        HitSound.Play(piece);
        switch (piece.type)
        {
            case ElementType.Jelly or ElementType.MarkedJelly:
                ShowAt(view, JellyPath(piece.color), 1);
                break;
            case ElementType.CupCake or ElementType.Lock:
                ShowAt(view, "game/particles/cake_break", 1.4f);
                break;
            case ElementType.Waffle:
                var bite = hp switch { 5 => "5", 6 => "6", 2 or 3 or 4 => "4_2", _ => "1" };
                ShowAt(view, $"{Particles}Waffle/waffle{bite}_break", 1);
                break;
            case ElementType.HoneyJar:
                ShowAt(view, Particles + "honeyJar/honey_jar_break", 1);
                break;
            case ElementType.JamJar:
                ShowAt(view, Particles + "jam/jam_jar_strike", 1);
                break;
            case ElementType.CottonCandy:
                ShowAt(view, "game/particles/CottonCandy/CottonCandy_eliminate", 1.6f);
                break;
            case ElementType.Button:
                var loss = hp == 2 ? "3_2_0" : hp > 0 ? "4_32_1_0" : piece.lastHp > 2 ? "3_4_0" : "1_2_0";
                ShowAt(view, $"{Particles}Button/Button_{loss}", 1);
                break;
            case ElementType.AntiqueBox:
                if (hp == 0) ShowAt(view, Particles + "antiquebox/antiquebox_break1", 1.4f);
                else if (hp > 1) ShowAt(view, $"{Particles}antiquebox/antiquebox_break{(hp > 3 ? "5" : "4_3")}", 1.4f);
                else if (view.grid?.model?.GetCellAt(piece.position)?.collectionModel is { type: CollectionType.Antique })
                    ShowAt(view, Particles + "antiquebox/antiquebox_break2_has", 1.4f);
                break;
            case ElementType.Treasure:
                ShowAt(view, Particles + (hp > 0 ? "antiquebox/antiquebox_break5" : "treasure/treasure_open"), 1.4f);
                break;
            case ElementType.Table when hp == 0:
                ShowAt(view, Particles + "table/table_clear", 1.4f, 0.4f);
                break;
            case ElementType.Stone:
                ShowAt(view, "game/particles/Stone/stone_eliminate_" + hp, 1);
                break;
            case ElementType.ColorCopier:
                ShowAt(view, Particles + "Mirror/Mirror_1", 1);
                break;
            case ElementType.MiceBox:
                ShowAt(view, $"{Particles}MiceBox_broken/MiceBox_broken_{hp + 1}", 1);
                break;
            case ElementType.Lamp:
                ShowAt(view, Particles + "Lamp/Lamp_eliminate", 1.5f);
                break;
            case ElementType.CuckooClock when hp == 0:
                ShowAt(view, Particles + "CuckooClock/CuckooClock_eliminate", 1.5f, 0.18f);
                break;
            case ElementType.Statue:
                ShowAt(view, $"{Particles}statue/statue_{(hp is 1 or 2 ? 1 : 2)}", 2.1f);
                break;
            case ElementType.Telephone:
                ShowAt(view, Particles + "Telephone/Telephone_eliminate", 2.7f);
                break;
            case ElementType.Climber or ElementType.WaterPot:
                ShowAt(view, $"{Particles}fly_mob/eliminate_effect_{color}", 1);
                break;
            case ElementType.Mushroom:
                ShowAt(view, Particles + "mushroom/mushroom_break", 1);
                break;
            case ElementType.Gift:
                ShowAt(view, GiftPath(piece.color), 1);
                break;
            case ElementType.FlyMob when hp == 0:
                view.Object.SetParent(gridEffectsHolder, false);
                ShowAt(view, $"{Particles}fly_mob/eliminate_effect_{color}", 1);
                break;
        }
    }

    public void ShowJellyElimEffect(ElementColor color, int row, int col) => ShowCell(JellyPath(color), row, col, 1);

    public void ShowGiftElimEffect(ElementColor color, int row, int col) => ShowCell(GiftPath(color), row, col, 1);

    private static string JellyPath(ElementColor color) => color == ElementColor.MagicMirror
        ? Particles + "FireworkPillows/FireworkPillows_eliminate"
        : $"{Particles}brick_eliminate/brick{(int)color}_eliminate";

    private static string GiftPath(ElementColor color) => $"{Particles}gift/gift_eliminate_{(int)color}";
}
