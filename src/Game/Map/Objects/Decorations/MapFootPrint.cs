namespace orvel.game;

/// <summary>
/// Leaves a print wherever one of its feet lifts off. It has no looks: its stage or style only says whether it does.
/// </summary>
public sealed class MapFootPrint : MapObject
{
    private const float OnTheGround = 0.0005f;

    private (SceneObject Foot, bool IsLeft, float RestHeight, bool WasDown)[] _feet = [];
    private Queue<(SceneObject Print, double Time)> _footPrints = [];
    private bool _active;

    /// <summary>Stands on the ground.</summary>
    public required SceneObject footReference { get; init; }

    public required SceneObject[] lFoots { get; init; }

    public required SceneObject[] rFoots { get; init; }

    /// <summary>The pattern of all prints, drawn for a left foot.</summary>
    public required SceneObject lFootPrint { get; init; }

    /// <summary>For each look from <see cref="minActiveIndex"/> on, whether there are prints.</summary>
    public required bool[] actives { get; init; }

    public int minActiveIndex { get; init; } = -1;

    /// <summary>Seconds for which a print stays, also while the game's time stands still.</summary>
    public required float footPrintStandTimeLength { get; init; }

    public override void SetSkin(int index) => _active = actives.ElementAtOrDefault(index - minActiveIndex);

    public override void Step()
    {
        while (_footPrints.TryPeek(out var oldest) && World.Clock.Unscaled - oldest.Time >= footPrintStandTimeLength)
        {
            _footPrints.Dequeue().Print.Destroy();
        }

        if (!_active) return;
        foreach (ref var foot in _feet.AsSpan())
        {
            var isDown = HeightOf(foot.Foot) - foot.RestHeight < OnTheGround;
            if (foot.WasDown && !isDown) LeavePrint(foot.Foot, foot.IsLeft);
            foot.WasDown = isDown;
        }
    }

    protected override void OnCreated()
    {
        _feet = [.. lFoots.Concat(rFoots).Select((foot, i) => (foot, i < lFoots.Length, HeightOf(foot), true))];
        _footPrints = [];
        base.OnCreated();
    }

    private float HeightOf(SceneObject foot) => Ground.FromWorld(foot.Position - footReference.Position).Y;

    private void LeavePrint(SceneObject foot, bool isLeft)
    {
        var print = lFootPrint.Copy(foot);
        print.LocalPosition = lFootPrint.LocalPosition;
        print.LocalEuler = lFootPrint.LocalEuler;
        print.LocalScale = lFootPrint.LocalScale * new Vector3(isLeft ? 1 : -1, 1, 1);
        print.SetParent(Object, true);
        print.SetActive(true);
        _footPrints.Enqueue((print, World.Clock.Unscaled));
    }
}
