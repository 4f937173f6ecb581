namespace orvel.game;

/// <summary>
/// What the player should hear, but not in the middle of something. One piece of news after the other waits until nothing
/// else asks for attention, makes way when something does, and goes on after it.
/// </summary>
public sealed class News
{
    /// <summary>Boxes and scenes that wait for their turn as well come first.</summary>
    private const float CalmBefore = 1;

    private readonly List<Item> _items = [];
    private float _calmSeconds;
    private bool _isTelling;

    public bool IsWaiting => _items.Count > 0;

    /// <summary>With a medal it is good news, and is celebrated.</summary>
    public void Add(string text, float seconds, Medal? medal = null) => _items.Add(new(text, medal) { SecondsLeft = seconds });

    /// <summary>What the player has begun to read is no news any more.</summary>
    public void ForgetBegun() => _items.RemoveAll(static item => item.IsBegun);

    /// <param name="mayBegin">The next one may come, once that has been so for a moment.</param>
    /// <param name="mayGoOn">The one that is being read may stay.</param>
    /// <param name="delta">Seconds since the last frame.</param>
    public void Update(bool mayBegin, bool mayGoOn, float delta)
    {
        _calmSeconds = mayBegin ? _calmSeconds + delta : 0;
        if (PromptInfo.Current is not { } notice) return;
        if (_isTelling) Tell(notice, mayGoOn, delta);
        else if (_calmSeconds >= CalmBefore && !notice.prompting && _items is [var next, ..]) Begin(next, notice);
    }

    private void Begin(Item item, PromptInfo notice)
    {
        _isTelling = item.IsBegun = true;
        notice.ShowPrompt(item.Text, item.SecondsLeft);
        if (item.Medal != null) notice.Celebrate(item.Medal);
    }

    private void Tell(PromptInfo notice, bool mayGoOn, float delta)
    {
        var item = _items.Find(static item => item.IsBegun);
        item?.SecondsLeft -= delta;
        _isTelling = mayGoOn && item is { SecondsLeft: > 0 };
        if (_isTelling) return;
        if (item == null || notice.proText.Text == item.Text) notice.FadeAway();
        if (item is { SecondsLeft: < PromptInfo.Seconds }) _items.Remove(item);
    }

    private sealed record Item(string Text, Medal? Medal)
    {
        public float SecondsLeft { get; set; }

        public bool IsBegun { get; set; }
    }
}
