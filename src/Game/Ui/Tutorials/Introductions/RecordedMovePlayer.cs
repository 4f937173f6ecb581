/*
 * Reads a recorded move from a config table and acts it out in a loop on a board built of scene
 * objects. Prepare has Read check the recording and LayOut build the board under Things; Play then
 * starts Repeat, which swaps, pops, animates the pieces, fades and calls LayOut again. Prepare
 * must come before Play, for Repeat looks its sweets up by the names that LayOut gives them. _move
 * is null whenever there is nothing playable, and _pieces holds only what the latest LayOut added.
 */
namespace orvel.game;

/// <summary>
/// Plays one move on a small board, over and over. content/tables/RecordedMoves.json tells how a move is written down.
/// </summary>
public sealed class RecordedMovePlayer : Component
{
    public const string Table = "RecordedMoves";
    private const string SweetMarks = "rbgyp";
    private const char PieceMark = 'X';
    private const float Cell = 124, ArtPixels = 164;
    private const float SwapSeconds = 0.3f, PopSeconds = 0.25f;

    /// <summary>
    /// The order must match SweetMarks, since a mark's position there is the index here: 'g' is at
    /// 2, which gives "green".
    /// </summary>
    private static readonly string[] Sweets = ["red", "blue", "green", "yellow", "purple"];

    /// <summary>What the match sets going, as it is written down.</summary>
    private readonly List<(SkeletonRenderer Art, CustomJSONObject Piece)> _pieces = [];
    private CustomJSONObject? _move;
    private string[] _rows = [];

    /// <summary>Holds what lies on the board.</summary>
    public required SceneObject Things { get; init; }

    /// <summary>
    /// Tells only that the table has an entry of this name; whether it can be played is for Read to
    /// find out.
    /// </summary>
    public static bool Knows(string name) => Find(name) != null;

    /// <summary>Lays out the first picture. False where the recording can't be played.</summary>
    public bool Prepare(string name)
    {
        if (Read(name)) LayOut();
        else Log.Warning($"The recorded move \"{name}\" can't be played.");
        return _move != null;
    }

    /// <summary>False where it has no board with sweets to swap and to match.</summary>
    public bool Read(string name)
    {
        _move = Find(name);
        // The board is written from the top line down but counted from the bottom up: of the lines
        // "r b X" and "g g y", "ggy" becomes row 0.
        _rows = [.. _move?.Get("board")?.list?.Select(row => row!.s.Replace(" ", "")).Reverse() ?? []];
        // Repeat indexes exactly two swap cells and looks up each matched one without a check, so
        // a recording that fails here is dropped as a whole.
        if (_move == null || Cells("swap") is not [_, _] swap || !swap.Concat(Cells("matched")).All(IsSweet)) _move = null;
        return _move != null;
    }

    public void Play()
    {
        if (_move != null) StartRoutine(Repeat(_move));
    }

    private static CustomJSONObject? Find(string name) => GameConfig.Instance.GetConfig(Table)?.Get(name);

    private List<Vector2> Cells(string key) => CellsOf(_move, key);

    private static List<Vector2> CellsOf(CustomJSONObject? node, string key) =>
        node?.Get(key) is { isList: true } cells ? TutorConfig.ListToArray(cells) : [];

    /// <summary>
    /// A missing row gives ' ' and a missing column '\0'. Neither is among the marks, so a cell off
    /// the board counts as no sweet instead of throwing.
    /// </summary>
    private bool IsSweet(Vector2 cell) =>
        SweetMarks.Contains(_rows.ElementAtOrDefault((int)cell.X)?.ElementAtOrDefault((int)cell.Y) ?? ' ');

    private SceneObject At(Vector2 cell) => Things.Find($"{(int)cell.X}_{(int)cell.Y}")!;

    private void LayOut()
    {
        // Children are copied first because destroying them changes the list. They go at once, for
        // the new things take the same names and At searches by name.
        foreach (var thing in Things.Children.ToArray()) thing.DestroyNow();
        _pieces.Clear();
        LayLayers("under");
        for (var row = 0; row < _rows.Length; row++)
        {
            for (var col = 0; col < _rows[row].Length; col++)
            {
                var art = AddArt($"{row}_{col}", row, col);
                if (SweetMarks.IndexOf(_rows[row][col]) is >= 0 and var sweet)
                {
                    art.AddImage("Sweet", AssetStore.Current.Sprite("pieces/" + Sweets[sweet]),
                        0, 0, ArtPixels, ArtPixels).KeepsAspect = true;
                }
                else if (_rows[row][col] == PieceMark)
                {
                    // An 'X' on the board is described by the move's own keys, such as "piece" and
                    // "skin"; a layer brings its own.
                    AddPiece(art, _move!);
                }
            }
        }

        LayLayers("over");
    }

