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

    protected override bool CanTrigger() => Person != null;

    protected override void StartAction()
    {
        var person = Person!;
        person.figure.Play(Figure.Stand);
        person.MoveTo(at, (_, _) => End());
        person.SetCurrCharactorMoveAnimConfigItem(moveAnim);
        if (moveSpeed > 0) person.SetSpeed(moveSpeed);
    }

    protected override void EndAction()
    {
        if (Person is not { } person) return;
        if (person.IsMovingStatus()) person.StopMoving();
        person.Stance = at;
        if (_animatorStateName.Length > 0) person.figure.Play(_animatorStateName);
    }
}
