namespace orvel.game;

/// <summary>Lets a click break off whatever its figure does.</summary>
public sealed class CharacterUserInput : Component
{
    /// <summary>Sends the figure to a <see cref="CutscenePoint"/>, for its first scene. Anything else is ignored.</summary>
    public void OnInteractableClick(SceneObject clicked)
    {
        if (clicked.GetComponent<CutscenePoint>() is not { } point) return;
        GetComponent<BehaviourManager>()!.Clear();
        point.Invite(Object, 0);
    }
}
