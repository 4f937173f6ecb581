namespace orvel.game;

/// <summary>What the engine asks of the level's effects. Places are in cells: x is the column, y the row.</summary>
public interface IBoardEffects
{
    /// <summary>Where board effects and flying pieces go.</summary>
    SceneObject? gridEffectsHolder => null;

    /// <summary>Shows a template after a delay and removes it after its duration; with duration 0 the caller keeps it.</summary>
    SceneObject? ShowEffectAndDestroy(string path, Vector3 position, float delay = 0, float duration = 0, float scale = 1,
        SceneObject? parent = null, string? sortingLayer = null, float? rotation = null) => null;

    void DestroyEffect(SceneObject? effect, float scale = 1)
    {
    }

    /// <summary>The sound and the glow of a newly made special piece.</summary>
    void PlayComplexBornEffect(IElementView? view)
    {
    }

    void ShowHBombEffect(ElementColor color, int row, int col, float scale = 1, bool madeByColorBomb = false)
    {
    }

    void ShowVBombEffect(ElementColor color, int row, int col, float scale = 1, bool madeByColorBomb = false)
    {
    }

    void ShowSBombEffect(ElementColor color, int row, int col)
    {
    }

    void ShowSquareWithSquare(Vector3 position, ElementColor color, int power)
    {
    }

    void ShowCommonCombination(Vector3 position)
    {
    }

    void ShowColorWithColorCombination(Vector3 position)
    {
    }

    void ShowColorWithColorExplosion(Vector3 position)
    {
    }

    void ShowColorWithColorExplosionMagicMirror(Vector3 position)
    {
    }

    void ShowJamSpreadEffect(int row, int col)
    {
    }

    void ShowSplashHoneyEffect(int row, int col, float angle)
    {
    }

    void ShowShuffleElim(Vector3 position)
    {
    }

    void ShowShuffleHoleElim(Vector3 position)
    {
    }

    void ShowCollectBombEffetForActivity(IElementView? view)
    {
    }

    void UmbrellaSideElimParticleFly(Vector2 start, Vector2 end, ElementColor color)
    {
    }

    /// <summary>Flies something from a jar or a bucket to a cell. Like all flights that answer, it gives its seconds.</summary>
    float PlayTriggerFlyAnim(ElementModel element, GridPosition target) => FlightPath.OfThrow(target.col - element.col).Seconds;

    float PopcornFlyCurve(Vector2 start, GridPosition target) => Flights.PopcornSeconds(start, target);

    /// <summary>A fly mob flies from where it is to a cell.</summary>
    float FlyMob(IElementView? view, ElementModel mob, GridPosition target) =>
        FlightPath.OfFlyMob(new(target.col - mob.col, target.row - mob.row)).Seconds;

    /// <summary>A new piece is thrown onto its cell.</summary>
    void ThrowPiece(IElementView? view, Vector2 start, GridPosition target, float seconds)
    {
    }

    /// <summary>Flies what has left through an exit to a target's counter, which sinks then if it is informed.</summary>
    void ExitElementFlyToTargetByCurve(SceneObject item, int targetIndex, float destroyDelay, bool inform)
    {
    }

    /// <summary>
    /// What gathers round a colour bomb, in the look of the line, area or cross piece it was swapped with. The caller keeps it.
    /// </summary>
    SceneObject? ShowColorBombCharge(SceneObject bomb, BombType partner) => null;

    /// <summary>A laser from a colour bomb to a target so many columns and rows away. The caller keeps it.</summary>
    SceneObject? ShowColorLaser(SceneObject bomb, Vector2 offset) => null;

    /// <summary>A piece flies to the moves counter, which then shows so many moves.</summary>
    void FlyMovesToCounter(IElementView? view, int moves)
    {
    }

    /// <summary>A coin shows itself at a place and then flies to the coin counter.</summary>
    void FlyCoinToCounter(Vector2 start, float showTime, float flyTime)
    {
    }

    /// <summary>A fish of an eliminated one flies to a cell.</summary>
    float FlyFish(ElementModel fish, GridPosition target, bool hasJam) => FlightPath.OfFish(target.col - fish.col).Seconds;

    /// <summary>A missile of a firework flies to a place.</summary>
    void FlyMissile(Vector2 start, Vector2 end, float seconds)
    {
    }

    /// <summary>A jelly of an eliminated one is sucked into a lawnmower.</summary>
    void FlyToLawnmower(ElementModel jelly, ElementModel mower, float seconds)
    {
    }

    /// <summary>The visible end of a carpet that unrolls. The caller moves it and ends it.</summary>
    SceneObject? ShowCarpetRoll(GridPosition place, bool toLeft) => null;

    /// <summary>It fades while it slides on at so many cells a second.</summary>
    void EndCarpetRoll(SceneObject roll, float speed)
    {
    }
}
