/*
 * Checks the path from a text to placed letters: where lines break, how they are evened out, how
 * tags and shrinking act, and how left-to-right and right-to-left scripts share a line. Some tests
 * look at a finished label on a test canvas. Others call the steps themselves, and there the order
 * matters: Shape first, then Break, then EvenOut or Place. The expected widths and breaks depend
 * on the typeface in use.
 */
using Stage.Tests.Interface;

namespace Stage.Tests.Text;

public sealed class LabelTests : IDisposable
{
    private readonly TestCanvas _ui = new();

    public void Dispose() => _ui.Dispose();

    [Theory]
    [InlineData("one two three", 1000, 1)]
    [InlineData("one two three", 180, 2)]
    [InlineData("one two three", 120, 3)]
    [InlineData("one\n\ntwo\r\nthree", 1000, 4)]
    [InlineData("unbreakable", 100, 3)]
    [InlineData("你好世界欢迎回家", 130, 3)]
    [InlineData("你好世，", 125, 2)]
    [InlineData("so-called", 130, 2)]
    public void Lines_break_where_they_may(string text, float width, int lines)
    {
        var label = _ui.Root.AddLabel("label", text, 0, 0, width, 500, 40);
        Assert.Equal(lines, label.LineCount);
        // Empty lines count in full: the text with four lines has one blank line between "one" and
        // "two".
        Assert.Equal(lines * 40 * 1.22f, label.PreferredHeight, 0.01);
        label.Wraps = false;
        // Without wrapping only line breaks in the text count, and "\r\n" is a single one.
        Assert.Equal(text.Count(static sign => sign == '\n') + 1, label.LineCount);
    }

    [Theory]
    [InlineData("All done! Put your feet up.", 400, "All done!|Put your feet up.")]
    [InlineData("one two three four", 320, "one two|three four")]
    [InlineData("Давайте звезду и отойдите подальше!", 600, "Давайте звезду|и отойдите подальше!")]
    [InlineData("把星星给我，然后站远一点！", 480, "把星星给我，|然后站远一点！")]
    [InlineData("玄関をそうじする", 250, "玄関を|そうじする")]
    [InlineData("となりどうしを入れ替えて、同じものを3つ並べましょう。", 600, "となりどうしを入れ替えて、|同じものを3つ並べましょう。")]
    public void Centred_lines_are_about_as_long_as_each_other_and_end_with_a_phrase(string text, float width, string lines)
    {
        var shaped = new ShapedText();
        shaped.Shape(text, hasTags: false, 40, 6);
        var layout = new TextLayout();
        layout.Break(shaped, 40, width);
        // Break fills the lines first; EvenOut then moves the breaks it found.
        layout.EvenOut(shaped, 40, width, isCentred: true);
        // The starts of the lines plus the end of the text, paired with their successors, give the
        // range of each line. Trim removes the space left at a break.
        var starts = layout.Lines.ToArray().Select(static line => line.FirstSign).Append(text.Length).ToArray();
        Assert.Equal(lines, string.Join('|', starts.Zip(starts.Skip(1), (from, to) => text[from..to].Trim())));
    }

    /// <summary>What is no letter, in the order in which it is seen from the left. Brackets turn round there.</summary>
    [Theory]
    [InlineData("مركزك 1! أحسنت", "!1")]
    [InlineData("مركزك 12.", ".12")]
    [InlineData("1. ابدأ، 2. العب", ".2،.1")]
    [InlineData("بعد 10, 20… يوم", "…20,10")]
    [InlineData("هل بقي (15)؟", "؟)15(")]
    [InlineData("من 2-5 أو 3/8 أو 1.5 أو 1,000.", ".1,0001.53/82-5")]
    [InlineData("خصم 50%!", "!50%")]
    [InlineData("هدية +5, و-3!", "!3-,+5")]
    [InlineData("مرحبا5!", "!5")]
    [InlineData("اكتب Room 1, door هنا", "1,")]
    [InlineData("بقي 1<color=red>5!</color>", "!15")]
    [InlineData("Level 5! مرحبا", "5!")]
    public void Signs_behind_a_number_follow_the_direction_of_the_line(string text, string seen)
    {
        var shaped = new ShapedText();
        shaped.Shape(text, hasTags: true, 40, 6);
        var layout = new TextLayout();
        layout.Break(shaped, 40, 2000);
        layout.Place(shaped, 40, new(2000, 60), Alignment.MiddleCenter);
        // The index refers to the text without its tags, so the sign is read from shaped.Text and
        // not from the argument.
        var signs = layout.Letters.ToArray().OrderBy(static letter => letter.Place.X).Select(letter => shaped.Text[letter.Sign]);
        // Spaces would pass this filter, so the expected strings also show that Letters holds
        // none.
        Assert.Equal(seen, string.Concat(signs.Where(static sign => !char.IsLetter(sign))));
    }

