/*
 * Compares the loaded game tables with one another and yields a complaint where they disagree.
 * TrialLoad calls All once for each group of packs, right after loading it, and the checks read
 * what that load has left in the shared configs. A complaint has to contain the name of its table
 * and, where one row is to blame, that row's key as a separate word, because TrialLoad finds the
 * file and the line by them.
 */
using orvel.game;
using OrvelCore;
using Stage;
using Velkit.Utils;

namespace ContentBuilder.Trials;

/// <summary>What no single column can tell, and the game would only notice at play.</summary>
internal static class Contradictions
{
    /// <summary>
    /// The list is filled before All returns, so the checks run while the caller's World is still
    /// open and aren't put off until somebody reads the result.
    /// </summary>
    public static IEnumerable<string> All() =>
    [
        .. ListsAmiss(), .. RowsAmiss(), .. LessonsAmiss(), .. TasksAmiss(), .. OffersAmiss(), .. LettersAmiss(),
        .. RecordedMovesAmiss(), .. CastlesAmiss(), .. PricesAmiss(), .. AlbumAmiss(), .. DailyBonusAmiss(),
    ];

    private static IEnumerable<string> ListsAmiss()
    {
        var lengths = CommonConfig.buildTimeLength ?? [];
        var costs = CommonConfig.buildTimeCost ?? [];
        // Two missing lists count as empty and pass. The times must strictly ascend, so a repeated
        // one is refused as well.
        if (lengths.Count != costs.Count || !Ascends(lengths))
            yield return "CommonConf: buildTimeLength needs ascending times, and buildTimeCost a price for each.";

        // Looks only at the first id in the list, so an empty list raises no complaint here.
        if (GameConfig.Instance.levelIdList is [> 1, ..]) yield return "There is no level 1. Write levels/001.json.";

        var shell = OrvelCnfManager.Instance;
        if (!Ascends(shell.getLevelChapter())) yield return "OrvelCnfData: the ends in cnfLevelChapter must ascend.";
        if (!Ascends([.. shell.getLevelAwards().Select(award => award.level)]))
            yield return "OrvelCnfData: the levels in cnfLevelAwards must ascend.";
    }

    /// <summary>Rows without which players stand there with empty hands.</summary>
    private static IEnumerable<string> RowsAmiss()
    {
        // A count far above what a table would write as a limit, so that the lookup tests for the
        // row that takes all the rest.
        const int Countless = int.MaxValue - 1;
        const string Endless = "with an empty \"MaxTaps\"";
        var supply = ConfigSheet.Rows("LevelSupply", "LevelSupply");
        // The stand points must outnumber the levels of all castles together: 12 levels need at
        // least 13 points.
        var beachLevels = BeachActivityConfig.Current.Levels.Sum(levels => levels.Length);
        // The array is built in full before the first complaint, so each lookup must cope with
        // missing rows by itself. Maps and characters add a line for each map and for each walk of
        // a character, the default walk included.
        foreach (var (table, isThere, row) in ((string, bool, string)[])
        [
            ("AddMoves", AddMovesConfig.Instance.GetAddMovesData(1) != null, "with \"Id\" 1"),
            ("GiftList", GiftListConfig.Current.GetItem(Countless) != null, "called \"default\""),
            ("WishingTreeConf", HouseWishTreeConfig.Current.GetCurTreeConfigItem(Countless) != null, Endless),
            ("IslandWishingTreeConf", IslandWishTreeConfig.Current.GetCurTreeConfigItem(Countless) != null, Endless),
            ("IAP", IAPConfig.Current.GetIAPItemByKey(SaveMoneyActivityController.IAP_KEY) != null, "for the piggy bank"),
            ("BeachLunettaStandPoint", BeachActivityConfig.Current.lunettaStandPoints.Count > beachLevels, "for each win"),
            ("LevelSupply", supply.Exists(each => each.Row.GetInt("LevelId", -1) == 0), "with \"LevelId\" 0"),
            .. AreaConfig.Current.mapDic.Keys.Select(map =>
                ("MapConfig", MapConfig.Current.BonusLevelMapAnimalArea.ContainsKey(map), "for " + map)),
            .. CharactorConfig.Current.Items.Values.SelectMany(who => who.walks.Append(who.defaultWalk), (who, walk) =>
                ("CharactorMoveAnimConfig", CharactorMoveAnimConfig.Current.GetAnimItem(who.id, walk) != null,
                    $"for {who.id} and {walk}")),
        ])
        {
            if (!isThere) yield return $"{table}: there is no row {row}. Write one.";
        }

        foreach (var (id, row) in supply)
        {
            // The column may hold one number or a list; a single number is wrapped so that both
            // are tested alike. A row without the column passes.
            if (row["ProgressIconId"] is { } pictures && (pictures.list ?? [pictures]).Any(picture => picture!.i is < 2 or > 10))
                yield return $"LevelSupply: row {id} names a picture that isn't there. Write numbers from 2 to 10.";
        }
    }

