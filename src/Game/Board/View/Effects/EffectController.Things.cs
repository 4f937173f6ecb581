/*
 * Sets carpet rolls, clovers, sweets and candles going on the board, at places in cells where x is
 * the column and y the row. Each call returns without waiting for the motion. A carpet roll stays
 * with the caller until it is passed to EndCarpetRoll, while the flights end in their own removal.
 */
namespace orvel.game;

/// <content>What things on the board send out: carpet, clovers and candles.</content>
public sealed partial class EffectController
{
    private const float RollStart = 0.12f, RollEnd = 0.1f;

    /// <summary>
    /// No duration is passed on, so the roll stays until EndCarpetRoll; null means that no effect
    /// could be made.
    /// </summary>
    public SceneObject? ShowCarpetRoll(GridPosition place, bool toLeft)
    {
        var path = "Level/RedCarpetSmooth/RedCarpetMove" + (toLeft ? "Left" : "Right");
        var floor = LevelBoard.Current?.currGridView.GetHolder(GridHolderType.RedCarpet);
        if (ShowEffectAndDestroy(path, new(place.col, place.row, -0.1f), parent: floor) is not { } roll) return null;
        roll.LocalScale = new(AssetUtility.ArtScale, AssetUtility.ArtScale, 1);
        roll.ShowSpineAnim("go", true);
        roll.SetAlpha(0);
        roll.RunAction(new KKSpineFadeIn(RollStart));
        LevelBoard.Current?.gridMask.MaskGameObject(roll);
        return roll;
    }

    public void EndCarpetRoll(SceneObject roll, float speed)
    {
        // A roll ended within its first 0.12 seconds is still fading in, which would work against
        // the fade out.
        roll.StopAllActions();
        // Speed is signed, in units a second: -5 slides it 0.5 to the left during the 0.1 seconds.
        roll.RunActions(
            new KKSpawn(new KKMoveBy(RollEnd, new(speed * RollEnd, 0, 0)), new KKSpineFadeOut(RollEnd)), new KDestroy());
    }

    /// <summary>A clover flies to a cell, stalk last; one from a cell with jam takes some along.</summary>
    public float FlyFish(ElementModel fish, GridPosition target, bool hasJam)
    {
        var clover = CreateCloverAsMissile(fish.row, fish.col, fish.color);
        if (clover != null)
        {
            clover.ShowAnim(hasJam ? "cloverB_flying_jam" : "cloverB_flying", true);
            clover.Object.AddComponent<RotionController>();
            clover.Object.AddComponent<EdgeFade>();
            var trail = Particles + (hasJam ? "jam/jam_flying" : "target/target_flying2");
            ShowEffectAndDestroy(trail, Vector3.Zero, parent: clover.Object);
        }

        // The seconds come from the path alone, so the caller can time the landing even when no
        // clover was made.
        return AddItweenPathEffect(clover?.Object, FlightPath.OfFish(target.col - fish.col), target);
    }

    /// <summary>A sweet is drawn into a lawnmower, over everything that lies between.</summary>
    public void FlyToLawnmower(ElementModel jelly, ElementModel mower, float seconds)
    {
        if (CreateThrown(new(jelly.type, color: jelly.color), new(jelly.col, jelly.row)) is not { } view) return;
        view.SetSortingOrder(GridDisplayData.SortingOrder_Flying_Element_For_Lawnmower);
        var way = new Vector2(mower.col - jelly.col, mower.row - jelly.row) + ElementLawnmower.JellyFlyOffset(mower.direction);
        Fly(new AnimCurveInfo(view.Object, way.X, way.Y, 1, 1, seconds)
        {
            endCallBack = () => Remove(view.Object),
        }, "LawnmowerCollectJellyCurve");
    }

    /// <summary>A candle shoots off like a rocket. Its sparks stay a moment after it has struck.</summary>
    public void FlyMissile(Vector2 start, Vector2 end, float seconds)
    {
        var missile = ShowEffectAndDestroy(
            Particles + "Candlelabra/candlelabra_flying", new(start, 0), sortingLayer: GridDisplayData.AboveGrid_SortingLayer);
        if (missile == null) return;
        // Zero degrees points up: a flight of 3 columns to the right gives Atan2(-3, 0), which is
        // -90.
        missile.LocalAngle = float.RadiansToDegrees(MathF.Atan2(start.X - end.X, end.Y - start.Y));
        Fly(new AnimCurveInfo(missile, end.X - start.X, end.Y - start.Y, 1, 1, seconds)
        {
            endCallBack = () =>
            {
                // Only the candle vanishes on arrival; the object lives on for half a second so
                // that its sparks can fade.
                missile.Find("candle")?.SetActive(false);
                ParticleSystem.StopAll(missile);
                Remove(missile, 0.5f, false);
            },
        }, "CandlelabraCurue");
    }
}
