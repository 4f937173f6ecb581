namespace orvel.game;

/// <summary>Lets every speech bubble say one chosen text, so that each can be seen in its bubble.</summary>
public sealed class TestSpeechBubble : Component
{
    /// <summary>For speaker 1 and 2, how many everyday lines of each group count, from group 1 on.</summary>
    private static readonly string[] DefaultLineCounts = ["665655556555000055325", "305530006458855555655455"];

    private string[] _testBubbles = [];

    public static TestSpeechBubble? Curr => Cheat.Current?.Object.GetComponentInChildren<TestSpeechBubble>(true);

    public required Label text { get; init; }

    /// <summary>Below 0 the bubbles say their own texts.</summary>
    public int testBubbleIndex { get; private set; } = -1;

    public void SetTestIndex(int value)
    {
        testBubbleIndex = value < _testBubbles.Length ? value : -1;
        DevTools.Current.TestBubbleKey = testBubbleIndex < 0 ? "" : _testBubbles[testBubbleIndex];
        text.Text = $"Bubble:{testBubbleIndex}/{_testBubbles.Length}";
    }

    /// <summary>Goes on to the next text; after the last it is off.</summary>
    public void TestBubbles()
    {
        if (_testBubbles.Length == 0) _testBubbles = [.. LangConfig.Current.LangKeys?.Keys.Where(IsBubbleKey) ?? []];
        SetTestIndex(Math.Max(testBubbleIndex, -1) + 1);
    }

    internal static bool IsBubbleKey(string key)
    {
        if (!key.StartsWith("sb.default", StringComparison.Ordinal))
            return key.StartsWith("P_", StringComparison.Ordinal) || key.StartsWith("sb.", StringComparison.Ordinal);
        return key.Split('.', '_') is [_, "default", var a, var b, var n] && a is "1" or "2"
            && int.TryParse(b, out var group) && int.TryParse(n, out var line)
            && line >= 1 && line <= DefaultLineCounts[a[0] - '1'].ElementAtOrDefault(group - 1) - '0';
    }

    protected override void OnCreated() => SetTestIndex(-1);
}
