namespace orvel.game;

/// <summary>A place to which a <see cref="CharacterAI"/> may go, and the scenes that it can play there.</summary>
public sealed class CutscenePoint : Component
{
    /// <summary>Those that are switched on.</summary>
    public static List<CutscenePoint> All => World.Current.Single<List<CutscenePoint>>();

    public IReadOnlyList<Timeline> Cutscenes { get; init; } = [];

    /// <summary>Which way whoever arrives looks.</summary>
    public float Facing { get; init; }

    /// <summary>Queues the walk here and one of its scenes, where it has that.</summary>
    public void Invite(SceneObject character, int scene)
    {
        var steps = character.GetComponent<BehaviourManager>()!;
        steps.Add(new MoveBehaviour(Object, character.GetComponent<CharacterMovement>()!));
        if (scene < Cutscenes.Count) steps.Add(new PlayCutsceneBahaviour(Cutscenes[scene]));
    }

    protected override void OnEnabled() => All.Add(this);

    protected override void OnDisabled() => World.Single<List<CutscenePoint>>().Remove(this);
}
