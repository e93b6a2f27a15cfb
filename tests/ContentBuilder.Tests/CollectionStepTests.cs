/*
 * Runs the step for card collections on three small tables that fit together, after a text
 * replacement has spoilt one of them. Each case expects exactly one mistake, which shows that the
 * rest of the tables is accepted. The step is run by itself, without a whole build.
 */
using Tilewind.ContentBuilder.Configs;

namespace Tilewind.ContentBuilder.Tests;

public sealed class CollectionStepTests
{
    private const string Settings = """{ "default": { "tokensPerWildCard": 200, "tokenByRarity": { "0": 10, "1": 40 } } }""";
    private const string Sets = """{ "sea": { "unlockLevel": "level1", "spriteName": "wave" } }""";
    private const string Cards = """{ "crab": { "setUid": "sea", "spriteName": "claws" } }""";

    [Theory]
    [InlineData("200", "0", "less than one token")]
    [InlineData("40", "0", "rarity Rare")]
    [InlineData("level1", "", "no unlock level")]
    [InlineData("claws", "shell", "lacks its picture 'shell'")]
    [InlineData("\"setUid\": \"sea\"", "\"setUid\": \"sky\"", "unknown set 'sky'")]
    public void A_collection_that_cannot_be_completed_is_refused(string sound, string faulty, string mistake)
    {
        using var sample = new ContentSample();
        // The last argument lists the pictures there are. It isn't changed with the tables, so a
        // card that names 'shell' finds only claws.svg.
        var step = new CollectionStep(
            Write("CollectionConfig.json", Settings),
            Write("CollectionSetConfig.json", Sets),
            Write("CollectionCardsConfig.json", Cards),
            [Path.Combine("set_SpriteAtlas", "wave.svg"), Path.Combine("sea_cards", "claws.svg")]);

        // The tables are refused before any output is needed, so null will do.
        var mistakes = Assert.Throws<AggregateException>(() => step.Run(output: null!));

        Assert.Contains(mistake, Assert.Single(mistakes.InnerExceptions).Message, StringComparison.Ordinal);

        // Replaces the text in all three tables, so a case has to pick one that occurs in a single
        // table: "200" stands only in the settings, "claws" only in the cards.
        string Write(string file, string rows)
        {
            sample.Write(file, rows.Replace(sound, faulty, StringComparison.Ordinal));
            return Path.Combine(sample.Folders.Source, file);
        }
    }
}
