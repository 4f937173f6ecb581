/*
 * Turns the plan of the home into the AreaConfig, ObjectConfig, SkinGroupConfig, SkinConfig and
 * MapPointConfig tables. Read flattens the areas into things, priced things and points, refuses
 * duplicate names, and then yields the tables one by one from those same lists. It is an iterator,
 * so nothing runs, not even the check for duplicates, until somebody enumerates the result. The
 * tables refer to each other by ids made here: a thing's id names its skin group, and the id with
 * a number counted from 1 names each of its skins.
 */
using ContentBuilder.Building;
using ContentBuilder.Packs;
using orvel.game;
using Stage;
using Velkit.Utils;

namespace ContentBuilder.Home;

/// <summary>
/// The tables of areas, objects, styles and points. They follow from the plan, so that an area is written in one file.
/// </summary>
public sealed class HomeRows : RecordKind
{
    /// <summary>
    /// The numbers every skin group lists as its index. The length also decides initFree in
    /// SkinConfig, so changing this list changes both tables.
    /// </summary>
    private static readonly int[] Offered = [1, 2, 3];

    public override string Folder => HomePlan.Folder;

    public override IEnumerable<PackRecord> Read(SourceTree sources)
    {
        var areas = HomeKind.Read(sources).Areas;
        var things = areas.SelectMany(area => area.Things.Select(thing => (Area: area, Thing: thing))).ToList();
        var slots = things.Where(each => each.Thing.Prices.Count > 0).ToList();
        var points = areas.SelectMany(area => area.Root["points"]?.Members ?? []).ToList();
        // An area without an order gets the empty key, so two such areas count as twins. Each of
        // the three calls throws by itself: a repeated order has to be mended before repeated
        // points are told.
        RefuseTwins("the order", areas.Select(area => KeyValuePair.Create($"{area.Root["order"]?.Number}", area.Root)));
        RefuseTwins("a point", points);
        RefuseTwins("a thing", things.Select(each => KeyValuePair.Create(each.Thing.Id, each.Thing.Node)));

        // The finish column gathers the built tasks of all things in the area, each task once. A
        // missing order is written as 0.
        yield return PackRecord.Table("AreaConfig", areas.Select(area => (area.Id, new Row
        {
            ["mapType"] = area.Map,
            ["order"] = (int)(area.Root["order"]?.Number ?? 0),
            ["active"] = area.Root["opens"]?.Text ?? "",
            ["finish"] = area.Things.SelectMany(thing => thing.Tasks("built")).Distinct().ToList(),
        })));
        // After the things come two empty rows for each character, one under its key and one under
        // the id that SoftGround.IdOf makes of it.
        yield return PackRecord.Table(
            "ObjectConfig",
            things.Select(each => (each.Thing.Id, ObjectRow(each.Area, each.Thing)))
                .Concat(sources.Rows("CharactorConfig").SelectMany(person => (string[])[person.Key, SoftGround.IdOf(person.Key)])
                    .Select(id => (id, new Row()))));
        yield return PackRecord.Table("SkinGroupConfig", slots.Select(slot => (slot.Thing.Id, new Row
        {
            ["skinIds"] = new[] { slot.Thing.Id },
            ["index"] = Offered,
        })));
        // A thing "sofa" with four prices gives sofa_1 to sofa_4; the first three have initFree
        // true, sofa_4 has false. The unlockByVisit column is 0 only for numbers listed under
        // prizes, and 1 for the rest. The objs column holds all things whose SkinId is this id, so
        // one skin can cover several things.
        yield return PackRecord.Table("SkinConfig",
            slots.SelectMany(slot => slot.Thing.Prices.Select((price, i) => ($"{slot.Thing.Id}_{i + 1}", new Row
            {
                ["id"] = slot.Thing.Id,
                ["index"] = i + 1,
                ["initFree"] = i < Offered.Length,
                ["coin"] = price,
                ["areaId"] = slot.Area.Id,
                ["location"] = slot.Area.Id,
                ["icon"] = $"{slot.Thing.Id}_{i + 1}",
                ["editorIcon"] = EditorIconOf(slot.Thing),
                ["furnitureType"] = slot.Thing.Node["type"]?.Text ?? "other",
                ["unlockByVisit"] = slot.Thing.Node["prizes"]?.Items.Any(prize => prize.Number == i + 1) == true ? 0 : 1,
                ["cutscene"] = (slot.Area.Root["answers"]?.Items ?? []).Select(scene => scene.Text).ToList(),
                ["objs"] = things.Where(each => each.Thing.SkinId == slot.Thing.Id).Select(each => each.Thing.Id).ToList(),
            }))));
        // The columns are copied as the plan has them, so a new column of a point reaches the
        // table without a change here.
        yield return PackRecord.Table("MapPointConfig", points.Select(point =>
            (point.Key, new Row(
                point.Value.Members.Select(column => KeyValuePair.Create(column.Key, (object?)ContentJson.Of(column.Value)))))));
    }

    /// <summary>The game calls points and things by their names alone, whatever room they are in.</summary>
    private static void RefuseTwins(string kind, IEnumerable<KeyValuePair<string, DataNode>> named)
    {
        var faults = new Faults();
        // The first holder of a name keeps it and each later one gets a fault, so three equal
        // names give two faults, told together.
        foreach (var twins in named.GroupBy(each => each.Key, each => each.Value))
        {
            foreach (var twin in twins.Skip(1))
                faults.Add(twin.Error($"Another room has {kind} {twins.Key}, too. Give this one another."));
        }

        faults.ThrowIfAny();
    }

    /// <summary>
    /// A floor wins over walls. A thing with walls that is also a rim gets the brush, as does one
    /// with neither floor nor walls.
    /// </summary>
    private static string EditorIconOf(PlanThing thing)
    {
        if (thing.Floor != null) return "floor";
        return thing.Walls.Count > 0 && !thing.IsRim ? "roller" : "brush";
    }

    private static Row ObjectRow(AreaPlan area, PlanThing thing)
    {
        var show = thing.Tasks("show");
        var hide = thing.Tasks("hide");
        // This only picks the default animations, "shake" and "change"; what the plan names itself
        // comes first.
        var isFurniture = thing.Footprint != null && thing.Node["kind"] == null;
        // Fills the shorter of show and hide with empty texts until both are equally long: show
        // [a, b] and hide [c] become [a, b] and [c, ""].
        List<string> Filled(IReadOnlyList<string> tasks) =>
            [.. tasks, .. Enumerable.Repeat("", Math.Max(show.Count, hide.Count) - tasks.Count)];
        return new()
        {
            ["areaId"] = area.Id,
            ["active"] = thing.Tasks("built"),
            ["show"] = Filled(show),
            ["hide"] = Filled(hide),
            ["skinId"] = thing.SkinId,
            ["noumenonObj"] = thing.Prices.Count > 0 ? 1 : 0,
            ["clickAnim"] = thing.Node["clickAnim"]?.Text ?? (isFurniture ? "shake" : ""),
            ["clickSound"] = thing.Node["clickSound"]?.Text ?? "",
            ["clickPoint"] = thing.Node["clickPoint"]?.Text ?? "",
            ["skinAnim"] = thing.Node["skinAnim"]?.Text ?? (isFurniture ? "change" : ""),
        };
    }
}
