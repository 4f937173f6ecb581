using System.Text;
using ContentBuilder.Building;
using ContentBuilder.Packs;
using orvel.game;
using Stage;
using Velkit.Utils;

namespace ContentBuilder.Trials;

/// <summary>Lets robots play every level that has changed, and those that none has won again when the rules change.</summary>
internal static class LevelTrial
{
    /// <summary>A line for each level that no robot wins. It may still be a good one, so nothing is refused.</summary>
    /// <param name="packs">The folder with the fresh packs.</param>
    /// <param name="records">What they hold.</param>
    /// <param name="cache">Remembers how earlier trials went.</param>
    /// <param name="code">Stands for the code that plays the levels.</param>
    public static string Warnings(
        string packs, IEnumerable<PackRecord> records, SourceTree sources, ResultCache cache, string code)
    {
        var tables = records.Where(record => record.Group == 0).ToDictionary(record => record.Name, record => record.Json);
        var levels = CustomJSON.Deserialize(tables["levels"], false)!["levels"]!.list!;
        var unwon = levels.AsParallel().AsOrdered().Where(rules => !IsWon(rules!)).Select(rules => Warning(rules!["id"]!.i));
        return string.Join('\n', unwon);

        bool IsWon(CustomJSONObject rules)
        {
            var id = rules["id"]!.i;
            var level = ResultCache.Key(["robots", rules.ToString(), tables[$"seeds_{id}"]]);
            var lostWith = Play(level);
            return (lostWith == "" || lostWith == code ? lostWith : Play(ResultCache.Key([code, level]))) == "";

            // Keeps the rules under which nobody won.
            string Play(string key) => Encoding.UTF8.GetString(
                cache.GetOrMake(key, () => RobotTrial.IsWon(id, packs) ? [] : Encoding.UTF8.GetBytes(code)));
        }

        string Warning(int id)
        {
            var file = sources.Below("levels").First(file => file.Name == $"{id:000}");

            // Other clones find it in the cache as well, so it can't name a folder of this one.
            var root = DataNode.Parse(file.Read(), $"content/{file.Path}");
            return root["moves"]!.Error(
                $"Level {id}: no robot wins it. Give it more moves, or ask for less. ./play --robot {id} tells more.").Message;
        }
    }
}
