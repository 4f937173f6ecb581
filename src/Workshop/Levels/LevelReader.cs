/*
 * Turns the tree of a hand-written level into the record that LevelConfig is made from, and checks
 * the result against the tree. Read collects moves, targets and one record per seed; BoardPainter
 * draws each board, and MarkReader turns marks into pieces and targets. Check belongs after Read
 * and takes its result, because it pairs seeds by position. Both gather faults in one shared list,
 * so that several can be told at once, each at its place in the text.
 */
namespace orvel.game;

/// <summary>Reads a hand-written level.</summary>
internal sealed class LevelReader
{
    /// <summary>
    /// The weight of a mark in a "falling" written as text. As each gets the same, its size matters
    /// only beside other weights.
    /// </summary>
    private const int PlainWeight = 1000;

    // These go into the record of the generators as they stand.
    public static readonly string[] GeneratorMembers = ["multiDrop", "minRedCarpetOnBoard", "continuesRedCarpetRollsStop"];

    /// <summary>
    /// These may stand in a seed or at the level's root, where they hold for every seed that
    /// doesn't have its own; Member looks them up in that order.
    /// </summary>
    private static readonly string[] SeedMembers =
        ["falling", "generators", "board", "layers", "seed", "grid", .. GeneratorMembers];

    /// <summary>What "level" may say: the other members of its record have names of their own here.</summary>
    private static readonly string[] LevelMembers =
        ["starScores", "starLevel", "items", "props", "startProps", "isShowDirection", "keepBombsToNextBoard"];

    private readonly DataNode _root;
    private readonly int _id;
    private readonly MarkReader _marks;
    /// <summary>
    /// Shared with BoardPainter, so its faults in the drawing are thrown together with those found
    /// here.
    /// </summary>
    private readonly Faults _faults = new();

    public LevelReader(DataNode root, int id)
    {
        _root = root;
        _id = id;
        // The level's own marks, converted once for all seeds; a level without "marks" hands over
        // an empty dictionary.
        _marks = new(root["marks"]?.Members.ToDictionary(mark => mark.Key, mark => ContentJson.Of(mark.Value)!) ?? []);
    }

    public LevelConfig Read()
    {
        _root.Only(["moves", "targets", "attempts", "marks", "seeds", "level", .. SeedMembers]);
        _root["level"]?.Only(LevelMembers);
        var json = CustomJSONObject.CreateDict();
        json.Add("id", _id);
        // Missing moves end the reading at once, whereas faults in targets and seeds are caught
        // below and gathered.
        json.Add("moves", (_root["moves"] ?? throw _root.Error("The level lacks \"moves\".")).Whole);
        if (_root["attempts"] is { } attempts) json.Add("diff", attempts.Text);
        _faults.Catch(() => json.Add("targets", Targets()));
        AddAll(json, Raw("level"));
        var seeds = CustomJSONObject.CreateList();
        // Each seed is caught by itself, so a fault in one doesn't hide those in the next.
        foreach (var seed in Seeds()) _faults.Catch(() => seeds.Add(Seed(seed)));
        // Has to come before LevelConfig is built: after a caught fault the record may lack its
        // targets or a seed.
        _faults.ThrowIfAny();
        json.Add("seeds", seeds);
        try
        {
            return new LevelConfig(json);
        }
        catch (Exception error) when (
            error is InvalidDataException or FormatException or ArgumentException or InvalidCastException)
        {
            throw _root.Error($"Level {_id}: {error.Message}");
        }
    }

    /// <summary>Refuses what cannot be played, at the line that is at fault.</summary>
    public void Check(LevelConfig rules)
    {
        foreach (var fault in new LevelCheck(rules).Run())
            _faults.Add(PlaceOf(fault).Error(fault.Message));
        // Faults of play are thrown first; the comparison with the written text below runs only
        // without them.
        _faults.ThrowIfAny();
        // Read adds one record per seed in this order, so the pairs fit as long as the rules come
        // from the same level.
        foreach (var (seed, config) in Seeds().Zip(rules.seeds!))
        {
            CheckTour(Member(seed, "grid"), config.grids[0]);
            // Written back from what the config took in. A name that was written but is missing
            // here wasn't understood, which is what CheckKept looks for.
            var record = config.GetJsonData();
            CheckKept(Member(seed, "seed"), record);
            CheckKept(Member(seed, "grid"), record["grids"]?[0]);
            CheckKept(Member(seed, "generators"), record["itemGeneratorManager"]?["itemGenerators"]);
        }

        _faults.ThrowIfAny();
    }

