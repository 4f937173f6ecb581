/*
 * Checks the small static helpers for texts, time, numbers, vectors, directions, lists, flags and
 * logging. Most tests are plain calls with an expected result. The World created for each test
 * supplies what some helpers read from their surroundings, such as the clock, the language and the
 * log, so these are set on it before the call.
 */
namespace Game.Tests.Foundation;

public sealed class UtilityTests : IDisposable
{
    private readonly World _world = new();

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// The limit is a number of digits: 1000 has four, so with a limit of 3 it shows the largest
    /// three-digit number and a plus.
    /// </summary>
    [Theory]
    [InlineData(1234, 6, "1,234")]
    [InlineData(0, 3, "0")]
    [InlineData(999, 3, "999")]
    [InlineData(1000, 3, "999+")]
    [InlineData(-5, 3, "-5")]
    [InlineData(1234567, 9, "1,234,567")]
    public void Counters_divide_thousands_and_stop_at_their_limit(int number, int limit, string text) =>
        Assert.Equal(text, StringUtil.FormatNum(number, limit));

    /// <summary>
    /// Spanish leaves four digits undivided and starts with five. French uses a no-break space,
    /// which looks like an ordinary one when a failure is printed.
    /// </summary>
    [Theory]
    [InlineData("de", "2.685", "12.685")]
    [InlineData("es", "2685", "12.685")]
    [InlineData("fr", "2\u00a0685", "12\u00a0685")]
    [InlineData("ja", "2,685", "12,685")]
    public void Every_language_divides_its_thousands_its_own_way(string language, string thousands, string tenThousands)
    {
        LangConfig.Current.SetAndSaveLangCode(language, false);
        Assert.Equal((thousands, tenThousands), (StringUtil.FormatNum(2685), StringUtil.FormatNum(12685)));
    }

    /// <summary>
    /// Hours are not turned into days: 360000 / 3600 gives 100. Below one hour the text has two
    /// parts, as 307 = 5 * 60 + 7 gives 05:07.
    /// </summary>
    [Theory]
    [InlineData(59, "00:59")]
    [InlineData(307, "05:07")]
    [InlineData(3599, "59:59")]
    [InlineData(3600, "01:00:00")]
    [InlineData(360000, "100:00:00")]
    public void Countdowns_show_hours_only_when_there_are_any(int seconds, string text) =>
        Assert.Equal(text, StringUtil.FormatTime(seconds));

    /// <summary>
    /// The inputs are verbatim strings, so they hold a real backslash. A capital U with eight
    /// hexadecimal digits is decoded; a small u or a shorter number leaves the text as it is.
    /// </summary>
    [Theory]
    [InlineData(@"Hi \U0001F600!", "Hi \U0001F600!")]
    [InlineData(@"\u0001F600 \U1F600", @"\u0001F600 \U1F600")]
    public void Escaped_characters_become_themselves(string text, string decoded) =>
        Assert.Equal(decoded, MiscUtils.DecodeUTF16(text));

    [Fact]
    public void Time_follows_the_world()
    {
        _world.Clock.UtcNow = new DateTime(2026, 3, 1, 0, 0, 0, DateTimeKind.Utc);
        _world.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("half", TimeSpan.FromMinutes(-210), "half", "half");
        var now = TimeUtil.GetUTCTimestamp(true);
        Assert.Equal(1772323200, now);
        // A time ahead of the clock is cut back to now, while an earlier one is kept.
        Assert.Equal(now, TimeUtil.GetFixUTCTimestamp(now + 10, true));
        Assert.Equal(now - 10, TimeUtil.GetFixUTCTimestamp(now - 10, true));
        // The zone is -3:30, and the half hour is dropped toward zero: -3 hours, and -3 * 3600 =
        // -10800 seconds.
        Assert.Equal((-3, -10800), (TimeUtil.GetLocalTimeZone(), TimeUtil.GetLocalTimeZoneSeconds()));
        Assert.Equal(now, TimeUtil.GetUTCTimestamp(_world.Clock.LocalNow));
        Assert.Equal(_world.Clock.UtcNow, TimeUtil.FromUTCTimestamp(now));
    }

