namespace orvel.game;

/// <summary>Puts somebody at a place.</summary>
public sealed class SetPositionEvent : PersonItem
{
    public Stance at { get; set; }

    protected override void Trigger(MapCharactorObject person) => person.FadeOverTo(at);
}
