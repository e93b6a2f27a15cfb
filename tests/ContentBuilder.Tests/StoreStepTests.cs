/*
 * Checks that a faulty store or prize wheel is refused with one clear mistake. Three sound tables
 * for products, categories and wheels refer to each other by product id. The test spoils one
 * place, writes all three to a sample folder and runs the step on them together.
 */
using Tilewind.ContentBuilder.Configs;

namespace Tilewind.ContentBuilder.Tests;

public sealed class StoreStepTests
{
    private const string Products = """{ "coins": { "amount": 5 } }""";

    /// <summary>
    /// The entries of type 99 open and close a carousel and sell nothing, so their ids need not be
    /// products.
    /// </summary>
    private const string Categories = """
        { "regular": { "items": [
            { "type": 99, "itemUid": "StartCarousel", "prefab": "StoreCarousel" },
            { "itemUid": "coins", "prefab": "StoreCoins" },
            { "type": 99, "itemUid": "EndCarousel" } ] } }
        """;

    /// <summary>
    /// Fills exactly eight slots: one extraMoves, five extraLife, one noPrize and one coins prize.
    /// </summary>
    private const string Wheels = """
        { "free_spin": { "prizesConfigFb": [ { "slots": [
            { "extraMoves": [ { "range": [2, 3], "winWeight": 7 } ], "extraLife": [ {}, {}, {}, {}, {} ] },
            { "noPrize": [0, 0], "other": { "coins": [0, 0, 5, 9] } } ] } ] } }
        """;

    /// <summary>
    /// A row should match in one table only, since the replacement runs over all three; "coins": [
    /// with its bracket hits the wheel but not the product. The row for the carousel puts in a
    /// known template, so that the missing end stays the only mistake. Taking away one {} leaves 7
    /// prizes.
    /// </summary>
    [Theory]
    [InlineData("StoreCoins", "StoreGems", "unknown template 'StoreGems'")]
    [InlineData("\"itemUid\": \"coins\"", "\"itemUid\": \"gems\"", "sells the unknown product 'gems'")]
    [InlineData("\"EndCarousel\"", "\"End\", \"prefab\": \"StoreShowMore\"", "never ends")]
    [InlineData("{}, {} ]", "{} ]", "7 prizes for 8 slots")]
    [InlineData("\"winWeight\": 7", "\"winWeight\": 0", "needs weights")]
    [InlineData("[2, 3]", "[2]", "Moves without a range")]
    [InlineData("\"coins\": [", "\"gems\": [", "gives away the unknown product 'gems'")]
    public void A_store_or_a_wheel_that_cannot_work_is_refused(string sound, string faulty, string mistake)
    {
        using var sample = new ContentSample();
        var step = new StoreStep(
        [
            Write("IAPStoreMarketItemConfig.json", Products),
            Write("IAPStoreCategoryConfig.json", Categories),
            Write("GachaConfig.json", Wheels),
        ]);

        var mistakes = Assert.Throws<AggregateException>(() => step.Run(output: null!));

        Assert.Contains(mistake, Assert.Single(mistakes.InnerExceptions).Message, StringComparison.Ordinal);

        // Spoils and saves one table and returns its path. It runs while the list for the step is
        // being built, so the files exist before Run reads them.
        string Write(string file, string rows)
        {
            sample.Write(file, rows.Replace(sound, faulty, StringComparison.Ordinal));
            return Path.Combine(sample.Folders.Source, file);
        }
    }
}