    /// <summary>
    /// The position is not held between the ends: 1.5 gives 15 and -0.5 gives -5. Beyond 2 it
    /// repeats, so 2.5 gives the same 5 as 0.5.
    /// </summary>
    [Theory]
    [InlineData(1.5f, 15)]
    [InlineData(-0.5f, -5)]
    [InlineData(4f, 10)]
    [InlineData(2.5f, 5)]
    public void Points_beyond_the_ends_repeat_after_twice_the_distance(float t, float x) =>
        Assert.Equal(x, MathUtil.Lerp(Vector3.Zero, new Vector3(10, 0, 0), t).X, 3);

    [Fact]
    public void Weights_decide_the_choice()
    {
        for (var i = 0; i < 20; i++) Assert.Equal(1, MathUtil.RandomByWeight([0, 5, 0]));
        // Without any weight the last index is returned, and an empty list gives -1.
        Assert.Equal(2, MathUtil.RandomByWeight([0, 0, 0]));
        Assert.Equal(-1, MathUtil.RandomByWeight([]));
    }

    /// <summary>
    /// The bound grows with the calls: the first has to give 0, the twentieth at most 19.
    /// </summary>
    [Fact]
    public void Each_call_may_draw_one_number_more() =>
        Assert.All(Enumerable.Range(0, 20), call => Assert.InRange(CustomExtension.GetRandomInt(), 0, call));

    [Fact]
    public void A_number_names_a_colour() => Assert.Equal(Color.Hex("#336699"), ColorUtil.HexToColor(0x336699));

    [Fact]
    public void Angles_have_a_side_and_ranges_an_end()
    {
        // The order of the arguments decides the sign and their length has no effect. A zero
        // vector gives 0 instead of NaN.
        Assert.Equal(-90, MathUtil.AngleBetweenVectors(Vector3.UnitX, Vector3.UnitZ), 0.001f);
        Assert.Equal(90, MathUtil.AngleBetweenVectors(Vector3.UnitZ, 3 * Vector3.UnitX), 0.001f);
        Assert.Equal(0, MathUtil.AngleBetweenVectors(Vector3.UnitX, Vector3.Zero));
        // The bounds may come in either order. BetweenLoop wraps to the other end, so 6 becomes 1
        // and 0 becomes 5, while Between stops at the nearer end.
        Assert.Equal([1, 5, 3], new[] { 6, 0, 3 }.Select(value => MathUtil.BetweenLoop(5, 1, value)));
        Assert.Equal([5, 1, 3], new[] { 6.0, 0, 3 }.Select(value => MathUtil.Between(5, 1, value)));
    }

    [Fact]
    public void Some_of_many_are_drawn_without_repeating_one()
    {
        var data = Enumerable.Range(0, 9).ToArray();
        var drawn = new int[5];
        MathUtil.RandomGetMFromN(data, drawn);
        Assert.Equal(5, drawn.Distinct().Count());
        // Drawing may reorder the source but must not lose or double a number, hence the
        // comparison after sorting.
        Assert.Equal(Enumerable.Range(0, 9), data.Order());
        // Six elements are split into four and two; a list of two gives two empty lists, not null.
        MiscUtils.SplitListByTow(data[..6], out var front, out var back);
        Assert.Equal((4, 2), (front.Count, back.Count));
        MiscUtils.SplitListByTow(data[..2], out front, out back);
        Assert.Equal((0, 0), (front.Count, back.Count));
    }

    /// <summary>
    /// Stream goes because FileStream derives from it. List&lt;int&gt; does not implement
    /// IDisposable and remains.
    /// </summary>
    [Fact]
    public void Only_the_last_of_a_family_of_types_remain() => Assert.Equal(
        [typeof(List<int>), typeof(FileStream)],
        ReflectionUtils.FilterLeafNodeTypes([typeof(List<int>), typeof(Stream), typeof(FileStream)], typeof(IDisposable)));

