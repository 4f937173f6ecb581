namespace orvel.game;

/// <content>
/// What he says and does: first whether there is anything to find, so that nobody searches for nothing, and then something about
/// his own home.
/// </content>
public sealed partial class VisitHost
{
    /// <summary>Facings in which he looks towards us.</summary>
    private const float ToTheRight = 180, ToTheLeft = 270;

    /// <summary>Seconds until the curtain is open, and until the card of a find has left.</summary>
    private const float GreetsAfter = 1.2f, CardStays = 2.6f;

    /// <summary>So many seconds after a word or a movement comes the next.</summary>
    private const float Pause = 5;

    /// <summary>Seconds in which a further click belongs to the one before it.</summary>
    private const float DoubleClick = 0.7f;

    private static readonly string[] _news = ["visit.news.0", "visit.news.1", "visit.news.2"];
    private static readonly string[] _noNews = ["visit.noNews.0", "visit.noNews.1", "visit.noNews.2", "visit.noNews.3"];
    private static readonly string[] _allFound = ["visit.allFound.0", "visit.allFound.1", "visit.allFound.2"];
    private static readonly string[] _pastimes = ["Sip", "Ponder", "Stretch"];

    private const string SaidKey = "VisitHost_said";

    private string _voice = "";
    private float _untilNext = float.PositiveInfinity;
    private bool _hasGreeted, _hasTold;
    private int _pastime;

    /// <summary>What he is about to say.</summary>
    private Routine? _next;

    /// <summary>Styles that the player can still take home from here.</summary>
    private IEnumerable<MapIndicatorObject> Finds => _map.Indicators.Values.Where(mark => mark.IsToBeFound);

    protected override void OnCreated()
    {
        EventTriggerListener.Get(Object).onClick += _ =>
        {
            if (_untilNext < Pause - DoubleClick) Talk();
        };
        Subscriptions.Of(this)
            .On<string>(MapUIVisit.FoundUnlockSkinEvent, _ => Applaud())
            .On<bool>(MapUIVisit.ActiveUpdateEvent, isStaying =>
            {
                if (!isStaying) SayGoodbye();
            });
    }

    protected override void OnUpdate(float delta)
    {
        if ((_untilNext -= delta) > 0) return;
        _untilNext = Pause;
        if (_hasTold || Finds.Any()) figure.Play(_pastimes[_pastime++ % _pastimes.Length]);
        else Talk();
    }

    /// <summary>As long as there is anything to find, he shows the way to it.</summary>
    private void Talk()
    {
        if (NearestTo(Object.Position, Finds) is { } find) PointAt(find, Pick(_news));
        else if (_hasGreeted) TellOfHome();
        else Say(Pick(GameManager.Instance.User!.AwaitsStyles ? [.. _noNews, "visit.noNews.soFar"] : _noNews), "Wave");
        _hasGreeted = true;
    }

    private void TellOfHome()
    {
        _hasTold = true;
        var things = _room.Things.Select(thing => _map.GetMapEnviromentObject(thing.Id)).OfType<MapEnviromentObject>()
            .Where(static thing => thing is { IsSeen: true, CurrentSkinIndex: >= 0 })
            .ToDictionary(static thing => $"visit.own.{thing.id}");
        string[] remarks = [.. things.Keys.Where(LangConfig.Current.HasLangByKey)];
        if (remarks.Length == 0)
        {
            figure.Play("Wave");
            return;
        }

        var remark = Pick(remarks);
        PointAt(things[remark], remark);
    }

    /// <summary>The card of the find has the word first.</summary>
    private void Applaud()
    {
        headRoot.StopBubbles();
        figure.Play("Clap");
        _untilNext = CardStays + Pause;
        _next?.Stop();
        _next = After(CardStays, () =>
        {
            if (Finds.Any()) Talk();
            else Say(Pick(_allFound), "Cheer");
        });
    }

    /// <summary>The curtain is closing, so there is no time to read.</summary>
    private void SayGoodbye()
    {
        if (figure.Is("Wave")) return;
        _next?.Stop();
        _untilNext = float.PositiveInfinity;
        headRoot.StopBubbles();
        figure.Play("Wave");
        SoundManager.Instance?.PlaySound(_voice);
    }

    private void PointAt(Component thing, string text)
    {
        figure.Walker.Facing = FacingTowards(thing, Object.Position);
        Say(text, Math.Abs(thing.Object.Position.X - Object.Position.X) < _body.X / 2 ? "Talk" : "Point");
    }

    /// <summary>His words hang behind him, so that they never hide what he points at.</summary>
    private void Say(string text, string gesture)
    {
        _untilNext = Pause;
        figure.Play(gesture);
        SoundManager.Instance?.PlaySound(_voice);
        if (headRoot.Bubble<SpeechBubble>() is not { } bubble) return;
        bubble.IsOnLeft = figure.Walker.Facing == ToTheRight;
        bubble.Speak(0, text, true, false);
    }

    /// <summary>What no neighbour has said for the longest time, also before a restart. Each begins elsewhere.</summary>
    private string Pick(IReadOnlyList<string> texts)
    {
        var said = Preferences.Current.GetString(SaidKey).Split(' ').ToList();
        var first = _map.User.avataId % texts.Count;
        var text = texts.Skip(first).Concat(texts.Take(first)).MinBy(said.IndexOf)!;
        said.Remove(text);
        said.Add(text);
        Preferences.Current.SetString(SaidKey, string.Join(' ', said));
        return text;
    }
}
