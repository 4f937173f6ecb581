namespace orvel.game;

/// <summary>Lets somebody walk to his mark. However it ends, he stands there.</summary>
public sealed class SetDestinationEvent : PausingItem
{
    public Stance at { get; set; }

    public string moveAnim { get; set; } = "";

    public float moveSpeed { get; set; } = -1;

    /// <summary>What he does when he is there.</summary>
    public string _animatorStateName { get; set; } = "";

    private MapCharactorObject? Person => Actor.OrNull()?.GetComponent<MapCharactorObject>();

    /// <summary>Sends somebody off. An empty animation, and a speed that is not above 0, leave him his own.</summary>
    public static void Walk(MapCharactorObject person, Stance mark, string animation, float speed, Action over)
    {
        person.figure.Play(Figure.Stand);
        person.MoveTo(mark, (_, _) => over());
        person.SetCurrCharactorMoveAnimConfigItem(animation);
        if (speed > 0) person.SetSpeed(speed);
    }

    protected override bool CanTrigger() => Person != null;

    protected override void StartAction() => Walk(Person!, at, moveAnim, moveSpeed, Arrive);

    /// <summary>Of several who walk at once the last lets the scene go on, and none does during a talk.</summary>
    private void Arrive()
    {
        willPause &=
            !Timeline.Object.GetComponentsInChildren<PausingItem>()
                .Any(other => other != this && other is { IsRunning: true, willPause: true });
        End();
    }

    protected override void EndAction()
    {
        if (Person is not { } person) return;
        if (person.IsMovingStatus()) person.StopMoving();
        person.Stance = at;
        if (_animatorStateName.Length > 0) person.figure.Play(_animatorStateName);
    }
}
