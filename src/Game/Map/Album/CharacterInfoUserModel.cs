/*
 * Keeps which characters the player has met, which facts he knows of each, and whether a card
 * holds news. Finished tasks and story events come in through the Unlock overloads, which add
 * characters first and then facts. SerializeToJson and DeserializeFromJson carry the state to and
 * from the save, and only for the current user. Tags found in a save set off repairs after its
 * characters have been read.
 */
namespace orvel.game;

/// <summary>The characters that the player has met and what he knows of them, of the running player only.</summary>
public sealed class CharacterInfoUserModel : IDataModel
{
    // Marks on saves of older versions, whose characters have to be set right once.
    public const string UPDATE_JSON_TAG = "updateJson";
    public const string UPDATE_EVENT_JSON_TAG = "update_event_json_tag";
    public const string UPDATE_JSON_CORRECT_DATA = "update_event_correct_tag";

    /// <summary>
    /// Despite its wording, "infoChecked" holds NewInfoToCheck: true means that there is still
    /// something to look at.
    /// </summary>
    private const string SERIALIZE_KEY_FUN_FACTS = "UFF", SERIALIZE_KEY_NEW_INFO = "infoChecked";

    /// <summary>Version 7 filed these facts under the wrong people.</summary>
    private static readonly string[] MisfiledFacts = [.. Enumerable.Range(138, 12).Select(number => $"FF{number}")];

    private static readonly string[] TasksOfMisfiledFacts =
    [
        "T_IMEntranceInvestigateMysteriousFigure", "T_IMEntranceGreetHarcombe",
        "T_IMEntranceCleanKestrandEntrance", "T_IMEntranceFollowCastello",
        "T_ICastellowRoomCleanRoom", "T_ICastellowRoomClearRunway", "T_ICastellowRoomGatherParts3",
    ];

    private UserModel _user = null!;

    /// <summary>The running player's.</summary>
    public static CharacterInfoUserModel Current => GameManager.Instance.User!.GetDataModel<CharacterInfoUserModel>()!;

    /// <summary>In the order in which they were met.</summary>
    public OrderedDictionary<string, CharacterItemModel> unlockedCharacters { get; } = [];

    public string GetMainKey() => "characterInfos";

    public int GetPriority() => 2;

    public void SetUserModel(UserModel user) => _user = user;

    public void ChangeUID()
    {
    }

    public void Reset() => unlockedCharacters.Clear();

    /// <summary>
    /// Null means that the player has not met this character.
    /// </summary>
    public CharacterItemModel? GetCharacterById(string id) => unlockedCharacters.GetValueOrDefault(id);

    public void UnlockCharactors(IEnumerable<string>? ids) => UnlockCharactorsWithCheck(true, ids);

    public void UnlockFunFacts(IEnumerable<string>? ids) => UnlockFunFactsWithCheck(true, ids);

    public void UnlockCharactorsWithCheck(bool showNotice, IEnumerable<string>? ids)
    {
        // TryAdd leaves somebody already met as he is, with his facts and his mark. A null list
        // unlocks nothing.
        foreach (var id in ids ?? []) unlockedCharacters.TryAdd(id, new(id) { NewInfoToCheck = showNotice });
    }

    /// <summary>Somebody who is met by a fact about him is always news.</summary>
    public void UnlockFunFactsWithCheck(bool showNotice, IEnumerable<string>? ids)
    {
        foreach (var id in ids ?? [])
        {
            // A fact without a config row is passed over, as nobody can be named as its owner.
            if (!CharacterInfoConfig.Current.funfacts.TryGetValue(id, out var fact)) continue;
            // Has to come before the next line, whose lookup throws for somebody not yet in the
            // dictionary.
            UnlockCharactors([fact.characterId]);
            unlockedCharacters[fact.characterId].UnlockFunFact(id, showNotice);
        }
    }

    /// <summary>Unlocks what a finished task brings.</summary>
    public void Unlock(TaskItem task, bool showNotice)
    {
        // Characters go first for the sake of quiet unlocks. Met here, they are added without the
        // mark, and the fact then finds them present; the other way round, the fact would add them
        // as news.
        UnlockCharactorsWithCheck(showNotice, task.UnLockCharactors);
        UnlockFunFactsWithCheck(showNotice, task.UnlockFunFacts);
    }

