/*
 * Pins down the reading, writing and access rules of CustomJSON and CustomJSONObject. Deserialize
 * takes a flag that omits errors: with true, many faults in the text are repaired or turn the
 * result into null, with false they throw a FormatException that names the place. Serialize takes
 * a flag that escapes characters beyond ASCII. The later tests cover the object model:
 * conversions, missing values, equality, copies and the order of entries.
 */
namespace Game.Tests.Foundation;

public class JsonTests
{
    /// <summary>
    /// Missing or doubled commas are forgiven, text after the first value is ignored, and an
    /// unknown word such as x becomes null in its place. A wrong structure, such as a list closed
    /// by a brace, makes the whole result null. A repeated key keeps its first position with its
    /// last value. Unknown escapes vanish, so \x leaves nothing. Doubles are written with 15
    /// significant digits, which turns 123456789012345.6 into 123456789012346.
    /// </summary>
    [Theory]
    [InlineData("[1,2,]", "[1,2]")]
    [InlineData("[1 2]", "[1,2]")]
    [InlineData("{\"a\":1 \"b\":2}", "{\"a\":1,\"b\":2}")]
    [InlineData("{\"a\":1,,\"b\":2,}", "{\"a\":1,\"b\":2}")]
    [InlineData("{\"c\":1,\"a\":2,\"c\":3}", "{\"c\":3,\"a\":2}")]
    [InlineData("# about\n{\"a\":1, // first\n/* second */\n\"b\":[null,true]} rest", "{\"a\":1,\"b\":[null,true]}")]
    [InlineData("{\"a\":x,\"b\":1}", "{\"a\":null,\"b\":1}")]
    [InlineData("{\"k\":{\"a\" 1},\"b\":1}", "null")]
    [InlineData("[{\"a\":1}}", "null")]
    [InlineData("[1:2]", "null")]
    [InlineData("\"\\u00e9\\/\\x\\t", "\"\\u00e9/\\t\"")]
    [InlineData("\"\\ud83d\\ude00\"", "\"\\ud83d\\ude00\"")]
    [InlineData("[1.5e3,.5,-.5,1.,007,-0,2.0]", "[1500,0.5,-0.5,1,7,0,2]")]
    [InlineData("[9223372036854775807,-9223372036854775808,123456789012345.6]",
        "[9223372036854775807,-9223372036854775808,123456789012346]")]
    [InlineData("{\"a\":1", "null")]
    [InlineData("\uFEFF{}", "null")]
    [InlineData("   ", "null")]
    [InlineData("", "null")]
    public void Reading_is_lenient(string text, string written) =>
        Assert.Equal(written, CustomJSON.Serialize(CustomJSON.Deserialize(text, true), true));

    /// <summary>
    /// The position is the one just after the rejected word. In the second xyz example the line
    /// break counts as a character of its line, so the brace after xyz is at 8 in both. A carriage
    /// return with a line feed counts as one line.
    /// </summary>
    [Theory]
    [InlineData("", "Invalid JSON: json string is null or empty.")]
    [InlineData("{\"a\":1", "Invalid JSON: (1:6) \"a\":1")]
    [InlineData("{\"a\":xyz}", "Invalid JSON: (1:8) \"a\":xyz}")]
    [InlineData("{\n\"a\":xyz}", "Invalid JSON: (2:8) \"a\":xyz}")]
    [InlineData("{\r\n\"a\":1 /* */\r\n  True}", "Invalid JSON: (3:7)   True}")]
    public void A_strict_reader_names_line_and_column(string text, string message) =>
        Assert.Equal(message, Assert.Throws<FormatException>(() => CustomJSON.Deserialize(text, false)).Message);

    [Theory]
    [InlineData("1e3")]
    [InlineData("[1#note\n]")]
    [InlineData("1.2.3")]
    [InlineData("-")]
    [InlineData("9223372036854775808")]
    [InlineData("\"\\u12")]
    [InlineData("\"\\u12g4\"")]
    public void Broken_numbers_and_characters_fail_even_with_errors_omitted(string text)
    {
        Assert.StartsWith("Invalid JSON: ", Assert.Throws<FormatException>(() => CustomJSON.Deserialize(text, true)).Message);
        // This wrapper turns the same failure into null.
        Assert.Null(StringUtil.DeserializeFromStringToQKJson(text));
    }

    [Fact]
    public void Endless_nesting_is_refused_instead_of_ending_the_program()
    {
        // Unlimited recursion would overflow the stack, which .NET code can't catch, so depth has
        // to end in an ordinary exception.
        Assert.Throws<FormatException>(() => CustomJSON.Deserialize(new string('[', 100_000), true));
        var circle = CustomJSONObject.CreateList();
        // A list that contains itself has no end to write; the writer must refuse it rather than
        // recurse.
        circle.Add(circle);
        Assert.Throws<InvalidOperationException>(() => CustomJSON.Serialize(circle, true));
    }

    [Fact]
    public void Writing_escapes_and_keeps_every_number_readable()
    {
        // Covers the types a caller may pass. Enumerations are written by name, a decimal keeps
        // its trailing zero, and NaN and infinity become null because JSON has no form for them.
        // Exponents get a mantissa with a point, as in 1.0E+20, which matters because the reader
        // refuses a bare 1e3.
        var values = new object?[]
        {
            "é\"\\\b\f\n\r\t\v/", 'x', DayOfWeek.Monday, 1.5f, 1.50m, (byte)7, ulong.MaxValue, new CustomJSONObject(null),
            new Dictionary<int, int[]> { [3] = [1, 2] }, 0.00001, 1E+20, -1.5E-7, 10_000_000f, double.NaN, float.PositiveInfinity,
        };
        var text = CustomJSON.Serialize(values, true);
        Assert.Equal(
            """["\u00e9\"\\\b\f\n\r\t\u000b/","x","Monday",1.5,1.50,7,18446744073709551615,null,{"3":[1,2]},1.0E-05,1.0E+20,"""
                + """-1.5E-07,1.0E+07,null,null]""",
            text);
        // The largest ulong lies beyond the range the reader accepts, so it is replaced before the
        // text is read back. Index 10 is the 1E+20.
        Assert.Equal(1E+20, CustomJSON.Deserialize(text.Replace("18446744073709551615", "0"), false)![10]!.d);
        // Without the flag both é and the vertical tab are written as they are.
        Assert.Equal("\"é\v\"", CustomJSON.Serialize("é\v", false));
    }