    private static IEnumerable<string> LessonsAmiss()
    {
        var lessons = TutorSteps.Read();
        foreach (var step in lessons.All)
        {
            // A target of 0 means that there is none. The next step of a run's last step is left
            // out here, because it points past the run and is checked below. Of two missing
            // targets only the first is named.
            var missing = new[] { step.EndsRun ? 0 : step.nextIndex, step.resetIndex }
                .FirstOrDefault(other => other != 0 && lessons.Find(other) == null);
            if (missing != 0) yield return $"tutoConf: step {step.tutoIndex} leads to step {missing}, which isn't there.";
            // Whole-number division finds the run, and the end is the first number of the
            // following one. If a run had 100 numbers, step 203 would have to lead to 300.
            var end = ((step.tutoIndex / TutorStep.StepsOfRun) + 1) * TutorStep.StepsOfRun;
            if (step.EndsRun && step.nextIndex != end)
                yield return $"tutoConf: step {step.tutoIndex} leads to {step.nextIndex}, which is no step of its run. Write"
                    + $" \"nextIndex\": {end} where the run ends.";
        }

        // What is still locked has no lesson.
        foreach (var (part, booster) in ((string, Enum)[])
            [(nameof(LevelPart.propSpoon), PropsType.Spoon), (nameof(StartPart.startStrip), StartPropType.Stripe)])
        {
            // Only the first lesson that points at the part counts, since the booster has to be
            // unlocked by then. A part without a lesson passes.
            if (lessons.All.FirstOrDefault(step => step.gameObjNames.Contains(part)) is { } lesson
                && !PropConfig.Current.IsPropUnlock(booster, lesson.actLv))
                yield return $"PropConf: {booster} is still locked in level {lesson.Level}, which teaches it. Unlock it there.";
        }
    }

    private static IEnumerable<string> TasksAmiss()
    {
        var tasks = TaskConfig.Current;
        foreach (var task in tasks.items.Values.Where(task => task.groupIndex > 0))
        {
            // A task with "groupIndex" 2 must wait for entry 1 of its group. Heads have index 0
            // and no predecessor, so the filter above drops them, which also keeps this index from
            // falling below 0.
            if (!task.activeTaskArr.Contains(tasks.GetGroups(task.groupHead)![task.groupIndex - 1]))
                yield return $"TaskConfig: {task.id} doesn't wait for its \"groupPre\". Write that into \"active\", too.";
        }

        // Each main level is counted as one star, so 120 stars need at least 120 such levels; an
        // equal number passes.
        var stars = tasks.items.Values.Sum(task => task.starCost);
        var levels = GameConfig.Instance.levelIdList.Count(GameConfig.IsMainLevel);
        if (stars > levels)
            yield return $"TaskConfig: all tasks together cost {stars} stars, and {levels} levels bring one each, so nobody sees"
                + " the end. Add levels, or make tasks cheaper.";
    }

