namespace orvel.game;

/// <summary>Tells what the house is doing while the player waits. The next one goes on where the last one stopped.</summary>
public sealed class RandomLoadingTips : Component
{
    private const int Count = 10;
    private const float TimeLength = 2;

    private float _timeLeft = -1;

    public TextAddStringCycleEffect? CycleEffect { get; set; }

    public Label? Text { get; set; }

    /// <summary>Shows the next one.</summary>
    public void RandomText()
    {
        var place = World.Single<Place>();
        place.Index = place.Index < 0 ? World.Chance.Int(0, Count) : (place.Index + 1) % Count;
        var text = LangConfig.Current.GetLangByKey($"loading.hint.{place.Index}");
        if (CycleEffect.Exists()) CycleEffect.SetBaseText(text);
        else if (Text.Exists()) Text.Text = text;
        _timeLeft = TimeLength;
    }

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