    [Fact]
    public void Directions_turn_into_steps_and_back()
    {
        for (var code = 0; code <= 8; code++)
        {
            var dir = DirectionUtil.intToDir(code);
            // The way from code to direction to vector and back must return the same code, and an
            // opposite direction must have the negated vector.
            Assert.Equal(code, DirectionUtil.v2ToInt(DirectionUtil.dirToV2(dir)));
            Assert.Equal(-DirectionUtil.dirToV2(dir), DirectionUtil.dirToV2(DirectionUtil.GetOppositeDiretion(dir)));
        }

        Assert.Equal(Direction.None, DirectionUtil.intToDir(9));
        Assert.True(DirectionUtil.isSameLine(Direction.LeftUp, Direction.RightDown));
        Assert.False(DirectionUtil.isSameLine(Direction.Up, Direction.Left));
    }

    [Fact]
    public void Coloured_errors_keep_braces_and_cut_channels()
    {
        var lines = new List<string>();
        _world.Log.Written += (_, text) => lines.Add(text);
        // Half of 255 is 127.5, cut to 127, hence 7F. The braces survive because the message is
        // not used as a format.
        GameDebug.LogError(new Color(1, 0.5f, 0), "{0}");
        // An argument that contains braces is inserted as it is and not formatted again.
        GameDebug.LogErrorFormat("{0:X2} {1}", 10, "{1}");
        LogManager.Log("{0}");
        LogManager.Log("{0} of {1}", 1.5, 2);
        Assert.Equal(["<color=#FF7F00>{0}</color>", "0A {1}", "{0}", "1.5 of 2"], lines);
    }

    [Fact]
    public void Flags_can_be_tested_and_changed()
    {
        var both = FileAttributes.Hidden | FileAttributes.System;
        Assert.True(both.Has(FileAttributes.Hidden));
        Assert.False(both.Has(FileAttributes.Archive));
        Assert.Equal(FileAttributes.System, both.Remove(FileAttributes.Hidden));
        // A value that does not fit the enumeration is refused with an exception.
        Assert.Throws<ArgumentException>(() => both.Add("text"));
    }

    [Fact]
    public void A_part_of_a_list_is_shuffled_into_every_order()
    {
        var chance = new Chance(1);
        var orders = Enumerable.Range(0, 100).Select(_ =>
        {
            var letters = "abcd".ToCharArray();
            // Shuffling starts at index 1, so a stays in front, and the 9 beyond the end is
            // tolerated. The other three letters have 3 * 2 * 1 = 6 orders, and a hundred shuffles
            // must show them all.
            DataUtil.ShuffleArray(letters, 1, 9, chance);
            return new string(letters);
        });
        Assert.Equal(["abcd", "abdc", "acbd", "acdb", "adbc", "adcb"], orders.Distinct().Order());
    }

    /// <summary>
    /// Just the last ending is removed. The dot in art.old belongs to the folder, so that path has
    /// no ending and gives an empty name.
    /// </summary>
    [Theory]
    [InlineData(@"art\title\logo.big.svg", "logo.big")]
    [InlineData("logo.svg", "")]
    [InlineData("art.old/logo", "")]
    public void A_file_name_needs_a_folder_and_an_ending(string path, string name) =>
        Assert.Equal(name, StringTools.GetFileNamePath(path));

    /// <summary>
    /// Letters with accents are refused, as are spaces and the empty name.
    /// </summary>
    [Theory]
    [InlineData("Fen_2", true)]
    [InlineData("Fen 2", false)]
    [InlineData("Féline", false)]
    [InlineData("", false)]
    public void Plain_names_have_only_english_letters_digits_and_underscores(string name, bool isPlain) =>
        Assert.Equal(isPlain, StringTools.IsStringOnlyContainEnglishNumber(name));
}