    private static IEnumerable<string> OffersAmiss()
    {
        const int MostBoosters = 3;
        // Type and id together make the key, so the same id may appear under different types. Only
        // the first pair that repeats is reported.
        if (PropConfig.Current.items.GroupBy(item => (item.type, item.id)).FirstOrDefault(same => same.Count() > 1) is { } twice)
            yield return $"PropConf: booster {twice.Key.id} of type {twice.Key.type} stands there twice, so one is missing.";

        foreach (var booster in (Enum[])
        [
            StartPropType.Stripe, StartPropType.Square, StartPropType.ColorBomb,
            PropsType.Spoon, PropsType.Cross, PropsType.ColorBomb, PropsType.Add5Moves,
        ])
        {
            if (PropConfig.Current.GetPropItemByEnum(booster) == null)
                yield return $"PropConf: there is no row for {booster}, so nobody gets one. The table's head has its numbers.";
        }

        foreach (var offer in DiamondPayConfig.Current.diamondPayItems)
        {
            // Other awards of the product are ignored. A product without coins sums to 0 and so
            // fails, unless the row promises 0 too.
            var coins = offer.awardItems.Where(award => award.type == SysteItemType.Diamond).Sum(award => award.num);
            if (coins != offer.num)
                yield return $"DiamondPay: row {offer.order} promises {offer.num} coins, and its product brings {coins}.";
        }

        foreach (var offer in AddMovesConfig.Instance.data)
        {
            // The pattern lets through any start booster by its type, but of the other boosters
            // only the spoon.
            if (offer.AddBoosters.Any(award => award.subType is not (StartPropType or PropsType.Spoon)))
                yield return $"AddMoves: row {offer.Id} promises something that nobody gets with moves. Write start boosters or"
                    + " spoons into its \"AddBooster\".";
            if (offer.AddBoosters.Length > MostBoosters)
                yield return $"AddMoves: row {offer.Id} has more than {MostBoosters} things in its \"AddBooster\", and the box"
                    + " has no room for them.";
        }
    }

    private static IEnumerable<string> LettersAmiss()
    {
        var texts = new HashSet<string>();
        foreach (var (id, letter) in LocalMailsConfig.Instance.MailsData)
        {
            // There must be exactly two pieces around one "|". The text joins the set only once
            // that holds, and Add returns false when an earlier letter has the same text. A
            // missing letter or content fails on the number of pieces.
            if (letter?.GetString("Content", "").Split('|') is not [_, var text] || !texts.Add(text))
                yield return $"localMails: {id} needs a title and a text of its own, as in \"mail.news.title|mail.news\".";
        }
    }

    private static IEnumerable<string> RecordedMovesAmiss()
    {
        // Without the table there is nothing to check, and the loop doesn't run.
        foreach (var (name, _) in GameConfig.Instance.GetConfig(RecordedMovePlayer.Table)?.dict ?? [])
        {
            if (!new RecordedMovePlayer { Things = new SceneObject(name) }.Read(name))
                yield return $"RecordedMoves: {name} swaps or matches cells in which its board has no sweet.";
        }
    }

    private static IEnumerable<string> AlbumAmiss()
    {
        var album = CharacterInfoConfig.Current;
        // Facts and people are both cut down to an id and a task, so that one method can check
        // them; the function passed along picks the list in which the task names them.
        var facts = album.funfacts.Values.Select(fact => (fact.funFactId, fact.taskId));
        var people = album.characterList.Select(card => (card.characterId, card.taskId));
        return UnlockedAmiss("FunFacts", facts, task => task.UnlockFunFacts)
            .Concat(UnlockedAmiss("CharacterInfo", people, task => task.UnLockCharactors));
    }

    private static IEnumerable<string> DailyBonusAmiss()
    {
        foreach (var (race, column) in ((string, string)[])
            [("BalloonActivityRankAwards", "rank"), ("ToyCarActivityPersonalAwards", "score")])
        {
            // Rows are compared in the order of the table. One without the column counts as 0, and
            // two equal numbers are refused, too.
            if (!Ascends([.. (ConfigSheet.Read(race, race)?.Values ?? []).Select(row => row!.GetInt(column, 0))]))
                yield return $"{race}: the {column}s must ascend, or somebody gets the chest of another.";
        }

        const string Presents = "ToyCarActivityPersonalAwards";
        // A missing table gives null here, which is never greater, so it passes.
        if (ConfigSheet.Read(Presents, Presents)?.Count > ToyCarActivityConfig.Milestones)
            yield return $"{Presents}: nobody gets more than {ToyCarActivityConfig.Milestones} presents on the way.";

        foreach (var days in (string[])["DailyBonusFixed", "DailyBonusCycle"])
        {
            var rows = ConfigSheet.Read(days, days)?.Values.OfType<CustomJSONObject>().ToList() ?? [];
            // The pattern asks for at least one element, so a row without "Reward" is caught as
            // well as one with an empty list.
            if (rows.Find(row => row.Get("Reward")?.list is not [_, ..]) is { } empty)
                yield return $"{days}: day {empty.GetInt("DayIndex", 0)} brings nothing. Write something into its \"Reward\".";
            if (rows.Find(row => row.Get("Reward")?.list?.Count > DailyBonusTemplate.MostRewards) is { } full)
                yield return $"{days}: day {full.GetInt("DayIndex", 0)} has more in its \"Reward\" than the"
                    + $" {DailyBonusTemplate.MostRewards} things that the box shows.";
            var there = rows.Select(row => row.GetInt("DayIndex", 0)).ToHashSet();
            // With days 1, 2 and 4 the range runs from 1 to 4 and the gap is 3. Without rows the
            // highest day is 0, so the range is empty, and the default of 0 means that no day is
            // missing. Only the first gap is named.
            if (Enumerable.Range(1, there.DefaultIfEmpty().Max()).FirstOrDefault(day => !there.Contains(day)) is > 0 and var gap)
                yield return $"{days}: there is no day {gap}, so nobody gets anything then.";
        }
    }

