/*
 * Checks curves read from JSON at chosen times, and the eases between their keys at both ends.
 */
namespace Stage.Tests.Curves;

public class CurveTests
{
    /// <summary>
    /// A key's ease shapes the way towards it. Halfway cases show the rule: at 1.25, a quarter of
    /// the way from 2 to 4, linear gives 2.5 and the default 2.3125. Of two keys at the same time
    /// the later one counts.
    /// </summary>
    [Theory]
    [InlineData("[]", 0.5, 0)]
    [InlineData("3", 9, 3)]
    [InlineData("[[1, 2], [2, 4, \"linear\"]]", 0, 2)]
    [InlineData("[[1, 2], [2, 4, \"linear\"]]", 1.25, 2.5)]
    [InlineData("[[1, 2], [2, 4, \"hold\"]]", 1.9, 2)]
    [InlineData("[[1, 2], [2, 4, \"outBack\"]]", 1.7, 4.1604)]
    [InlineData("[[1, 2], [2, 4]]", 1.25, 2.3125)]
    [InlineData("[[0, 0], [1, 1], [2, 4]]", 1, 1)]
    [InlineData("[[0, 0, 1, 1], [1, 1, 1, 1]]", 0.3, 0.3)]
    [InlineData("[[0, 0], [1, 1], [1, 5], [2, 5]]", 1, 5)]
    public void Curves_pass_their_keys(string json, float time, float value) => Assert.Equal(value, Read(json).At(time), 3);

    [Fact]
    public void Every_ease_runs_from_start_to_end()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal((0, 1), (ease.At(0), ease.At(1)));
            // Hold keeps its start value until the very end, so it has to jump there.
            if (ease != Ease.Hold) Assert.True(ease.At(0.999f) is > 0.95f and < 1.05f, $"{ease} jumps at its end");
            Assert.True(MathF.Abs(ease.At(0.001f)) < 0.05f, $"{ease} jumps at its start");
        }
    }

    private static Curve Read(string json) => CurveReader.Read(DataNode.Parse(System.Text.Encoding.UTF8.GetBytes(json), "curve"));
}
