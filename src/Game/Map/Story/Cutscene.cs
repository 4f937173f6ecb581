namespace orvel.game;

/// <summary>A scene of the home. Its actors are things and people of the map, by their ids.</summary>
public sealed class Cutscene : Timeline
{
    /// <summary>Raised with an actor that had to be made.</summary>
    public const string TransformItemLoadedGO = "Event_TransformItem_LoadedGameObject";

    private const float FirstMoment = 0.01f;

    private bool _goesOn;

    public bool trackable { get; set; }

    /// <summary>Where its people stay when it is over.</summary>
    public string[] mapPointIds { get; set; } = [];

    public bool resetMapCameraOrthographicByMoveAction { get; set; }

    public bool resetCharactorAnim { get; set; }

    public bool clearCloseupCacheCharactorID { get; set; }

    /// <summary>
    /// The first thing that is said in it; nothing in a silent one. Scenes that begin with the same words, as at home and on the
    /// island, are the same to the player.
    /// </summary>
    public string FirstWords => Object.GetComponentsInChildren<TimelineItem>().Select(static item => item switch
    {
        DialogueEvent line => line.dialogueID,
        SpeechBubbleEvent { contents: [var text, ..] } => text,
        _ => "",
    }).FirstOrDefault(static words => words.Length > 0, "");

    /// <summary>The people that it drives.</summary>
    public IEnumerable<string> Cast =>
        Object.GetComponentsInChildren<TimelineItem>().Select(item => item.ActorName)
            .Distinct().Where(CharactorConfig.Current.ContainsId);

    /// <summary>What it shows beside the home.</summary>
    internal IEnumerable<Texture> Art
    {
        get
        {
            // Only a thing's first line says all about its looks.
            var props = Object.GetComponentsInChildren<PropEvent>().DistinctBy(static prop => prop.Name);
            var portraits = Object.GetComponentsInChildren<DialogueEvent>().SelectMany(static each => each.Art);
            var effects = Object.GetComponentsInChildren<EffectEvent>().SelectMany(static each => each.Art);
            var clues = Object.GetComponentsInChildren<ClickableImageEvent>().SelectMany(static each => each.Art);
            var letters = Object.GetComponentsInChildren<LetterEvent>().SelectMany(static _ => LetterEvent.Art);
            return props.Select(static prop => prop.Sprite.Texture)
                .Concat(portraits).Concat(effects).Concat(clues).Concat(letters);
        }
    }

    /// <summary>
    /// Starts it with its first line already done. Else the home would be drawn once as it is afterwards, and a slow machine
    /// shows that for long enough to give the joke away.
    /// </summary>
    public void Begin()
    {
        Play();
        if (Duration > FirstMoment) OnUpdate(FirstMoment);
    }

    /// <summary>
    /// Takes up a scene that the end of the program cut short: behind what the player has answered already, or from its start.
    /// </summary>
    public void GoOn()
    {
        _goesOn = true;
        if (Object.GetComponentsInChildren<IQuestion>().Exists(static question => question.IsAnswered)) Skip();
    }

    public bool StillAsks(IQuestion question) => !_goesOn || !question.IsAnswered;

    /// <summary>
    /// A thing, a person or a point by its id, or any object by its path. What is not there is made from the template of that
    /// path.
    /// </summary>
    public override SceneObject? FindActor(string name)
    {
        var map = MapManager.Current;
        var found = map?.MapObjects.GetValueOrDefault(name)?.Object
            ?? map?.GetPoint(name)?.Object
            ?? base.FindActor(name)
            ?? World.Scenes.Find(name, true)
            ?? Load(name);
        if (found == null)
        {
            GameDebug.LogError($"[TransformItem]UpdateItem: cutscene = {Object.Name}, itemName = {name}, root = BrumeEnv");
        }

        return found;
    }

    protected override void OnStopped() => MapManager.Current?.LockMapPoints(mapPointIds);

    protected override void OnCreated() => Object.Name = Object.Name.Replace("(Clone)", "");

    private SceneObject? Load(string path)
    {
        var slash = path.LastIndexOf('/');
        if (slash < 0
            || World.Scenes.Find(path[..slash], true) is not { } parent
            || AssetUtility.LoadAsset("Other/Addon/" + path, false)?.Copy(parent) is not { } made)
        {
            return null;
        }

        made.Name = path[(slash + 1)..];
        EventManager.ExecuteEvent(TransformItemLoadedGO, made);
        return made;
    }
}
