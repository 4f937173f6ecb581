/*
 * Rewrites an older document in memory until it has the form that the readers expect.
 * UpdateJson(json) takes the document's version and runs one step for each version below
 * dataVersion, so a document of version 1 begins with step 1 and a current one gets none. Later
 * steps build on earlier ones: FoldVariations can add changes by name only after NameItems has
 * named the boosters. The new version is written at the end, and it matters, because a second run
 * of FoldVariations would add the same changes again.
 */
using System.Globalization;

namespace orvel.game;

// Older documents are lifted one version at a time before they are read.
public sealed partial class UserModel
{
    /// <summary>Brings a document to the current version, in place. A newer one stays as it is.</summary>
    public static void UpdateJson(CustomJSONObject? json)
    {
        if (json is not { isDict: true }) return;
        // A document without a version, or with a negative one, counts as version 0 and goes
        // through all steps.
        var version = Math.Max(0, json.GetInt("dataVersion", 0));
        for (; version < dataVersion; version++) UpdateJson(json, version);
        // The loop ends at the higher of the two numbers, so a newer document keeps its own.
        json.Set("dataVersion", version);
    }

    /// <summary>The one step that lifts a document of this version.</summary>
    public static void UpdateJson(CustomJSONObject json, int version)
    {
        switch (version)
        {
            case 0:
                NameItems(json);
                break;
            case 1:
                FoldVariations(json);
                break;
            case 2:
                if (Section(json, "energyStatus") is { } energy) TimesToUtc(energy);
                // Without the key the player counts as having paid from here on; a stored false
                // stays false.
                if (json.Get("adsPaid") is null) json.Add("adsPaid", true);
                break;
            case 3:
                TaskUpdateShow.UpdateJson(json, version);
                break;
            case 4:
                // The language leaves the document for the shared LangConfig. An empty one sets
                // nothing, and the key goes either way.
                if (json.GetString("curLangCode", "") is { Length: > 0 } language) LangConfig.Current.CurLangCode = language;
                json.Remove("curLangCode");
                break;
            case 5:
                // This step and the next two only leave a mark in the section. Without the section
                // they do nothing.
                Section(json, "characterInfos")?.Set(CharacterInfoUserModel.UPDATE_JSON_TAG, true);
                break;
            case 6:
                Section(json, "characterInfos")?.Set(CharacterInfoUserModel.UPDATE_EVENT_JSON_TAG, true);
                break;
            case 7:
                Section(json, "characterInfos")?.Set(CharacterInfoUserModel.UPDATE_JSON_CORRECT_DATA, true);
                break;
        }
    }

    /// <summary>Boosters used to have numbers: 10001 was the first sort of the first kind.</summary>
    private static void NameItems(CustomJSONObject json)
    {
        if (Section(json, "starInfo") is { } stars)
        {
            var level = Section(json, "levelStatus")?.GetInt("level", 0) ?? 0;
            // Takes base and variation while they are still apart; FoldVariations adds them up one
            // step later. Level 30 with base 5 and variation 2 gives 23.
            stars.Set("starSpent", level - stars.GetInt("base", 0) - stars.GetInt("variation", 0));
        }

        var usedProps = Section(Section(json, "offlinelevelLog"), "usedProps");
        // The variations are renamed along with the stock, or FoldVariations could not match the
        // two by name.
        foreach (var items in new[] { Section(json, "props"), Section(json, "propsVariation"), usedProps })
        {
            foreach (var (name, value) in JsonSets.Members(items).ToList())
            {
                // Accepts digits only. A name such as "-1" stays, and FoldVariations drops it
                // later.
                if (!int.TryParse(name, NumberStyles.None, CultureInfo.InvariantCulture, out var number)) continue;
                items!.Remove(name);
                // 20003 splits into kind 2 and sort 3.
                items.Set(GetSystemId((SysteItemType)(number / 10000), number % 10000), value);
            }
        }

        foreach (var (_, skin) in JsonSets.Members(json.Get("skins")))
        {
            // One owned style is enough to unlock the styles 0, 1 and 2, whichever it was.
            if (skin.isDict && skin.Get("ownSkins")?.list is { Count: > 0 }) skin.Set("unlockedSkins", JsonSets.Write([0, 1, 2]));
        }
    }

    /// <summary>Changes used to be kept beside the values.</summary>
    private static void FoldVariations(CustomJSONObject json)
    {
        if (Section(json, "starInfo") is { } stars) stars.Set("base", stars.GetInt("base", 0) + stars.GetInt("variation", 0));
        if (Section(json, "levelStatus") is { } level)
        {
            // The change to the play count lies at the top of the document and not in this
            // section.
            level.Set("playCount", level.GetInt("playCount", 0) + json.GetInt("playCountVariation", 0));
        }

        // 100 coins with a change of -30 become 70. A sum below 0 is cut to 0 only when CashBase
        // takes it.
        if (json.TryGet("cashVariation", out var change)) json.Set("cash", json.GetInt("cash", 0) + change.i);
        if (Section(json, "props") == null && Section(json, "propsVariation") != null)
        {
            // Without this a document that has nothing but variations would leave at the next
            // check and lose them.
            json.Set("props", CustomJSONObject.CreateDict());
        }

        if (Section(json, "props") is not { } props) return;
        foreach (var (name, variation) in JsonSets.Members(json.Get("propsVariation")))
        {
            props.Set(name, props.GetInt(name, 0) + variation.i);
        }

        foreach (var (name, _) in JsonSets.Members(props).ToList())
        {
            // Names that are still numbers go, together with their stock. That includes those of a
            // document that started at version 1 and never met NameItems.
            if (int.TryParse(name, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _)) props.Remove(name);
        }
    }

    private static void TimesToUtc(CustomJSONObject energy)
    {
        var offset = (long)TimeUtil.GetLocalTimeZoneSeconds();
        foreach (var key in (string[])["lastEnergyTime", "lastUnLimitEnergyTime"])
        {
            // With an offset of 3600, 10000 becomes 6400. A missing time is taken as the offset
            // itself, so it ends at 0 and not below.
            energy.Set(key, energy.GetLong(key, offset) - offset);
        }
    }

    /// <summary>
    /// Null also when the key holds something other than a dictionary, so the steps pass over it.
    /// </summary>
    private static CustomJSONObject? Section(CustomJSONObject? json, string key) =>
        json?.Get(key) is { isDict: true } section ? section : null;
}