    /// <summary>The game leaves out a point that isn't there, and players never see that part of the board beforehand.</summary>
    private void CheckTour(DataNode? grid, GridConfig board)
    {
        if (grid?["cameraMoveSequenceLevelBegin"] is not { } tour) return;
        var points = board.gridTargets.Keys.Order().ToList();
        // The sign of an entry doesn't count here: -2 is fine if point 2 is on the board. Anything
        // that isn't a whole number is a stray.
        bool IsThere(string entry) => int.TryParse(entry, out var id) && points.Contains(Math.Abs(id));
        if (tour.Text.Split('|').FirstOrDefault(entry => !IsThere(entry)) is { } stray)
            _faults.Add(tour.Error($"Level {_id}: the camera's tour leads to point {stray}, which isn't on the board."
                + $" Known are: {string.Join(", ", points)}. Another is drawn as @{points.LastOrDefault() + 1}."));
    }

    /// <summary>Members that are written as in the record itself.</summary>
    public CustomJSONObject? Raw(string name) => _root[name] is { } node ? ContentJson.Of(node) : null;

    /// <summary>What the record no longer says once it was read has a slip in its name.</summary>
    private void CheckKept(DataNode? written, CustomJSONObject? record)
    {
        // Items are compared by position, which means something only if both lists are equally
        // long; otherwise the list is passed over.
        if (written is { IsList: true } && record?.list?.Count == written.Items.Count)
            written.Items.Zip(record.list).ToList().ForEach(item => CheckKept(item.First, item.Second));
        foreach (var (name, value) in written is { IsObject: true } && record?.dict != null ? written.Members : [])
        {
            // A name that was kept is followed further down. One that is gone is a fault only if
            // its value says something: "wieght": 5 is reported, while 0 or an empty list passes,
            // as it would be left out under the right name too.
            if (record!.TryGet(name, out var kept)) CheckKept(value, kept);
            else if (!IsLeftOut(value)) _faults.Add(value.Error($"Level {_id}: \"{name}\" means nothing here. Mend its name."));
        }
    }

    /// <summary>Records don't write what says no more than their default.</summary>
    private static bool IsLeftOut(DataNode value) => value switch
    {
        { IsNumber: true } => value.Number <= 0,
        { IsText: true } => value.Text.Length == 0,
        { IsList: true } => value.Items.Count == 0,
        _ => !value.IsObject,
    };

    /// <summary>What is at fault; for a cell the picture of its row.</summary>
    private DataNode PlaceOf(LevelFault fault)
    {
        // A fault without a seed is looked up at the root. If its rule isn't written anywhere, the
        // root itself is the place.
        var place = Member(fault.Seed is { } seed ? Seeds()[seed] : _root, fault.Rule) ?? _root;
        // Rows count from the bottom, pictures are written from the top. In a picture of 9 rows,
        // row 0 is the last line and row 8 the first. A row outside the picture gives the whole
        // member.
        return fault.Row >= 0 && fault.Row < place.Items.Count ? place.Items[^(fault.Row + 1)] : place;
    }

    /// <summary>
    /// Replaces what the target already has under the same name, so members added this way win over
    /// those worked out before. Null adds nothing.
    /// </summary>
    private static void AddAll(CustomJSONObject target, CustomJSONObject? members)
    {
        foreach (var (key, value) in members?.dict ?? []) target.Set(key, value);
    }

    /// <summary>A level with one layout needs no list.</summary>
    private IReadOnlyList<DataNode> Seeds() => _root["seeds"]?.Items ?? [_root];

    /// <summary>What a seed does not say itself holds for all of them.</summary>
    private DataNode? Member(DataNode seed, string name) => seed[name] ?? _root[name];

    private CustomJSONObject Targets()
    {
        var list = CustomJSONObject.CreateList();
        foreach (var (mark, number) in (_root["targets"] ?? throw _root.Error("The level lacks \"targets\".")).Members)
        {
            // The text "all" travels on as a count of 0; any other value has to be a whole number.
            var count = number is { IsText: true, Text: "all" } ? 0 : number.Whole;
            if (count < 0) throw number.Error("A goal asks for 1 or more, or for \"all\".");
            // An unknown mark is noted and the loop goes on, while a negative count throws and
            // leaves the remaining targets unread.
            if (_marks.Target(mark, count) is { } target) list.Add(target.GetJsonData());
            else _faults.Add(number.Error($"Level {_id}: \"{mark}\" is nothing that a target can ask for."));
        }

        return list;
    }

