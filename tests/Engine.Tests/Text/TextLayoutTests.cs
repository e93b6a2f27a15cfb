/*
 * Checks line breaking, sizing, marks, links and overflow of text by arranging strings in boxes of
 * known width. The simple letter widths make the results computable by hand: at size 10 a Latin
 * letter takes 5 and a Chinese or Japanese one 10. Most tests go through the Arrange helper, whose
 * box is 100 high, and LinesOf turns a layout into a string with a bar between lines. Tests that
 * need another height call the layout directly.
 */
using System.Numerics;
using Engine.Text;

namespace Engine.Tests.Text;

/// <summary>All letters are half as wide as the text is high, Chinese and Japanese ones as wide.</summary>
public class TextLayoutTests
{
    /// <summary>
    /// "one two " has eight letters and takes 40, yet it also fits 35, because a space at the end
    /// of a line does not count. In the Japanese case 晴れです would fill 40 exactly, but 。 must not
    /// begin a line, so す moves down with it.
    /// </summary>
    [Theory]
    [InlineData("one two three", 40, "one two |three")]
    [InlineData("one two three", 35, "one two |three")]
    [InlineData("one\ntwo", 100, "one\n|two")]
    [InlineData("unbelievable", 30, "unbeli|evable")]
    [InlineData("well-known word", 30, "well-|known |word")]
    [InlineData("今日は、晴れです。", 40, "今日は、|晴れで|す。")]
    [InlineData("你好世界", 20, "你好|世界")]
    public void Lines_break_where_readers_expect_it(string text, float width, string expected)
    {
        TextLayout layout = Arrange(text, new TextFormat { Size = 10 }, width);

        Assert.Equal(expected, LinesOf(layout));
    }

    /// <summary>
    /// Filling lines greedily would give "watch a video to open" with 105 and leave "it" alone;
    /// balanced, the lines take 65 and 50. Japanese text breaks between phrases, not merely at the
    /// middle, and 50 stays with its counter 個.
    /// </summary>
    [Theory]
    [InlineData("watch a video to open it", 110, "watch a video |to open it")]
    [InlineData("unbelievable as it is", 80, "unbelievable |as it is")]
    [InlineData("one line", 110, "one line")]
    [InlineData("毎日来るたびにギフトがもらえます。", 140, "毎日来るたびに|ギフトがもらえます。")]
    [InlineData("お金を50個集める", 60, "お金を|50個集める")]
    public void Balanced_lines_are_about_equally_wide(string text, float width, string expected)
    {
        TextLayout layout = Arrange(text, new TextFormat { Size = 10, BalancesLines = true }, width);

        Assert.Equal(expected, LinesOf(layout));
    }

    /// <summary>
    /// Ten letters on one line take five times the size, so 200 allows 40 and 100 allows 20. At 30
    /// even the smallest size needs 50, so the text is broken despite Wraps being false, and
    /// "words" fits at 12 (5 x 6 = 30). With wrapping, "words" takes 100 at size 40.
    /// </summary>
    [Theory]
    [InlineData(200, false, 40)]
    [InlineData(100, false, 20)]
    [InlineData(30, false, 12)]
    [InlineData(100, true, 40)]
    public void A_text_takes_the_largest_size_that_fits(float width, bool wraps, float expected)
    {
        var format = new TextFormat { SizesItself = true, SmallestSize = 10, LargestSize = 40, Wraps = wraps };

        TextLayout layout = Arrange("some words", format, width);

        Assert.Equal(expected, layout.Size);
    }

    /// <summary>
    /// With one line of ten letters, 70 gives size 14, which passes, and 60 gives 12, which is
    /// reported as too small. At 30 not even size 10 fits: the text then leaves its box or is cut,
    /// depending on the overflow. The twelve letters of "unbelievable" need 60 at size 10, so a
    /// width of 40 splits the word.
    /// </summary>
    [Theory]
    [InlineData("some words", 100, 20, TextOverflow.Overflow, TextFaults.None)]
    [InlineData("some words", 70, 20, TextOverflow.Overflow, TextFaults.None)]
    [InlineData("some words", 60, 20, TextOverflow.Overflow, TextFaults.TooSmall)]
    [InlineData("some words", 30, 20, TextOverflow.Overflow, TextFaults.TooSmall | TextFaults.LeavesBox)]
    [InlineData("some words", 30, 20, TextOverflow.Ellipsis, TextFaults.TooSmall | TextFaults.Cut)]
    [InlineData("unbelievable", 40, 100, TextOverflow.Overflow, TextFaults.TooSmall | TextFaults.SplitWord)]
    [InlineData("a\0", 100, 20, TextOverflow.Overflow, TextFaults.MissingGlyph)]
    public void A_layout_tells_what_is_wrong_with_it(
        string text, float width, float height, TextOverflow overflow, TextFaults expected)
    {
        var format = new TextFormat
        {
            SizesItself = true, SmallestSize = 10, LargestSize = 20, Wraps = false, Overflow = overflow,
        };
        var layout = new TextLayout();

        layout.Arrange(text, format, new Rect(0, 0, width, height));

        Assert.Equal(expected, layout.FindFaults());
    }

