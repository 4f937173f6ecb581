namespace orvel.game;

/// <summary>A present of the lucky streak: it lands on the board, and bursts over the piece that was in it.</summary>
public sealed class StreakParcel : Component
{
    /// <summary>Larger than its cell: the rest of the level comes in at the same time, and draws the eye elsewhere.</summary>
    private const float Size = 2;

    private const float FallHeight = 5;
    private const float FallSeconds = 0.45f;
    private const float SquashSeconds = 0.08f;
    private const float SpringSeconds = 0.2f;

    /// <summary>Its piece is on the board by the end of it.</summary>
    private const float RestSeconds = 0.5f;

    /// <summary>The clover on it stands out over the cell.</summary>
    private static readonly Vector3 Landing = new(0.04f, 0.12f, 0);

    public required SceneObject parcel { get; init; }

    protected override void OnEnabled()
    {
        parcel.LocalPosition = new(0, FallHeight, 0);
        parcel.LocalScale = new(Size, Size, 1);
        parcel.RunActions(
            new KKEaseSineIn(new KKMoveTo(FallSeconds, Landing)),
            new KKScaleTo(SquashSeconds, Size * 1.2f, Size * 0.8f, 1),
            new KKEaseBackOut(new KKScaleTo(SpringSeconds, Size, Size, 1)),
            new KDelayTime(RestSeconds),
            new VaxoCallFunc(Burst),
            new KKEaseBackIn(new KKScaleTo(0.16f, 0, 0, 1)));
    }

    private void Burst()
    {
        SoundManager.Instance?.PlaySound("VFX_OpenGiftBox");
        EffectController.Current?.ShowEffectAndDestroy("Effects/Particle/bomb/bomb", Object.LocalPosition, duration: 1);
    }
}
