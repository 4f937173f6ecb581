namespace orvel.game;

/// <content>What things on the board send out: carpet, clovers and candles.</content>
public sealed partial class EffectController
{
    private const float RollEnd = 0.25f;

    /// <summary>Where a lawnmower swallows, over the middle of its cell.</summary>
    private const float Mouth = 0.2f;

    public SceneObject? ShowCarpetRoll(GridPosition place, bool toLeft)
    {
        var path = "Level/RedCarpetSmooth/RedCarpetMove" + (toLeft ? "Left" : "Right");
        if (ShowEffectAndDestroy(path, new(place.col, place.row, 0)) is not { } roll) return null;
        roll.LocalScale = new(AssetUtility.ArtScale, AssetUtility.ArtScale, 1);
        roll.ShowSpineAnim("go", true);
        LevelBoard.Current?.gridMask.MaskGameObject(roll);
        return roll;
    }

    public void EndCarpetRoll(SceneObject roll)
    {
        roll.ShowSpineAnim("end");
        roll.RunActions(new KDelayTime(RollEnd), new KDestroy());
    }

    /// <summary>A clover spins to a cell; one from a cell with jam takes some along.</summary>
    public void FlyFish(ElementModel fish, GridPosition target, float seconds, bool hasJam)
    {
        if (CreateCloverAsMissile(fish.row, fish.col, fish.color) is not { } clover) return;
        clover.ShowAnim("fly", true);
        var trail = Particles + (hasJam ? "jam/jam_flying" : "target/target_flying2");
        SendOut(clover.Object, new(fish.col, fish.row), new(target.col, target.row), seconds, trail);
    }

    /// <summary>A sweet is drawn into a lawnmower, over everything that lies between.</summary>
    public void FlyToLawnmower(ElementModel jelly, ElementModel mower, float seconds)
    {
        if (CreateThrown(ElementModel.CreateJelly(jelly.color), new(jelly.col, jelly.row)) is not { } view) return;
        view.SetSortingOrder(GridDisplayData.SortingOrder_Flying_Element_For_Lawnmower);
        Fly(new AnimCurveInfo(view.Object, mower.col - jelly.col, mower.row - jelly.row + Mouth, 1, 1, seconds)
        {
            endCallBack = () => Remove(view.Object),
        }, "LawnmowerCollectJellyCurve");
    }

    /// <summary>A candle shoots off like a rocket.</summary>
    public void FlyMissile(Vector2 start, Vector2 end, float seconds)
    {
        if (AssetUtility.InstantiatePrefab("Effects/Spine/Candle") is not { } candle) return;
        candle.LocalScale = new(AssetUtility.ArtScale, AssetUtility.ArtScale, 1);
        candle.RunAction(new KKRotateBy(seconds, 0, 0, (end.X < start.X ? 1 : -1) * 540));
        SendOut(candle, start, end, seconds, Particles + "Lamp/Lamp_flying");
    }

    private void SendOut(SceneObject thing, Vector2 start, Vector2 end, float seconds, string trail)
    {
        thing.SetParent(gridEffectsHolder, false);
        thing.LocalPosition = new(start, 0);
        thing.SetSortingLayer(GridDisplayData.AboveGrid_SortingLayer);
        FlyInArc(thing, new(end, 0), seconds);
        if (ShowEffectAndDestroy(trail, new(start, 0)) is { } sparks) FlyInArc(sparks, new(end, 0), seconds);
    }
}
