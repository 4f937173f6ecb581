/*
 * Turns the configured piece weights of a level into shared prototypes and sums them by colour.
 * InitElemWeights has to run first, since it fills both lists. The two colour queries add up
 * elemWeights anew at each call and return an empty dictionary while it is empty.
 */
namespace orvel.game;

/// <summary>The weights of the pieces that fall in a level.</summary>
public sealed class WeightedItems
{
    public List<(ElementPrototype Prototype, int Weight)> elemWeights { get; } = [];

    /// <summary>The colours of the level.</summary>
    public List<ElementColor> SharedColors { get; } = [];

    /// <summary>
    /// Appends without clearing, so a second call would count the weights twice.
    /// </summary>
    public void InitElemWeights(List<(ElementConfig Element, int Weight)> weights, ElementPrototypeHelper registry)
    {
        foreach (var (element, weight) in weights)
        {
            var prototype = registry.GetSharedPrototype(element);
            elemWeights.Add((prototype, weight));
            // A piece of weight 0 stays in the list but does not make its colour one of the
            // level's.
            if (prototype.color != ElementColor.None && weight > 0 && !SharedColors.Contains(prototype.color))
            {
                SharedColors.Add(prototype.color);
            }
        }
    }

    /// <summary>Plain and marked pieces together.</summary>
    public Dictionary<ElementColor, int> GetJellyColorWeights() =>
        GetJellyColorWeightsWithMarkedJelly().ToDictionary(entry => entry.Key, entry => entry.Value.normalAndMarkedColorWeight);

    /// <summary>
    /// Red jelly of weight 1000 and marked red jelly of 500 add 1500 to red's total and 500 to its
    /// marked part.
    /// </summary>
    public Dictionary<ElementColor, ElementColorPairWeight> GetJellyColorWeightsWithMarkedJelly()
    {
        var result = new Dictionary<ElementColor, ElementColorPairWeight>();
        foreach (var (prototype, weight) in elemWeights)
        {
            if (prototype.type is not (ElementType.Jelly or ElementType.MarkedJelly)) continue;
            if (!result.TryGetValue(prototype.color, out var pair)) result[prototype.color] = pair = new ElementColorPairWeight();
            pair.normalAndMarkedColorWeight += weight;
            if (prototype.type == ElementType.MarkedJelly) pair.markedColorWeight += weight;
        }

        return result;
    }
}