    /// <summary>
    /// A lone &lt; or an unknown name stays as text, while known marks vanish even when they are
    /// closed in crossed order.
    /// </summary>
    [Theory]
    [InlineData("a <b>bold</b> word", "a bold word")]
    [InlineData("3 < 4 > 2", "3 < 4 > 2")]
    [InlineData("<unknown>x</unknown>", "<unknown>x</unknown>")]
    [InlineData("<color=#ff0000><size=50%>x</color></size>", "x")]
    [InlineData("<mspace=1em>12</mspace>", "12")]
    public void Marks_are_read_and_everything_else_is_text(string text, string expected)
    {
        TextLayout layout = Arrange(text, new TextFormat { Size = 10 }, 1000);

        Assert.Equal(expected, string.Concat(layout.Characters.ToArray().Select(letter => letter.Letter)));
    }

    [Fact]
    public void Escaped_text_is_shown_as_it_was_typed()
    {
        // Holds marks that the layout would otherwise obey, one of them never closed. Escaping
        // must bring back each character, including the angle brackets.
        const string typed = "<b>Kim</b> <lt> <size=900%>";

        TextLayout layout = Arrange(RichText.Escape(typed), new TextFormat { Size = 10 }, 1000);

        Assert.Equal(typed, string.Concat(layout.Characters.ToArray().Select(letter => letter.Letter)));
    }

    [Fact]
    public void A_link_is_found_under_its_letters_only()
    {
        var format = new TextFormat { Size = 10, Alignment = TextAlignment.MiddleLeft };

        TextLayout layout = Arrange("see <link=\"rules\">here</link>", format, 200);

        // "see " covers 0 to 20 and "here" 20 to 40, so 25 hits the link while 5 and 45 miss it on
        // either side. The box reaches from -50 to 50, which puts the middle line at y = 0.
        Assert.Equal("rules", layout.LinkAt(new Vector2(25, 0)));
        Assert.Null(layout.LinkAt(new Vector2(5, 0)));
        Assert.Null(layout.LinkAt(new Vector2(45, 0)));
    }

    /// <summary>
    /// The width of 25 holds five letters. The ellipsis takes one of these places, so only four
    /// letters remain before it.
    /// </summary>
    [Theory]
    [InlineData(TextOverflow.Ellipsis, "abcd…")]
    [InlineData(TextOverflow.Truncate, "abcde")]
    [InlineData(TextOverflow.Overflow, "abcdefgh")]
    public void A_text_that_does_not_fit_ends_as_told(TextOverflow overflow, string expected)
    {
        TextLayout layout = Arrange("abcdefgh", new TextFormat { Size = 10, Wraps = false, Overflow = overflow }, 25);

        IEnumerable<TextCharacter> visible = layout.Characters.ToArray().Where(letter => letter.IsVisible);
        Assert.Equal(expected, string.Concat(visible.Select(letter => letter.Letter)));
    }

    [Theory]
    [InlineData(TextAlignment.TopLeft, true, "one two|three…")]
    [InlineData(TextAlignment.MiddleCenter, true, "one two|three…")]
    [InlineData(TextAlignment.BottomRight, true, "one two|three…")]
    [InlineData(TextAlignment.MiddleCenter, false, "one two…")]
    public void A_text_that_is_too_high_keeps_its_first_lines_within_its_room(TextAlignment alignment, bool wraps, string expected)
    {
        using var stage = new TestStage();
        var format = new TextFormat
        {
            SizesItself = true, SmallestSize = 10, LargestSize = 20, Wraps = wraps, Overflow = TextOverflow.Ellipsis,
            Alignment = alignment,
        };
        // At size 10 "one two" takes 35 of 46, and "three four" would need 50, so the second line
        // ends after "three". The height leaves room for two lines, or for one in the case without
        // wrapping.
        var room = new Rect(0, 0, 46, wraps ? 25 : 14);
        var layout = new TextLayout();

        layout.Arrange("one two three four five six seven", format, room);

        List<TextCharacter> visible = [.. layout.Characters.ToArray().Where(static letter => letter.IsVisible)];
        IEnumerable<string> lines = visible.GroupBy(
            static letter => letter.Line, static (_, letters) => string.Concat(letters.Select(static letter => letter.Letter)));
        // Spaces do not count as visible letters, so they are taken out of the expected text as
        // well.
        Assert.Equal(expected.Replace(" ", ""), string.Join('|', lines));
        Assert.All(visible, letter => Assert.True(room.Contains(letter.Box.Center)));
        // The lower limits make sure that the bounds describe real lines and are not simply empty,
        // which would also fit the room.
        Assert.InRange(layout.Bounds.Width, 30, room.Width);
        Assert.InRange(layout.Bounds.Height, 10, room.Height);
        Assert.True(layout.FindFaults().HasFlag(TextFaults.Cut));
    }

    private static string LinesOf(TextLayout layout)
    {
        var lines = new List<string>();
        // A line's slice includes the space or line feed that ends it, which is why expected texts
        // have these before the bar.
        foreach (TextLine line in layout.Lines)
            lines.Add(string.Concat(layout.Characters.Slice(line.First, line.Count).ToArray().Select(letter => letter.Letter)));

        return string.Join('|', lines);
    }

    private static TextLayout Arrange(string text, TextFormat format, float width)
    {
        // The stage is gone when the layout is returned, so callers may read only what the layout
        // already holds.
        using var stage = new TestStage();
        var layout = new TextLayout();
        layout.Arrange(text, format, new Rect(0, -50, width, 100));
        return layout;
    }
}
