namespace orvel.game;

/// <summary>Lets somebody say one of some texts, and not the one at the place that was chosen last.</summary>
public sealed class SpeechBubbleEvent : PersonItem
{
    public float delay { get; set; }

    public string[] contents { get; set; } = [];

    protected override void Trigger(MapCharactorObject person)
    {
        if (contents.Length == 0 || !Timeline.IsWatched) return;
        var last = World.Single<LastChoice>();
        var others = Enumerable.Range(0, contents.Length).Where(index => index != last.Index).ToList();
        var chosen = contents.Length == 1 ? 0 : last.Index = others[World.Chance.Int(0, others.Count)];
        var words = Closeup.WordingOf(contents[chosen], GameManager.Instance.User!.TimesSeen(Timeline as Cutscene));
        person.headRoot.Bubble<SpeechBubble>()?.Speak(delay, words, true, person.IsBubbleUsePadding());
    }

    private sealed class LastChoice
    {
        public int Index { get; set; } = -1;
    }
}
