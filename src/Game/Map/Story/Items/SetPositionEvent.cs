namespace orvel.game;

/// <summary>
/// Puts somebody at a place. The opening of a scene may find him anywhere, so he fades over; later on, what he comes out of or
/// vanishes into hides the moment, and a fade would make a ghost of him.
/// </summary>
public sealed class SetPositionEvent : PersonItem
{
    private const float Opening = 0.2f;

    public Stance at { get; set; }

    /// <summary>He fades over later on, too: he begins a way outside the picture, which a tall window may show.</summary>
    public bool softly { get; set; }

    protected override void Trigger(MapCharactorObject person)
    {
        if (softly || FireTime < Opening) person.FadeOverTo(at);
        else person.Stance = at;
    }
}
