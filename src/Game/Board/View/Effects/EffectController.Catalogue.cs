namespace orvel.game;

/// <content>The effects that the board asks for by name, each with its sound.</content>
public sealed partial class EffectController
{
    private const string Particles = "Effects/Particle/";
    private const string ColorColor = Particles + "Color_ColorBomb_brume/ColorBomb_ColorBomb_";

    /// <summary>The presets of the camera's shake: the first belongs to the spoon.</summary>
    private const int BlastShake = 1, LargeBlastShake = 2;

    public void PlayBreakObstacleEffect(Obstacle view, int hp)
    {
        switch (view.obstacle?.type)
        {
            case ObstacleType.Bubble when hp <= 1:
                ShowAt(view, "Effects/Particle/Bubble/bubble_break", 1);
                sounds.PlaySound("Bubble_Collect");
                break;
            case ObstacleType.Pretzel or ObstacleType.Chain:
                ShowAt(view, "game/particles/pretzel_break", 1);
                sounds.PlaySound("Obstacle_Rope_Decrease");
                break;
            case ObstacleType.IceBlock:
                ShowAt(view, Particles + "ice_layer/ice_layer_break", 1);
                sounds.PlaySound("Obstacle_Glass_Decrease");
                break;
            case ObstacleType.Container:
                ShowAt(view, Particles + "Container/container_break", 1);
                sounds.PlaySound("Obstacle_Frame_Decrease");
                break;
        }
    }

    /// <summary>What flies off a piece that was hit, by what is left of it.</summary>
    public void PlayElimElementEffect(Element view)
    {
        if (view.element is not { } piece) return;
        var (hp, color) = (piece.hp, (int)piece.color);
        if (HitSound.Of(piece) is { } sound) sounds.PlaySound(sound);
        switch (piece.type)
        {
            case ElementType.Jelly or ElementType.MarkedJelly:
                ShowAt(view, piece.color == ElementColor.MagicMirror
                    ? Particles + "FireworkPillows/FireworkPillows_eliminate"
                    : $"{Particles}brick_eliminate/brick{color}_eliminate", 1);
                break;
            case ElementType.CupCake:
                ShowAt(view, "game/particles/cake_break", 1.4f);
                break;
            case ElementType.Lock:
                ShowAt(view, Particles + "Door/door_eliminate", 1.4f, 0.3f);
                break;
            case ElementType.Waffle:
                ShowAt(view, $"{Particles}Waffle/waffle{(hp switch { 5 => "5", 6 => "6", 2 or 3 or 4 => "4_2", _ => "1" })}_break", 1);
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
                ShowAt(view, $"{Particles}Button/Button_{(hp == 2 ? "3_2_0" : hp > 0 ? "4_32_1_0" : piece.lastHp > 2 ? "3_4_0" : "1_2_0")}", 1);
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
                ShowAt(view, $"{Particles}gift/gift_eliminate_{color}", 1);
                break;
            case ElementType.FlyMob when hp == 0:
                view.Object.SetParent(gridEffectsHolder, false);
                ShowAt(view, $"{Particles}fly_mob/eliminate_effect_{color}", 1);
                break;
        }
    }

    public void PlayCrushAdditionEffect(Addition view)
    {
        var path = view.addition?.type switch
        {
            AdditionType.IceLayer => "ice_layer/ice_layer_break",
            AdditionType.Tiles => "Floor/Floor_eliminate",
            AdditionType.Honey => "honey/honey_break",
            _ => null,
        };
        if (path != null) ShowAt(view, Particles + path, 1);
    }

    public void PlayAddAdditionEffect(Addition view)
    {
        if (view.addition is { IsHoney: true }) ShowAt(view, Particles + "honey/honey_spread", 1, 0.2f);
    }

    public void PlayComplexBornEffect(IElementView? view)
    {
        if (view is not Element { element: { } piece } made || !made.Exists()) return;
        if (piece.isFish) sounds.PlaySound("Quad_Create");
        if (piece.isBomb)
        {
            if (piece.isColorBomb) sounds.CreateColorBomb();
            else if (!piece.isDyeBomb) sounds.CreateStripedBomb();
            ShowEffectAndDestroy(Particles + "bomb/bomb", new(0, 0, -0.001f), duration: 1, parent: made.Object);
        }

        made.ShowBombAnim();
    }

