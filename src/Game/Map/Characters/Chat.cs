namespace orvel.game;

/// <summary>Decides who may talk to himself now, so that the home murmurs and never chatters.</summary>
public sealed class Chat
{
    /// <summary>Seconds for which somebody is silent after a remark.</summary>
    private const double Silence = 20;

    /// <summary>
    /// What a bubble over a head may cover, in world units: half its width, and from where to where it reaches.
    /// </summary>
    private const float HalfBubble = 3.2f, BubbleFoot = -0.3f, BubbleTop = 2;

    /// <summary>World units that each button at the side is wider and higher than.</summary>
    private const float ButtonSize = 0.5f;

    /// <summary>How long a remark is read: for each sign, and at least.</summary>
    private const double ReadingASign = 0.09, ShortestReading = 3;

    private readonly Dictionary<string, double> _spokeAt = [];
    private MapCharactorObject? _speaker;
    private double _readUntil;

    /// <summary>What he is about to say. It may still be cut short before anybody has heard it.</summary>
    private TalkItem? _unheard;

    /// <summary>
    /// He is seen, has been silent, nobody else talks in the picture, there is neither news nor a card that would lie over his
    /// words, and neither a face nor the sign of a build is where his bubble would be.
    /// </summary>
    public bool MaySpeak(MapCharactorObject person)
    {
        if (MapManager.Current is not { } map || !IsSeen(map, person.headRoot.Position)) return false;
        if (!GameManager.MayPeopleTalk) return false;
        if (_spokeAt.TryGetValue(person.id, out var last) && World.Current.Clock.Now - last < Silence) return false;
        if (IsSomebodyTalking(map) || IsBehindAButton(map, person)) return false;
        return !WouldHideAFace(map, person) && !WouldHideABuild(map, person);
    }

    public void Note(MapCharactorObject person, TalkItem talk)
    {
        _speaker = person;
        _unheard = talk;
        var now = _spokeAt[person.id] = World.Current.Clock.Now;
        var signs = talk.image.Length > 0 ? 0 : LangConfig.Current.GetLangByKey(talk.TextKey).Length;
        _readUntil = now + talk.delay + Math.Max(ShortestReading, signs * ReadingASign);
    }

    /// <summary>Whether anybody's remark is still being read.</summary>
    public bool IsHeard => _speaker.Exists() && IsRead(_speaker);

    /// <summary>Somebody is still being read. His next action would close the bubble, so it waits.</summary>
    public bool IsRead(MapCharactorObject person) =>
        person == _speaker && World.Current.Clock.Now < _readUntil && !person.IsPuase();

    /// <summary>Ends a remark where somebody has come into it with his face. Answers to clicks are left alone.</summary>
    public void Step(MapManager map)
    {
        if (!_speaker.Exists() || BubbleOver(_speaker.headRoot) is not { } shown) return;
        if (_unheard != null) TalkConfig.Current.Remember(_unheard);
        _unheard = null;
        if (_speaker.IsPuase()) return;
        foreach (var (_, other) in map.People)
        {
            if (!other.Object.IsActive || !shown.Hides(other.Face)) continue;
            _speaker.CloseBubbleAction();
            _speaker = null;
            return;
        }
    }

    /// <summary>Asked each frame, so it leaves nothing to be collected.</summary>
    private static Bubble? BubbleOver(SceneObject head)
    {
        foreach (var bubble in BubbleExtension.All)
        {
            if (bubble.Exists() && bubble.target == head && bubble.content.IsActive) return bubble;
        }

        return null;
    }

    private static bool IsSomebodyTalking(MapManager map)
    {
        foreach (var bubble in BubbleExtension.All)
        {
            if (bubble.Exists() && bubble.IsActive && bubble.target.Exists() && IsSeen(map, bubble.target.Position)) return true;
        }

        return false;
    }

    private static bool WouldHideAFace(MapManager map, MapCharactorObject speaker)
    {
        foreach (var (_, other) in map.People)
        {
            if (other != speaker && other.Object.IsActive && IsInBubble(speaker, other.Face)) return true;
        }

        return false;
    }

    private static bool WouldHideABuild(MapManager map, MapCharactorObject speaker) =>
        map.Object.GetComponentsInChildren<MapBuildingInfoObject>().Any(sign => IsInBubble(speaker, sign.Object.Position));

    private static bool IsInBubble(MapCharactorObject speaker, Vector3 place)
    {
        var way = place - speaker.headRoot.Position;
        return Math.Abs(way.X) < HalfBubble && way.Y is > BubbleFoot and < BubbleTop;
    }

    /// <summary>
    /// He himself, or the text over his head: a bubble slides away from the buttons only as far as its tail still reaches him.
    /// </summary>
    private static bool IsBehindAButton(MapManager map, MapCharactorObject person)
    {
        if (IsButton(person.Face)) return true;
        var side = new Vector3(ButtonSize, 0, 0);
        var head = person.headRoot.Position;

        // Under the bar at the top, bubbles make way.
        for (var place = head; place.Y < head.Y + BubbleTop && IsSeen(map, place); place.Y += ButtonSize)
        {
            if (IsButton(place - side) || IsButton(place) || IsButton(place + side)) return true;
        }

        return false;

        bool IsButton(Vector3 place) =>
            World.Current.Pointers.Topmost(map.mapCamera.camera.WorldToScreen(place))?.UiRect != null;
    }

    private static bool IsSeen(MapManager map, Vector3 head)
    {
        var share = map.mapCamera.camera.WorldToScreen(head) / World.Current.Screen.Size;
        return share is { X: > 0.04f and < 0.96f, Y: > 0.04f and < 0.88f };
    }
}
