/*
 * Picks one of the contents at random and shows it in a bubble at the person's head; an unwatched
 * scene or an empty pick shows nothing.
 */
namespace orvel.game;

/// <summary>Lets somebody think of one of some pictures.</summary>
public sealed class ImageBubbleEvent : PersonItem
{
    public float delay { get; set; }

    public string[] contents { get; set; } = [];

    public bool autoStop { get; set; } = true;

    protected override void Trigger(MapCharactorObject person)
    {
        if (Timeline.IsWatched && StringUtil.GetRandomValue(contents) is { Length: > 0 } picture)
            person.headRoot.Bubble<ImaginationBubble>()?.Image(delay, picture, autoStop, person.IsBubbleUsePadding(), person.id);
    }
}