    /// <summary>The album says by which task each thing in it is unlocked, and the task says it, too.</summary>
    private static IEnumerable<string> UnlockedAmiss(
        string table, IEnumerable<(string Id, string Task)> things, Func<TaskItem, IReadOnlyList<string>> unlockedBy)
    {
        foreach (var (id, task) in things)
        {
            // Collects all tasks that name the thing, because it should be exactly the one that
            // the album names. If only a different task names it, both complaints below appear:
            // the right task is silent, and another one speaks.
            var tasks = TaskConfig.Current.items.Values.Where(other => unlockedBy(other).Contains(id)).ToList();
            if (!tasks.Exists(other => other.id == task))
                yield return $"{table}: {id} is never unlocked. Its task must name it, too.";
            if (tasks.Find(other => other.id != task) is { } second)
                yield return $"TaskConfig: {second.id} unlocks {id}, which another task does already. Take it out of one.";
        }
    }

    private static IEnumerable<string> CastlesAmiss()
    {
        var beach = BeachActivityConfig.Current;
        for (var period = 0; period < BeachActivityController.PERIOD_AMOUNT; period++)
        {
            var stages = Sandcastle.StagesOf(period);
            // A castle without any entry is reported like one with the wrong number of levels.
            if (beach.Levels.ElementAtOrDefault(period) is not { } levels || levels.Length != stages)
                yield return $"BeachActivityLevels: castle {Sandcastle.LetterOf(period)} has {stages} stages. Give each a level.";
        }

        // Levels are counted across all castles, not within one. When nothing repeats, the default
        // pair has key 0, which the pattern turns away.
        if (beach.Levels.SelectMany(levels => levels).CountBy(level => level).FirstOrDefault(level => level.Value > 1) is
            { Key: > 0 and var twice })
            yield return $"BeachActivityLevels: level {twice} stands there twice. Name another.";
    }

    /// <summary>The shop of the level select writes prices of its own beside the products that it sells.</summary>
    private static IEnumerable<string> PricesAmiss()
    {
        // Packs and offers are matched by their position, so the order of both tables matters;
        // what the longer one has beyond the other isn't compared.
        foreach (var (pack, offer) in OrvelCnfManager.Instance.getShopGoldData().Zip(DiamondPayConfig.Current.diamondPayItems))
        {
            var price = IAPConfig.Current.GetIAPItemByKey(offer.iapKey)?.defaultPrice / 100;
            // The subtraction binds before "??": for an unknown product the difference is null and
            // becomes 0, so only the coins are compared. The tolerance absorbs rounding of the
            // fractions.
            if (pack.count != offer.num || MathF.Abs(pack.cost - price ?? 0) > 0.001f)
                yield return FormattableString.Invariant(
                    $"OrvelCnfData: cnfShop has {pack.count} coins for {pack.cost}, and the product {offer.num} for {price}.");
        }
    }

    /// <summary>
    /// Pairs each number with its successor, so 3, 5, 5 fails, while an empty list or a single
    /// number passes.
    /// </summary>
    private static bool Ascends(IReadOnlyList<int> numbers) => numbers.Zip(numbers.Skip(1)).All(pair => pair.First < pair.Second);
}
