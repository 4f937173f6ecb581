namespace orvel.game;

/// <content>Being put somewhere else without a jump.</content>
public sealed partial class MapCharactorObject
{
    private const float FadeSeconds = 0.35f;

    /// <summary>Seconds in sight before anybody would miss him.</summary>
    private const double Glimpse = 0.1;

    /// <summary>Before the home has settled, the player has seen nobody standing anywhere.</summary>
    private bool IsKnownToBeHere =>
        Object.IsActive && BrumeEnvController.Current?.IsSettled == true && World.Clock.Now - _shownAt > Glimpse;

    private double _shownAt;

    /// <summary>He is there at once, and fades in while his likeness fades out where he was.</summary>
    public void FadeOverTo(Stance mark)
    {
        if (mark.Place != walker.Place)
        {
            if (IsKnownToBeHere) LeaveLikeness();
            var body = figure.Skeleton.Object;
            body.StopAllActions();
            body.setOpacity(0);
            body.RunAction(new KKFadeTo(FadeSeconds, 1));
        }

        Stance = mark;
    }

    protected override void OnEnabled() => _shownAt = World.Clock.Now;

    private void LeaveLikeness()
    {
        var body = figure.Skeleton;
        if (body.Current() is not { } pose) return;
        var place = new SceneObject("Likeness", Object.Parent)
        {
            Position = body.Object.Position,
            LocalScale = body.Object.LocalScale,
        };
        var likeness =
            new SkeletonRenderer
            {
                Skeleton = body.Skeleton,
                Skin = body.Skin,
                FlipX = body.FlipX,
                Tint = body.Tint,
                Order = GetComponent<SortingGroup>()!.Order,
            };
        place.AddComponent(likeness);
        likeness.Play(pose.Animation, true);
        likeness.Seek(pose.Time);
        place.RunActions(new KKFadeTo(FadeSeconds, 0), new KDestroy());
    }
}