    private void LayLayers(string key)
    {
        foreach (var layer in _move!.Get(key)?.list ?? [])
        {
            foreach (var cell in CellsOf(layer, "cells")) AddPiece(AddArt("Layer", (int)cell.X, (int)cell.Y), layer!);
        }
    }

    private SceneObject AddArt(string name, int row, int col)
    {
        // Centres the board on the origin: with five columns and three rows, cell 0_0 lies at
        // (-248, -124). The row must exist, as its length is read here.
        var thing = Things.AddBox(name, (col - ((_rows[row].Length - 1) / 2f)) * Cell, (row - ((_rows.Length - 1) / 2f)) * Cell);
        var art = thing.AddBox("Art");
        // Only the inner box is shrunk, 164 to 124. The outer one, which At finds, keeps its own
        // scale, so Carry can bring it back to 1.
        art.LocalScale = new(Cell / ArtPixels, Cell / ArtPixels, 1);
        return art;
    }

    private void AddPiece(SceneObject art, CustomJSONObject piece)
    {
        var renderer =
            art.AddComponent(
                new SkeletonRenderer { Skeleton = piece.GetString("piece", ""), Skin = piece.GetString("skin", "default") });
        art.LocalScale *= piece.GetFloat("scale", 1);
        _pieces.Add((renderer, piece));
    }

    /// <summary>Takes sweets a cell further along a belt, and the last of them back to its beginning.</summary>
    private void Carry(List<Vector2> belt)
    {
        var sweets = belt.ConvertAll(At);
        for (var i = 0; i < sweets.Count - 1; i++)
        {
            sweets[i].RunAction(new KKEaseSineInOut(new KKMoveTo(SwapSeconds, sweets[i + 1].LocalPosition)));
        }

        // An empty belt has no first place to return to. With a single sweet the loop above does
        // nothing, and the sweet shrinks and grows on its own spot.
        if (sweets.Count == 0) return;
        var first = sweets[0].LocalPosition;
        sweets[^1].RunAction(
            new KKSequence(new KKScaleTo(SwapSeconds / 2, 0), new KKMoveTo(0, first), new KKScaleTo(SwapSeconds / 2, 1)));
    }

    /// <summary>
    /// Runs until the routine is stopped; the waits of one turn add up to about 2.8 seconds.
    /// </summary>
    private IEnumerator<Wait?> Repeat(CustomJSONObject move)
    {
        while (true)
        {
            yield return Wait.Seconds(0.7);
            var one = At(Cells("swap")[0]);
            var other = At(Cells("swap")[1]);
            one.RunAction(new KKEaseSineInOut(new KKMoveTo(SwapSeconds, other.LocalPosition)));
            other.RunAction(new KKEaseSineInOut(new KKMoveTo(SwapSeconds, one.LocalPosition)));
            (one.Name, other.Name) = (other.Name, one.Name);
            yield return Wait.Seconds(SwapSeconds + 0.1);
            // The two sweets have exchanged names by now, so "matched" is read on the board as it
            // stands after the swap.
            foreach (var cell in Cells("matched")) At(cell).RunAction(new KKEaseBackIn(new KKScaleTo(PopSeconds, 0)));
            yield return Wait.Seconds(PopSeconds);
            foreach (var (art, piece) in _pieces)
            {
                art.Play(piece.GetString("answer", "hit"));
                if (piece.GetBool("goes", false)) art.Object.RunAction(new KKEaseBackIn(new KKScaleTo(SwapSeconds, 0)));
            }

            Carry(Cells("carried"));
            yield return Wait.Seconds(1.2);
            Things.RunAction(new KKFadeOut(PopSeconds));
            yield return Wait.Seconds(PopSeconds);
            // Rebuilt while faded out, which restores the names, places and scales that this turn
            // has changed.
            LayOut();
            Things.RunAction(new KKFadeIn(PopSeconds));
        }
    }
}
