using System.Globalization;

namespace orvel.game;

/// <summary>Coins as the tables have them, so that scripts and tests outlive a change of prices and prizes.</summary>
public static class TableCoins
{
    /// <summary>Works out a sum of numbers and of places in the tables. Of rewards only the coins count.</summary>
    /// <param name="sum">Such as "500-AddMoves/1/Cost+GiftList/0/awards".</param>
    public static int Sum(string sum) => sum.Replace("-", "+-").Split('+', StringSplitOptions.RemoveEmptyEntries)
        .Sum(static term => term[0] == '-' ? -Worth(term[1..]) : Worth(term));

    public static int In(IEnumerable<SystemAwardItem> prize) => SystemAwardItem.GetAwardNum(prize, SysteItemType.Diamond);

    private static int Worth(string term)
    {
        if (int.TryParse(term, CultureInfo.InvariantCulture, out var number)) return number;
        var words = term.Split('/');
        var place = GameConfig.Instance.IsShipped(words[0]) ? GameConfig.GetConfigCompeleteScene(words[0])?.Values.First() : null;
        foreach (var word in words[1..])
        {
            place = place?.list is { } items && int.TryParse(word, CultureInfo.InvariantCulture, out var index)
                ? items.ElementAtOrDefault(index)
                : place?.dict?.GetValueOrDefault(word);
        }

        if (place == null) throw new ArgumentException($"\"{term}\" is neither a number nor a place such as TABLE/ROW/COLUMN.");
        if (int.TryParse(place.ToString(), CultureInfo.InvariantCulture, out number)) return number;
        return In((place.list ?? [place]).Select(static reward => SystemAwardItem.TryRead(reward)).OfType<SystemAwardItem>());
    }
}
