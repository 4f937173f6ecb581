/*
 * Play loads a scene, files it in _cutscenes under its start type and begins it. When the scene
 * raises Finished, OnCutsceneFinished takes it out, undoes what Play changed on the screen, tells
 * the listeners and destroys its object. The fields for the current blocking and feedback scene
 * are kept in step with that table. Story art, home status, black bar and camera size are changed
 * for blocking scenes alone.
 */
namespace orvel.game;

/// <summary>
/// Starts the scenes of the home and knows which are running. While a blocking one does, the screen is the scene's.
/// </summary>
public sealed class CutsceneManager : Component
{
    public const string CutsceneStartEvent = "CutsceneManagerCutsceneStart";
    public const string CutsceneFinishEvent = "CutsceneManagerCutsceneFinish";
    public const string EventCutsceneTrigger = "Event_Cutscene_trigger";

    private readonly OrderedDictionary<Cutscene, CutsceneStartType> _cutscenes = [];
    private Cutscene? _currBlockCutscene;
    private Cutscene? _currFeedbackCutscene;

    public static CutsceneManager? Current => World.Current.TryGetSingle<CutsceneManager>(out var manager) ? manager : null;

    public static bool IsBlocking => Current?._currBlockCutscene != null;

    public required MapCamera _camera { get; init; }

    /// <summary>None where there is no such scene: whoever waits for it goes on as if it were over.</summary>
    /// <param name="cutsceneName">A whole path, or a name below "Cutscenes/". An empty one plays nothing.</param>
    /// <param name="startType">Why it is started.</param>
    /// <param name="trackable">Kept on the scene.</param>
    public Cutscene? Play(string cutsceneName, CutsceneStartType startType, bool trackable)
    {
        if (cutsceneName.Length == 0) return null;
        if (startType == CutsceneStartType.Task) MapManager.Current?.UpdateViews();
        if (startType.IsBlocking()) _currBlockCutscene?.Stop();
        if (startType == CutsceneStartType.Feedback) _currFeedbackCutscene?.Skip();
        GameDebug.Log("GetCutScene=============" + cutsceneName);
        var path = cutsceneName.StartsWith("Other/Addon", StringComparison.Ordinal) ? cutsceneName : "Cutscenes/" + cutsceneName;
        if (AssetUtility.GetCutscene(path, Object) is not { } cutscene)
        {
            // No Finished can come from a scene that isn't there, so the trigger is told here;
            // else the event waiting behind the task would not start. The namespace is needed
            // because a constant of this class has the same name.
            if (startType == CutsceneStartType.Task) game.EventCutsceneTrigger.Current?.OnTaskSceneOver();
            return null;
        }

        // Subscribed and filed before Begin, so a scene that is over within its first moment is
        // still found and cleaned up.
        cutscene.Finished += OnCutsceneFinished;
        cutscene.trackable = trackable;
        _cutscenes[cutscene] = startType;
        if (startType == CutsceneStartType.Feedback) _currFeedbackCutscene = cutscene;
        if (startType.IsBlocking())
        {
            ArtDelivery.Current.OfStory = [.. cutscene.Art];
            _currBlockCutscene = cutscene;
            BrumeEnvController.Current?.Status = BrumeEnvStatus.Cutscene;
            BlackBar.Current?.Show();
            _camera.SetOrthographicSizeToDefault();
        }

        EventManager.ExecuteEvent(CutsceneStartEvent, cutscene, startType);
        var art = ArtDelivery.Current.Lend(cutscene.Art);
        if (art.MoveNext()) StartRoutine(Bring(art));
        cutscene.Begin();
        return cutscene;
    }

    public bool Has(string cutsceneName) => Get(cutsceneName) != null;

    public bool Has(CutsceneStartType startType) => Get(startType) != null;

    public Cutscene? Get(string cutsceneName) =>
        _cutscenes.Keys.FirstOrDefault(scene => scene.Object.Name.Equals(cutsceneName, StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// The type may be a mask: Point | MapNext, 264, finds a scene started as Point, since 264
    /// &amp; 8 is 8. In the table, one started as None fits whatever is asked. Null when nothing
    /// fits.
    /// </summary>
    public Cutscene? Get(CutsceneStartType startType) => startType switch
    {
        CutsceneStartType.Feedback => _currFeedbackCutscene,
        CutsceneStartType.Block => _currBlockCutscene,
        _ => _cutscenes.FirstOrDefault(scene => (startType & scene.Value) == scene.Value).Key,
    };

    public void StopAllCutScene()
    {
        // Goes over a copy, since a scene that finishes is taken out of the table by
        // OnCutsceneFinished.
        foreach (var scene in _cutscenes.Keys.ToArray()) scene.Stop();
    }

    protected override void OnCreated() => World.SetSingle(this);

    protected override void OnDestroyed() => World.RemoveSingle<CutsceneManager>();

    /// <summary>
    /// Play has already taken the first step, so this waits a frame before each further one.
    /// </summary>
    private static IEnumerator<Wait?> Bring(IEnumerator<float> art)
    {
        do yield return null;
        while (art.MoveNext());
    }

    private void OnCutsceneFinished(Timeline sender)
    {
        var cutscene = (Cutscene)sender;
        // A scene that is no longer in the table is ignored, so a second call does nothing. While
        // the game closes, only the table is updated.
        if (!_cutscenes.Remove(cutscene, out var startType) || IsDestroyed || !GameManager.GameIsActive) return;
        if (startType == CutsceneStartType.Feedback) _currFeedbackCutscene = null;
        if (startType.IsBlocking())
        {
            ArtDelivery.Current.OfStory = [];
            _currBlockCutscene = null;
            _camera.ReturnToDefaultSize();
            if (BrumeEnvController.Current is { Status: BrumeEnvStatus.Cutscene } home)
                home.Status = home.LastStatus == BrumeEnvStatus.BeachPartyMap
                    ? BrumeEnvStatus.BeachPartyMap
                    : BrumeEnvStatus.Normal;
            BlackBar.Current?.Hide();
        }

        if (startType == CutsceneStartType.Event) GameManager.Instance.User!.CountSeen(cutscene);
        if (cutscene.clearCloseupCacheCharactorID) Closeup.Current?.ClearCacheCharactorIds();
        // Table and fields are cleared by now, so a listener may start the next scene; the object
        // goes last because listeners still read its name.
        EventManager.ExecuteEvent(CutsceneFinishEvent, cutscene, startType);
        cutscene.Object.Destroy();
    }
}
