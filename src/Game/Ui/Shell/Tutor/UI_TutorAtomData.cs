/*
 * Holds the steps that UI_TutorManager walks through by index.
 */
namespace OrvelCore;

/// <summary>One tour: its steps in their order.</summary>
public sealed class UI_TutorAtomData(string name, string description)
{
    public string Name { get; set; } = name;

    public string Description { get; set; } = description;

    public List<UI_TutorAtomBaseData> dataList_ { get; init; } = [];

    public int GetDataCount() => dataList_.Count;

    /// <summary>
    /// Null outside the list: at -1 no step has begun yet, and behind the last one the manager ends
    /// the tour.
    /// </summary>
    public UI_TutorAtomBaseData? GetDataByIndex(int index) => dataList_.ElementAtOrDefault(index);

    public UI_TutorAtomData Clone(string name, string des) =>
        new(name, des) { dataList_ = dataList_.ConvertAll(atom => atom.Clone()) };
}