    [Fact]
    public void A_text_shrinks_until_it_fits_and_tags_change_parts_of_it()
    {
        var label = _ui.Root.AddLabel("label", "A rather long sentence for a small box", 0, 0, 300, 100, 80);
        label.Fits = true;
        var size = label.ShownSize;
        Assert.InRange(size, 20, 40);
        // The fitted size becomes the fixed one, to show that it is the largest: it stays within
        // the height of 100, and one more goes beyond it.
        label.Fits = false;
        label.Size = size;
        Assert.True(label.PreferredHeight <= 100);
        label.Size = size + 1;
        Assert.True(label.PreferredHeight > 100);

        label.Text = "plain";
        label.Size = 40;
        var width = label.PreferredWidth;
        label.Text = "<color=#ff0000FF>pl</color><color=red>ain</color>";
        // Colour tags neither show nor change the width, even in the middle of a word.
        Assert.Equal(("plain", width), (label.ShownText, label.PreferredWidth));
        label.Text = "てがみ";
        var japanese = label.PreferredWidth;
        label.Text = "て<color=red>がみ</color>";
        Assert.Equal(japanese, label.PreferredWidth);
        label.Text = "<size=80>plain</size>";
        Assert.Equal(width * 2, label.PreferredWidth, 0.01);
        label.Text = "1 < 2 <3> </b> <b>";
        // Only the opening <b> is taken for a tag. A lone "<", an unknown tag and a closing tag
        // with nothing open stay as text.
        Assert.Equal("1 < 2 <3> </b> ", label.ShownText);
        label.HasTags = false;
        Assert.Equal("1 < 2 <3> </b> <b>", label.ShownText);
    }

    [Fact]
    public void Our_letters_cover_the_languages_of_the_game()
    {
        const string Needed = """
            ÄÖÜäöüßẞ ÁÉÍÓÚÑÜáéíóúñü¿¡ ÀÂÆÇÉÈÊËÎÏÔŒÙÛÜŸàâæçéèêëîïôœùûüÿ ÀÈÉÌÒÙàèéìòù ÃÕÂÊÔÇãõâêôç ĞİŞÇÖÜğışçöü
            АБВГДЕЁЖЗИЙКЛМНОПРСТУФХЦЧШЩЪЫЬЭЮЯабвгдеёжзийклмнопрстуфхцчшщъыьэюя
            0123456789 .,:;!?…'"‘’“”„«»()[]{}/\|-–—_•*+−=<>%&@#$€£¥₽₺°™©®×÷ ←→↑↓
            """;
        // Plain ASCII is checked sign by sign to name the missing one. The second check skips the
        // line breaks, which belong to the raw string.
        for (var sign = ' '; sign <= '~'; sign++) Assert.True(Typeface.Own.Has(sign), $"{sign} is missing");
        Assert.DoesNotContain(Needed, static sign => sign is not ('\n' or '\r') && !Typeface.Own.Has(sign));
    }

    [Theory]
    [InlineData("ab مرحبا cd", "a b ا ب ح ر م c d")]
    [InlineData("مرحبا 12 (ab) ها", "ا ه ( a b ) 1 2 ا ب ح ر م")]
    [InlineData("اب 2-5", "2 - 5 ب ا")]
    [InlineData("اب ab: ها!", "! ا ه : a b ب ا")]
    [InlineData("اب ab, cd.", ". a b , c d ب ا")]
    public void Scripts_of_both_directions_stand_in_one_line(string text, string seen)
    {
        var shaped = new ShapedText();
        shaped.Shape(text, hasTags: false, 40, 6);
        var layout = new TextLayout();
        // An endless width keeps all in one line, so the order from left to right is the whole
        // result.
        layout.Break(shaped, 40, float.PositiveInfinity);
        layout.Place(shaped, 40, new(2000, 100), Alignment.UpperLeft);
        var letters = layout.Letters.ToArray();
        Assert.Equal(
            seen, string.Join(
                ' ', letters.OrderBy(static letter => letter.Place.X + letter.Shape.Bounds.Center.X * letter.Unit)
                    .Select(letter => text[letter.Sign])));
    }

    [Fact]
    public void A_letter_after_a_hyphen_keeps_its_distance()
    {
        var label = _ui.Root.AddLabel("label", "n-", 0, 0, 1000, 500, 100);
        var begin = label.PreferredWidth;
        label.Text = "n";
        var end = label.PreferredWidth;
        label.Text = "n-n";
        // "n-" and "n" are measured apart; what "n-n" has beyond their sum is the distance at the
        // join, 5 to 20 at a size of 100.
        Assert.InRange(label.PreferredWidth - begin - end, 5, 20);
    }
}