    private CustomJSONObject Seed(DataNode seed)
    {
        // In a level without "seeds" the root is its own seed. Read has already checked its names,
        // and it may have more than a seed in a list.
        if (seed != _root) seed.Only(["id", .. SeedMembers]);
        var json = CustomJSONObject.CreateDict();
        json.Add("id", seed != _root && seed["id"] is { } number ? number.Whole : 0);
        var grids = CustomJSONObject.CreateList();
        grids.Add(Grid(seed));
        json.Add("grids", grids);
        var raw = Member(seed, "seed") is { } members ? WithPieces(members) : null;
        // A "seed" that brings its own "generators" gets no itemGeneratorManager beside them; the
        // levels of DrawnLevel are written that way.
        if (raw?.TryGet("generators", out _) != true) json.Add("itemGeneratorManager", Generators(seed));
        // Comes last, so that what "seed" says replaces the members made above.
        AddAll(json, raw);
        return json;
    }

    private CustomJSONObject Grid(DataNode seed)
    {
        var board = new BoardPainter(
            Member(seed, "board") ?? throw seed.Error($"Level {_id} lacks its \"board\"."), _marks, _faults);
        // The layers go onto the cells that the board has already made. A seed's own "layers"
        // replace the root's as a whole; the two aren't merged.
        foreach (var (_, layer) in Member(seed, "layers")?.Members ?? []) board.Add(layer);
        // Leaving "falling" out still feeds the columns, as null doesn't match the pattern; only
        // one written without any text turns it off.
        var json = board.Finish(isFed: Member(seed, "falling") is not { IsText: true, Text: "" });
        if (Member(seed, "grid") is { } raw) AddAll(json, ContentJson.Of(raw));
        return json;
    }

    private CustomJSONObject Generators(DataNode seed)
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("UseNewMethod", true);
        var list = CustomJSONObject.CreateList();
        // Without "generators" a single empty one is made. It gets the number 1, which
        // BoardPainter writes into the columns it feeds.
        foreach (var generator in Member(seed, "generators")?.Items.Select(WithPieces) ?? [CustomJSONObject.CreateDict()])
        {
            // Counted before the generator is added, so the first is 1 and the second 2. A number
            // written in the level is replaced.
            generator.Set("generatorID", list.count + 1);
            if (!generator.TryGet("geneConditionDefault", out _))
            {
                generator.Add("geneConditionDefault", CustomJSONObject.CreateList());
            }

            list.Add(generator);
        }

        json.Add("itemGenerators", list);
        if (Member(seed, "falling") is { } falling) json.Add("weightedItems", Weights(falling));
        foreach (var name in GeneratorMembers)
        {
            if (Member(seed, name) is { } value) json.Add(name, ContentJson.Of(value));
        }

        return json;
    }

    /// <summary>Marks in a row fall equally often; otherwise each has its weight.</summary>
    private CustomJSONObject Weights(DataNode falling)
    {
        // As text, "r b g" gives three entries of 1000 each, and a mark written twice gets two
        // entries. As members, { "r": 3, "b": 1 } gives r three times the weight of b.
        var entries = falling.IsText
            ? falling.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(mark => (mark, PlainWeight))
            : falling.Members.Select(entry => (entry.Key, entry.Value.Whole));
        var list = CustomJSONObject.CreateList();
        foreach (var (mark, weight) in entries)
        {
            if (weight < 0) throw falling.Error($"Level {_id}: \"{mark}\" can't fall less than never. Its weight is 0 or more.");
            var entry = CustomJSONObject.CreateDict();
            entry.Add("element", Piece(mark, falling));
            entry.Add("weight", weight);
            list.Add(entry);
        }

        return list;
    }

    /// <summary>
    /// The place serves only for the error, so that it points at the text in which the mark was
    /// used.
    /// </summary>
    private CustomJSONObject Piece(string mark, DataNode place) =>
        _marks.Piece(mark) ?? throw place.Error($"Level {_id}: \"{mark}\" is no piece.");

    /// <summary>A record in which pieces may be named by their marks.</summary>
    private CustomJSONObject WithPieces(DataNode node)
    {
        // Replace changes this record in place, so it has to run before the record is handed out.
        var json = ContentJson.Of(node)!;
        Replace(json);
        return json;

        void Replace(CustomJSONObject? value)
        {
            for (var i = 0; i < value?.list?.Count; i++) Replace(value[i]);
            // Goes through a copy of the entries, because Set changes the dictionary during the
            // loop.
            foreach (var (key, member) in value?.dict?.ToList() ?? [])
            {
                // Only a text is taken for a mark: "element": "r" becomes the record of that
                // piece, and a "presetQueue" of "r b" a list of two. An element already written as
                // a record is searched further instead.
                if (key == "element" && member?.o is string mark) value!.Set(key, Piece(mark, node));
                else if (key == "presetQueue" && member?.o is string queue)
                    value!.Set(key, queue.Split(' ').Select(next => Piece(next, node)).WriteList(item => item));
                else Replace(member);
            }
        }
    }
}
