namespace orvel.game;

/// <summary>
/// Tells what is being done at home, or at the beach, while the player waits. The next one goes on where the last one stopped.
/// </summary>
public sealed partial class RandomLoadingTips : Component
{
    private const float TimeLength = 2;

    private float _timeLeft = -1;

    public TextAddStringCycleEffect? CycleEffect { get; set; }

    public Label? Text { get; set; }

    /// <summary>Shows the next one.</summary>
    public void RandomText()
    {
        var place = World.Single<Place>();
        var texts = BeachPartyEvent.IsOnBeach ? _beachHints : _randomLangKeys;
        var hints = texts.GetValueOrDefault(LangConfig.Current.CurLangCode) ?? texts[LangConfig.DefaultLangCode];
        place.Index = place.Index < 0 ? World.Chance.Int(0, hints.Length) : (place.Index + 1) % hints.Length;
        var text = hints[place.Index];
        if (CycleEffect.Exists()) CycleEffect.SetBaseText(text);
        else if (Text.Exists()) Text.Text = text;
        _timeLeft = TimeLength;
    }

    /// <summary>On the curtain the last hint of the former time still stands, perhaps in another language.</summary>
    protected override void OnCreated() => Subscriptions.Of(this).On(UITextLanguage.CHANGE_UI_LANG_CONTENT_EVENT, RandomText);

    protected override void OnUpdate(float delta)
    {
        _timeLeft -= delta;
        if (_timeLeft <= 0) RandomText();
    }

    private sealed class Place
    {
        public int Index { get; set; } = -1;
    }
}