    /// <summary>Jam stays where it is, so a target that asks for it counts at once.</summary>
    public void ShowJamSpreadEffect(int row, int col)
    {
        ShowCell(Particles + "jam/jam_spread", row, col, 5);
        var target = Engine.Instance.level.GetTargetIndexByItem(ItemType.Jam, 0, ElementColor.None);
        Announce(target, 0);
        Arrive(target, null);
    }

    public void ShowHBombEffect(ElementColor color, int row, int col, float scale = 1, bool madeByColorBomb = false) =>
        ShowCell(LinePath(color, "heng", madeByColorBomb), row, col, 2, scale);

    public void ShowVBombEffect(ElementColor color, int row, int col, float scale = 1, bool madeByColorBomb = false) =>
        ShowCell(LinePath(color, "shu", madeByColorBomb), row, col, 2, scale);

    public void ShowSBombEffect(ElementColor color, int row, int col)
    {
        ShowCell("Effects/Spine/Bomb/SpineZhaShizi", row, col, 2)?.ShowSpineAnim("bomb_square");
        cameraShake.OrNull()?.StartShake(BlastShake);
    }

    /// <summary>An explosion that reaches so many cells from its middle.</summary>
    public void ShowSquareWithSquare(Vector3 position, ElementColor color, int power)
    {
        var width = (2 * power) + 1;
        ShowEffectAndDestroy("Effects/Spine/Bomb/SpineZhaSquare", position, duration: 1.5f, scale: width / 3f)?.ShowSpineAnim($"bomb_cross_{width}x{width}");
        cameraShake.OrNull()?.StartShake(power > 1 ? LargeBlastShake : BlastShake);
    }

    /// <summary>Two special pieces become one.</summary>
    public void ShowCommonCombination(Vector3 position) => ShowEffectAndDestroy(Particles + "move_combination/move_combination_1", position, duration: 3);

    public void ShowColorWithColorCombination(Vector3 position)
    {
        ShowEffectAndDestroy(ColorColor + "1_a", position, duration: 2.3f);
        ShowEffectAndDestroy(ColorColor + "1_b", position, duration: 2.1f);
        ShowEffectAndDestroy("Effects/Spine/SpecialEffect/ColorBomb_ColorBomb", position, duration: 2.3f);
    }

    public void ShowColorWithColorExplosion(Vector3 position)
    {
        ShowEffectAndDestroy(ColorColor + "2", position, 2.1f, 2);
        After(2.1, () => cameraShake.OrNull()?.StartShake(LargeBlastShake));
    }

    public void ShowColorWithColorExplosionMagicMirror(Vector3 position) => ShowEffectAndDestroy(ColorColor + "2", position, duration: 2);

    public void ShowSplashHoneyEffect(int row, int col, float angle)
    {
        for (var side = -1; side <= 1; side += 2)
        {
            if (ShowEffectAndDestroy("Level/Effect/HoneyExplode", new(col, row, 0), duration: 1.08f, scale: 0.61f, rotation: angle) is not { } splash) continue;
            splash.LocalScale = splash.LocalScale with { X = splash.LocalScale.X * side };
            splash.ShowSpineAnim("honey_jar_horizontal");
        }
    }

    public void ShowShuffleElim(Vector3 position) =>
        ShowEffectAndDestroy("Level/Grid/shuffle_top", position, duration: 2.5f, scale: 0.6f, sortingLayer: GridDisplayData.AboveGrid_SortingLayer);

    public void ShowShuffleHoleElim(Vector3 position) =>
        ShowEffectAndDestroy("game/particles/Restart", position, duration: 4, scale: 0.6f, sortingLayer: GridDisplayData.AboveGrid_SortingLayer);

    private static string LinePath(ElementColor color, string way, bool madeByColorBomb) => color == ElementColor.MagicMirror
        ? $"{Particles}FireworkPillows/FireworkPillows_{way}"
        : $"{Particles}explode_striped_brume/zha_{way}{(madeByColorBomb ? "_cai" : "")}";

    private SceneObject? ShowCell(string path, int row, int col, float duration, float scale = 1) =>
        ShowEffectAndDestroy(path, new(col, row, 0), duration: duration, scale: scale);

    private void ShowAt(ItemView view, string path, float duration, float delay = 0)
    {
        // Large pieces stand on their lower left cell.
        var place = view.Object.LocalPosition;
        var (width, height) = view.model is { } item ? (item.colSpan, item.rowSpan) : (1, 1);
        ShowEffectAndDestroy(path, new(place.X + ((width - 1) / 2f), place.Y + ((height - 1) / 2f), 0), delay, duration, (1 + Math.Max(width, height)) / 2f);
    }
}
