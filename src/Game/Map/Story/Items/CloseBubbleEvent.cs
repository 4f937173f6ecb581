namespace orvel.game;

/// <summary>Ends what somebody says or thinks.</summary>
public sealed class CloseBubbleEvent : PersonItem
{
    protected override void Trigger(MapCharactorObject person) => person.CloseBubbleAction();
}
