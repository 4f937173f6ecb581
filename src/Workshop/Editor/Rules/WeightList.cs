/*
 * Edits a list of weighted pieces in place and shows what part of the total each one has. Show
 * hooks up the add key and draws the rows through Fill, which runs again when a piece is added or
 * deleted. Typing a weight refreshes the percentages alone, so the field being typed in survives.
 */
namespace OrvelCore;

/// <summary>Pieces with their weights and their shares of the whole: a level's, or those of one generator.</summary>
internal sealed class WeightList(SceneObject list, List<(ElementConfig Element, int Weight)> weights, bool isOfLevel)
{
    private readonly List<Label> _shares = [];

    public void Show(Button add)
    {
        add.Clicked += () => Editor_PopUp_SelectSpineGraphicItem.PickPiece(
            piece =>
            {
                // A weight of 0 leaves the other shares as they are until a number is typed.
                weights.Add((piece, 0));
                Fill();
                list.ScrollToEnd();
            },
            weights.Select(entry => entry.Element),
            withNotes: !isOfLevel);
        Fill();
    }

    private void Fill()
    {
        list.RemoveAllChildren();
        _shares.Clear();
        foreach (var (i, (piece, weight)) in weights.Index())
        {
            var row = RuleRows.Add(list, i, piece, -195);
            row.AddNumber("IF_Weight", weight, -70, 0, 140, number =>
            {
                // The entry is a tuple, so it is replaced as a whole.
                weights[i] = (piece, number);
                RefreshWeightPercent();
            }, isOfLevel ? null : "0");
            _shares.Add(row.AddWords("TB_Percent", "", 70, 0, 120));
            row.AddKey("BTN_Delete", "删除", 190, 0, 104, () =>
            {
                weights.RemoveAt(i);
                Fill();
            }, EditorParts.Red);
        }

        RefreshWeightPercent();
    }

    private void RefreshWeightPercent()
    {
        // Summed as long, so large weights cannot overflow. Weights 1 and 3 give 25.00% and
        // 75.00%; a sum of 0 shows 0.00% instead of dividing by it.
        var sum = weights.Sum(entry => (long)entry.Weight);
        foreach (var (i, share) in _shares.Index())
            share.Text = FormattableString.Invariant($"{(sum == 0 ? 0 : (float)weights[i].Weight / sum * 100):0.00}%");
    }
}
