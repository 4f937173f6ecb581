namespace orvel.game;

/// <summary>Plays one move on a small board, over and over. content/tables/RecordedMoves.json tells how a move is written down.</summary>
public sealed class RecordedMovePlayer : Component
{
    private const string Table = "RecordedMoves";
    private const string SweetMarks = "rbgyp";
    private const char PieceMark = 'X';
    private const float Cell = 124, ArtPixels = 164;
    private const float SwapSeconds = 0.3f, PopSeconds = 0.25f;

    private static readonly string[] Sweets = ["red", "blue", "green", "yellow", "purple"];

    private readonly List<SkeletonRenderer> _pieces = [];
    private CustomJSONObject? _move;
    private string[] _rows = [];

    /// <summary>Holds what lies on the board.</summary>
    public required SceneObject Things { get; init; }

    public static bool Knows(string name) => Find(name) != null;

    /// <summary>Lays out the first picture. False where the recording can't be played.</summary>
    public bool Prepare(string name)
    {
        _move = Find(name);
        _rows = [.. _move?.Get("board")?.list?.Select(row => row!.s.Replace(" ", "")).Reverse() ?? []];
        if (_move == null || Cells("swap") is not [_, _] swap || !swap.Concat(Cells("matched")).All(IsSweet))
        {
            Log.Warning($"The recorded move \"{name}\" can't be played.");
            _move = null;
            return false;
        }

        LayOut();
        return true;
    }

    public void Play()
    {
        if (_move != null) StartRoutine(Repeat(_move));
    }

    private static CustomJSONObject? Find(string name) => GameConfig.Instance.GetConfig(Table)?.Get(name);

    private List<Vector2> Cells(string key) => _move?.Get(key) is { isList: true } cells ? TutorConfig.ListToArray(cells) : [];

    private bool IsSweet(Vector2 cell) => SweetMarks.Contains(_rows.ElementAtOrDefault((int)cell.X)?.ElementAtOrDefault((int)cell.Y) ?? ' ');

    private SceneObject At(Vector2 cell) => Things.Find($"{(int)cell.X}_{(int)cell.Y}")!;

    private void LayOut()
    {
        foreach (var thing in Things.Children.ToArray()) thing.DestroyNow();
        _pieces.Clear();
        for (var row = 0; row < _rows.Length; row++)
        {
            for (var col = 0; col < _rows[row].Length; col++)
            {
                var thing = Things.AddBox($"{row}_{col}", (col - ((_rows[row].Length - 1) / 2f)) * Cell, (row - ((_rows.Length - 1) / 2f)) * Cell);
                var art = thing.AddBox("Art");
                art.LocalScale = new(Cell / ArtPixels, Cell / ArtPixels, 1);
                if (SweetMarks.IndexOf(_rows[row][col]) is >= 0 and var sweet)
                {
                    art.AddImage("Sweet", AssetStore.Current.Sprite("pieces/" + Sweets[sweet]), 0, 0, ArtPixels, ArtPixels).KeepsAspect = true;
                }
                else if (_rows[row][col] == PieceMark)
                {
                    _pieces.Add(new() { Skeleton = _move!.GetString("piece", ""), Skin = _move.GetString("skin", "default") });
                    art.AddComponent(_pieces[^1]);
                }
            }
        }
    }

    private IEnumerator<Wait?> Repeat(CustomJSONObject move)
    {
        while (true)
        {
            yield return Wait.Seconds(0.7);
            var (one, other) = (At(Cells("swap")[0]), At(Cells("swap")[1]));
            one.RunAction(new KKEaseSineInOut(new KKMoveTo(SwapSeconds, other.LocalPosition)));
            other.RunAction(new KKEaseSineInOut(new KKMoveTo(SwapSeconds, one.LocalPosition)));
            (one.Name, other.Name) = (other.Name, one.Name);
            yield return Wait.Seconds(SwapSeconds + 0.1);
            foreach (var cell in Cells("matched")) At(cell).RunAction(new KKEaseBackIn(new KKScaleTo(PopSeconds, 0)));
            yield return Wait.Seconds(PopSeconds);
            foreach (var piece in _pieces) piece.Play(move.GetString("answer", "hit"));
            yield return Wait.Seconds(1.2);
            Things.RunAction(new KKFadeOut(PopSeconds));
            yield return Wait.Seconds(PopSeconds);
            LayOut();
            Things.RunAction(new KKFadeIn(PopSeconds));
        }
    }
}
