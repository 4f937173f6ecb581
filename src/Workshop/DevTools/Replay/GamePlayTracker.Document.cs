/*
 * Turns the kept record into nested JSON objects and fills it again from such a document.
 * GetJSONData writes the board's size, the result, the boards and the operations; ParseJSONData
 * reads the same keys and replaces both lists. Write and ReadState are a pair for one board, so a
 * change of key or byte order in one needs the same in the other. The short keys depend on their
 * level: "r" is the result at the top, the round in a board or operation, and the row in a
 * collection.
 */
using System.Buffers.Binary;

namespace orvel.game;

/// <content>The record as a document, and back.</content>
public sealed partial class GamePlayTracker
{
    public CustomJSONObject GetJSONData(GameResult result) => Record(
        ("row", _range.rowSpan), ("col", _range.colSpan), ("r", (int)result), ("g", _groupId), ("s", _seedId),
        ("gridStateDict", Record(Numbered("gridState", ReplayDataGridState.Select(Write)))),
        ("operationDict", Record(Numbered("operation", ReplayDataOperation.Select(done => Record(
            ("OperType", done.OperType), ("r1", done.r1), ("c1", done.c1), ("r2", done.r2), ("c2", done.c2),
            ("success", done.success), ("r", done.roundId), ("p", done.propIdx), ("t", done.time)))))));

    /// <summary>Reads the text "snapshot" of the first entry of a list.</summary>
    public void ParseJSONData(CustomJSONObject? replayData)
    {
        // A document without a readable snapshot leaves the present record as it was, since
        // nothing has been cleared yet.
        if (replayData?.list is not [{ } first, ..]
            || CustomJSON.Deserialize(first.GetString("snapshot", ""), false) is not { } json)
        {
            return;
        }

        // Ends recording, so that an attempt still running adds nothing to the loaded one.
        _isTracking = false;
        // The saved positions already count from the corner of the part in play, so the range
        // starts at 0, 0.
        _range = new(0, 0, json.GetInt("row", 0), json.GetInt("col", 0));
        Result = (GameResult)json.GetInt("r", 0);
        _groupId = json.GetInt("g", _groupId);
        _seedId = json.GetInt("s", _seedId);
        ReplayDataGridState.Clear();
        ReplayDataGridState.AddRange(Members(json.Get("gridStateDict"), "gridState").Select(ReadState));
        ReplayDataOperation.Clear();
        ReplayDataOperation.AddRange(Members(json.Get("operationDict"), "operation").Select(done => new OperationItem(
            Int(done, "OperType"), Int(done, "r"), done.GetLong("t", 0),
            Int(done, "r1"), Int(done, "c1"), Int(done, "r2"), Int(done, "c2"),
            done.GetBool("success", false), Int(done, "p"))));
    }

    private static CustomJSONObject Write(GridStateItem state)
    {
        // The low half of a word has its highest byte first, the high half its lowest.
        var bytes = new byte[state.State.Length * 8];
        // A word of 9 becomes the bytes 0 0 0 9 0 0 0 0.
        for (var i = 0; i < state.State.Length; i++)
        {
            BinaryPrimitives.WriteUInt32BigEndian(bytes.AsSpan(i * 8), (uint)state.State[i]);
            BinaryPrimitives.WriteUInt32LittleEndian(bytes.AsSpan((i * 8) + 4), (uint)(state.State[i] >> 32));
        }

        var swaps = CustomJSONObject.CreateList();
        // Flattens the cells to column, row, column, row. The member swNum counts cells, not
        // pairs: one possible swap gives swNum 2 and four numbers.
        foreach (var number in state.swapable.SelectMany(cell => (int[])[cell.Col, cell.Row])) swaps.Add(number);
        return Record([
            ("r", state.roundId), ("t", state.time), ("state", Convert.ToBase64String(bytes)),
            .. Numbered(
                "collect", state.collection.Select(
                    it => Record(("r", it.row), ("c", it.col), ("rs", it.rowSpan), ("cs", it.colSpan), ("t", it.type)))),
            .. Numbered(
                "ta", state.targets.Select(
                    it => Record(("t", it.type), ("st", it.subType), ("c", it.color), ("nr", it.numReq), ("ne", it.numElim)))),
            ("swNum", state.swapable.Count), ("swData", swaps)]);
    }

    private static GridStateItem ReadState(CustomJSONObject json)
    {
        var state = new GridStateItem(Int(json, "r"), json.GetLong("t", 0));
        var bytes = Convert.FromBase64String(json.GetString("state", ""));
        // Too few bytes leave the remaining cells 0, which are holes, and bytes beyond the array
        // are not read.
        for (var i = 0; i < Math.Min(state.State.Length, bytes.Length / 8); i++)
        {
            state.State[i] = BinaryPrimitives.ReadUInt32BigEndian(bytes.AsSpan(i * 8))
                | ((ulong)BinaryPrimitives.ReadUInt32LittleEndian(bytes.AsSpan((i * 8) + 4)) << 32);
        }

        foreach (var it in Members(json, "collect"))
        {
            state.collection.Add(new(Int(it, "r"), Int(it, "c"), Int(it, "rs"), Int(it, "cs"), Int(it, "t")));
        }

        foreach (var it in Members(json, "ta"))
        {
            state.targets.Add(new(Int(it, "t"), Int(it, "st"), Int(it, "c"), Int(it, "nr"), Int(it, "ne")));
        }

        foreach (var cell in (json.Get("swData")?.list ?? []).Chunk(2).Take(Int(json, "swNum")))
        {
            state.swapable.Add((cell[0]!.i, cell[^1]!.i));
        }

        return state;
    }

    private static int Int(CustomJSONObject json, string key) => json.GetInt(key, 0);

    private static CustomJSONObject Record(params IEnumerable<(string Key, object Value)> members)
    {
        var json = CustomJSONObject.CreateDict();
        foreach (var (key, value) in members) json.Add(key, value);
        return json;
    }

    /// <summary>
    /// Lists are stored as numbered members, "gridState0", "gridState1" and so on, which may stand
    /// beside other keys of the same object.
    /// </summary>
    private static IEnumerable<(string, object)> Numbered(string name, IEnumerable<CustomJSONObject> items) =>
        items.Select((item, index) => (name + index, (object)item));

    private static IEnumerable<CustomJSONObject> Members(CustomJSONObject? json, string name)
    {
        // Stops at the first number that is missing, so the numbers have to run from 0 without a
        // gap.
        for (var index = 0; json?.Get(name + index) is { } member; index++) yield return member;
    }
}
