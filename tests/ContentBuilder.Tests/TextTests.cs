/*
 * Checks how texts of several languages are merged and compared with the English ones, and how
 * used text ids are found in compiled code. NewSample gives a complete set of languages in which
 * only English has texts, and a test then adds or overwrites one file. The search for ids reads
 * this test assembly itself, with the method Sample as its material.
 */
using FBConfig;
using Tilewind.App.Languages;
using Tilewind.ContentBuilder.Building;
using Tilewind.ContentBuilder.Texts;
using Tilewind.Ui.Localization;

namespace Tilewind.ContentBuilder.Tests;

public class TextTests
{
    [Fact]
    public void Gaps_are_filled_from_the_English_texts()
    {
        using var sample = NewSample();
        sample.Write("texts/common/RU.json", """{ "PLAY": "Играть" }""");
        sample.Build();

        string folder = Path.Combine(sample.Folders.Output, ConfigFile.Folder);
        // The name has a further part after the language, matched by the asterisk; a second
        // Russian file would fail the test.
        string file = Assert.Single(Directory.GetFiles(folder, "FBTextConfig-RU-*.bin"));
        var rows = TextConfigDictT.DeserializeFromBinary(File.ReadAllBytes(file)).Values!;
        // WON is absent from the Russian file and comes from English, while PLAY keeps its
        // translation.
        Assert.Equal([("PLAY", "Играть"), ("WON", "You won {0}")], rows.Select(row => (row.Uid, row.Text)));
    }

    /// <summary>
    /// "Победа" lacks the {0} of "You won {0}". XX is refused for its file name alone, as the file
    /// holds no texts.
    /// </summary>
    [Theory]
    [InlineData("RU", """{ "STOP": "Стоп" }""", "STOP is missing in EN")]
    [InlineData("RU", """{ "WON": "Победа" }""", "WON has other placeholders than in EN")]
    [InlineData("XX", "{}", "The game does not offer the language XX")]
    public void Texts_that_fit_no_English_one_are_mistakes(string language, string texts, string mistake)
    {
        using var sample = NewSample();
        sample.Write($"texts/common/{language}.json", texts);
        Assert.Contains(mistake, Assert.Single(sample.Mistakes()));
    }

    [Fact]
    public void An_id_that_two_features_give_is_a_mistake()
    {
        using var sample = NewSample();
        sample.Write("texts/store/EN.json", """{ "PLAY": "Play on" }""");
        Assert.Contains("PLAY is also given in store", Assert.Single(sample.Mistakes()));
    }

    [Fact]
    public void Ids_are_found_in_calls_for_a_text()
    {
        IEnumerable<string> used = UsedTexts.InCode(typeof(TextTests).Assembly.Location);
        // The list is exact, so a literal id in another call for a text in this assembly would
        // have to be added here.
        Assert.Equal(["BY_CHOICE", "OR_NOT", "WITH_ARGUMENTS"], used.Order());
    }

    /// <summary>Only read, never run.</summary>
    private static string Sample(ILocalizationManager texts, DateTime time)
    {
        // A string that goes to some other method must not be taken for an id.
        Console.WriteLine("NO_TEXT");
        // The arguments are evaluated between the literal and the call, so the search cannot rely
        // on the two being neighbours.
        string first = texts.getLocalizedTextWithArgs("WITH_ARGUMENTS", time.Hour, time.Minute);
        // One call with two possible ids; both have to be found.
        return first + texts.getLocalizedText(time.Hour > 3 ? "BY_CHOICE" : "OR_NOT");
    }

    private static ContentSample NewSample()
    {
        var sample = new ContentSample();
        foreach (string code in LanguageHelper.GetQPLanguages().Values)
            sample.Write($"texts/common/{code}.json", "{}");

        // Written after the loop, which would otherwise replace the English texts with an empty
        // file.
        sample.Write("texts/common/EN.json", """{ "PLAY": "Play", "WON": "You won {0}" }""");
        return sample;
    }
}