    [Fact]
    public void Nothing_reads_alike_whether_missing_null_or_wrapped()
    {
        var map = CustomJSON.Deserialize("{\"a\":null}", false)!;
        map.Add("wrapped", new CustomJSONObject(null));
        foreach (var key in new[] { "a", "wrapped", "missing" })
        {
            // The comparison uses the type's own operator, so an entry that wraps null equals null
            // just like a missing one. The count below shows that the two null entries still
            // exist.
            Assert.True(map[key] == null);
            Assert.False(map.TryGet(key, out _));
            Assert.Equal(7, map.GetInt(key, 7));
        }

        Assert.Equal(2, map.count);
        Assert.Equal("""{"a":null,"wrapped":null}""", map.ToString());
    }

    /// <summary>
    /// Halves go to the even neighbour, so 2.5 gives 2 and 3.5 gives 4. A null number marks values
    /// that must throw: a list, a word, and 3000000000, which exceeds an int. The default of 9 is
    /// not used, because the member is present.
    /// </summary>
    [Theory]
    [InlineData("2.5", 2, "2.5")]
    [InlineData("3.5", 4, "3.5")]
    [InlineData("\" 12 \"", 12, " 12 ")]
    [InlineData("true", 1, "True")]
    [InlineData("0.00001", 0, "1E-05")]
    [InlineData("[1]", null, "[1]")]
    [InlineData("3000000000", null, "3000000000")]
    [InlineData("\"x\"", null, "x")]
    public void Members_convert_or_fail_but_never_fall_back(string value, int? number, string text)
    {
        var map = CustomJSON.Deserialize($"{{\"n\":{value}}}", false)!;
        Assert.Equal(text, map.GetString("n", "default"));
        if (number == null) Assert.ThrowsAny<Exception>(() => map.GetInt("n", 9));
        else Assert.Equal(number, map.GetInt("n", 9));
    }

    [Fact]
    public void A_comma_is_no_decimal_point()
    {
        var texts = CustomJSON.Deserialize("""[" -1.5e1 ","1,5"]""", false)!;
        Assert.Equal((-15.0, -15f), (texts[0]!.d, texts[0]!.f));
        // A parser that allows group separators would read 1,5 as 15; an exception is expected
        // instead.
        Assert.Throws<FormatException>(() => texts[1]!.d);
        Assert.Throws<FormatException>(() => texts[1]!.f);
    }

    [Fact]
    public void Equality_is_by_identity_with_the_operator_and_by_value_with_Equals()
    {
        var fives = CustomJSON.Deserialize("[5,5,5.0]", false)!;
        Assert.False(fives[0] == fives[1]);
        Assert.True(fives[0] == fives.Get(0));
        // The operator looks at the held value's identity, so a new wrapper around the same boxed
        // value is equal, while two separately read fives are not.
        Assert.True(fives[0] == new CustomJSONObject(fives[0]!.o));
        Assert.True(fives[0]!.Equals(fives[1]));
        // Equals also respects the number's type: 5 is whole and 5.0 is a double, although both
        // are written as 5.
        Assert.False(fives[0]!.Equals(fives[2]));
        var copy = fives.Clone()!;
        copy.RemoveAt(0);
        Assert.Equal("[5,5,5]", fives.ToString());
        Assert.Equal("[5,5]", copy.ToString());
    }

    [Fact]
    public void Lists_grow_and_maps_keep_their_order()
    {
        var list = CustomJSONObject.CreateList();
        // A negative index leaves no trace. Setting index 3 then fills 0 to 2 with null, and
        // removing index 9 changes nothing.
        list.Set(-1, 1);
        list.Set(3, "x");
        list.RemoveAt(9);
        Assert.Equal("""[null,null,null,"x"]""", list.ToString());
        Assert.Null(list[9]);
        // A keyed read on a list throws; it does not return the default.
        Assert.Throws<InvalidOperationException>(() => list.GetInt("key", 1));

        var map = CustomJSON.Deserialize("""{"a":1,"b":2,"c":3,"d":null}""", false)!;
        // Renaming to a key that exists replaces that entry and keeps the renamed one's position.
        // An entry whose value is null is not renamed, so d stays.
        map.ChangeKeyName("a", "b");
        map.ChangeKeyName("d", "e");
        Assert.Equal("""{"b":1,"c":3,"d":null}""", map.ToString());
        map.ChangeKeyName("b", "first");
        Assert.Equal("""{"first":1,"c":3,"d":null}""", map.ToString());

        var large = CustomJSONObject.CreateDict();
        for (var i = 0; i < 20; i++) large.Add($"{i}", i);
        large.Remove("3");
        large.Remove("missing");
        large.ChangeKeyName("5", "five");
        // The entry added after the removal takes the freed place of 3, so the order of adding
        // holds only until something is removed.
        large.Add("last", 1);
        Assert.Equal((20, 5, 19), (large.count, large["five"]!.i, large["19"]!.i));
        Assert.Equal(["2", "last", "4", "five", "6"], large.dict!.Keys.Skip(2).Take(5));
    }
}
