namespace orvel.game;

/// <summary>On a duckling that hides in the open: it runs off when the mouse comes near, twice at most.</summary>
public sealed class ShyDuckling : Component
{
    /// <summary>World units.</summary>
    private const float Way = 1.7f, Fright = 1.25f;

    private const float Speed = 2.4f, BreathSeconds = 4;

    private int _flights = 2;
    private float _goal;
    private float _breath;

    protected override void OnUpdate(float delta)
    {
        if (Object.GetComponentInChildren<SkeletonRenderer>() is not { } duckling) return;
        var place = Object.LocalPosition;
        if (place.X == _goal)
        {
            _breath -= delta;
            if (_flights > 0 && _breath <= 0 && MouseSide() is { } side) RunFrom(side, duckling);
            return;
        }

        var step = Math.Clamp(_goal - place.X, -Speed * delta, Speed * delta);
        Object.LocalPosition = place with { X = place.X + step };
        if (place.X + step == _goal) duckling.Play(duckling.FirstAnimation, true);
    }

    /// <summary>-1 where the mouse is left of it, 1 for the right; none while it is far away.</summary>
    private int? MouseSide()
    {
        if (World.Input.Mouse is not { } mouse || Camera.Main is not { } camera) return null;
        if (EventUtil.IsPointerOverEventSystem()) return null;
        var way = camera.ScreenToWorld(mouse).AsVector2() - Object.Position.AsVector2();
        return way.Length() > Fright ? null : way.X < 0 ? -1 : 1;
    }

    private void RunFrom(int side, SkeletonRenderer duckling)
    {
        _flights--;
        _goal = _goal == 0 ? -side * Way : 0;
        _breath = BreathSeconds;
        duckling.FlipX = _goal < Object.LocalPosition.X != duckling.Object.LocalScale.X < 0;
        duckling.Play("run", true);
        SoundManager.Instance?.PlaySoundBundle(FindDucksActivityMapDucksManager.BABY_DUCK_SOUND);
    }
}