    /// <summary>Unlocks what an event of the story brings.</summary>
    public void Unlock(EventConfigItem story)
    {
        // Only the first entry is tested, so null, an empty list and a list that starts with an
        // empty text all unlock nothing.
        if (story.unlockCharactors is [{ Length: > 0 }, ..]) UnlockCharactors(story.unlockCharactors);
        if (story.unlockFacts is [{ Length: > 0 }, ..]) UnlockFunFacts(story.unlockFacts);
    }

    /// <summary>
    /// Writes characters only and no repair tags, so a save written here does not ask for the
    /// repairs again.
    /// </summary>
    public CustomJSONObject? SerializeToJson(UserDataSerializeType type) =>
        !_user.CurrUser ? null : JsonSets.Write(unlockedCharacters, met =>
        {
            var json = CustomJSONObject.CreateDict();
            json.Add(SERIALIZE_KEY_FUN_FACTS, JsonSets.Write(met.unlockedFunFacts));
            json.Add(SERIALIZE_KEY_NEW_INFO, met.NewInfoToCheck);
            return json;
        });

    public void DeserializeFromJson(CustomJSONObject? json, UserDataDeserializeType type)
    {
        if (!_user.CurrUser || json?.dict is not { } members) return;
        // With any other type the save is merged in: a stored character replaces the one with the
        // same id, and the others stay.
        if (type == UserDataDeserializeType.ServerOverride) Reset();
        foreach (var (id, stored) in JsonSets.Members(json))
        {
            if (id is UPDATE_JSON_TAG or UPDATE_EVENT_JSON_TAG or UPDATE_JSON_CORRECT_DATA) continue;
            var met = unlockedCharacters[id] = new(id) { NewInfoToCheck = stored.GetBool(SERIALIZE_KEY_NEW_INFO, false) };
            // Distinct keeps the rule that a fact is listed once, since AddRange goes past the
            // check in UnlockFunFact.
            met.unlockedFunFacts.AddRange(JsonSets.Texts(stored.Get(SERIALIZE_KEY_FUN_FACTS)).Distinct());
        }

        if (members.ContainsKey(UPDATE_JSON_TAG)) UnlockQuietly(_user.GetTasks(TaskStatus.Finish));
        if (members.ContainsKey(UPDATE_EVENT_JSON_TAG))
        {
            // Unlike the tasks above, these unlock with the mark on, so somebody first met here
            // counts as news.
            foreach (var story in EventConfig.Current.Items.Where(story => _user.IsAllActive(story.conditions, [])))
            {
                Unlock(story);
            }
        }

        // Sum visits every character, where Any would stop at the first with a wrong fact. Only if
        // something was removed are the tasks run again, which files the facts under their owners.
        if (members.ContainsKey(UPDATE_JSON_CORRECT_DATA) && unlockedCharacters.Values.Sum(RemoveMisfiled) > 0)
            UnlockQuietly(TasksOfMisfiledFacts.Where(_user.IsActive));
    }

    /// <summary>
    /// Removes a listed fact only when the config names another owner, and returns how many went. A
    /// fact unknown to the config stays.
    /// </summary>
    private static int RemoveMisfiled(CharacterItemModel met) => met.unlockedFunFacts.RemoveAll(id =>
        MisfiledFacts.Contains(id)
            && CharacterInfoConfig.Current.funfacts.TryGetValue(id, out var fact)
            && fact.characterId != met.charactorId);

    private void UnlockQuietly(IEnumerable<string> tasks)
    {
        // OfType drops the nulls of ids that have no task.
        foreach (var task in tasks.Select(TaskConfig.Current.GetItem).OfType<TaskItem>()) Unlock(task, false);
    }

    /// <summary>Somebody whom the player has met.</summary>
    public sealed class CharacterItemModel(string id)
    {
        public string charactorId => id;

        /// <summary>The card holds something that the player has not seen.</summary>
        public bool NewInfoToCheck { get; set; }

        public List<string> unlockedFunFacts { get; } = [];

        public void UnlockFunFact(string fact, bool showNotice)
        {
            if (unlockedFunFacts.Contains(fact)) return;
            // Or-ed in, so that a quiet unlock never wipes out a mark that is still unseen.
            NewInfoToCheck |= showNotice;
            unlockedFunFacts.Add(fact);
        }
    }
}
