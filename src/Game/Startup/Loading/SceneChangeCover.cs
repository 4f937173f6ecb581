namespace OrvelCore;

/// <summary>
/// The curtain that each window of the shell carries. One window closes it and the next begins with its own closed, so the player
/// sees a single curtain across the change of scenes. Nothing can be touched while any of it is there.
/// </summary>
public sealed class SceneChangeCover : SkeletonRenderer
{
    public const string Closing = "loading1", Closed = "loading_", Opening = "loading2";

    /// <summary>The frame in which a scene is built is long. Without a limit it would swallow the opening.</summary>
    private const float LongestStep = 1 / 15f;

    /// <summary>What the closed curtain covers, in units of its drawing.</summary>
    public static readonly Vector2 Size = new(2600, 1080);

    /// <summary>Some curtain is closing or closed. It is asked in every frame.</summary>
    public static bool IsCovering =>
        Shown.Exists(static cover => cover.IsShut && cover.Object.Scene == World.Current.Scenes.Active);

    /// <summary>Nothing can be seen behind it.</summary>
    public static bool IsClosed => IsCovering && Shown.Exists(static cover => cover.CurrentAnimation == Closed);

    private static List<SceneChangeCover> Shown => World.Current.Single<List<SceneChangeCover>>();

    private bool IsShut => Object.IsActive && CurrentAnimation is Closing or Closed;

    /// <summary>
    /// Closes the curtain of this scene for somebody who has none, and then calls. Without any it calls at once.
    /// </summary>
    public static void Leave(Action covered)
    {
        if (IsCovering) return;
        if (All().FirstOrDefault(cover => cover.Object.Parent!.IsActive) is { } found) found.Cover(covered);
        else covered();
    }

    /// <summary>
    /// Closes it and calls once nothing of the scene can be seen. Who comes while it is shut already is too late.
    /// </summary>
    public void Cover(Action covered)
    {
        if (IsShut) return;
        Object.SetActive(true);
        SoundManager.Instance?.WallPaperTransition();
        Play(Closing).Completed += _ =>
        {
            Play(Closed, true);
            covered();
        };
    }

    /// <summary>
    /// Opens it and puts it away. Behind the other curtain it goes unseen, or a second one would open after that.
    /// </summary>
    public void Uncover(Action? uncovered = null)
    {
        ArtDelivery.Settle();
        if (LoadingTips.IsInSight) PutAway();
        else Play(Opening).Completed += _ => PutAway();

        void PutAway()
        {
            Object.SetActive(false);
            uncovered?.Invoke();
        }
    }

    protected override void OnEnabled()
    {
        Shown.Add(this);
        Fit();
    }

    protected override void OnDisabled() => World.Single<List<SceneChangeCover>>().Remove(this);

    protected override void OnUpdate(float delta) => base.OnUpdate(Math.Min(delta, LongestStep));

    protected override void OnLateUpdate(float delta) => Fit();

    private static IEnumerable<SceneChangeCover> All() =>
        World.Current.Scenes.Active.Roots.SelectMany(root => root.GetComponentsInChildren<SceneChangeCover>(true));

    /// <summary>Fills the whole picture, however its window is moved and scaled.</summary>
    private void Fit()
    {
        var screen = Canvas.Of(Object)!.Root.Object;
        var shares = screen.GetUiRect().Size / Size;
        var scale = Math.Max(shares.X, shares.Y) * screen.WorldScale.X / Math.Max(Object.Parent!.WorldScale.X, 1e-6f);
        Object.LocalScale = new(scale, scale, 1);
        Object.Position = screen.Position;
    }
}
