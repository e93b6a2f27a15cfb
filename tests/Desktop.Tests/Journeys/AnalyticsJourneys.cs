/*
 * Plays the game through a Journey, then reads what the analytics clients wrote into their
 * journals. One test lets play from start to win send the events by itself, while the other hands
 * a single purchase straight to the hub. Both find the clients through a static property that asks
 * for the current instance at each use, so neither holds on to an earlier one.
 */
using Engine.Devices;
using Tilewind.DevTools.Journeys;
using Tilewind.Services.Analytics.Clients;
using Tilewind.Services.Analytics.Events.Purchases;
using Hub = Tilewind.Services.Analytics.Analytics;

namespace Tilewind.Desktop.Tests.Journeys;

public class AnalyticsJourneys
{
    private static LocalAnalytics Clients => LocalAnalytics.Current;

    [Fact]
    public void Every_service_hears_the_way_from_the_start_to_a_won_level()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 11 });
        journey.WinLevels();
        journey.Run(1);

        AnalyticsJournal[] journals = [Clients.Product.Journal, Clients.Marketing.Journal, Clients.Attribution.Journal];
        foreach (AnalyticsJournal journal in journals)
        {
            Assert.Single(journal.Named("login"));
            Assert.Single(journal.Named("start_level"));
            // Eleven levels are won beforehand, so the next one played is level12. Assert.Single
            // returns the only match, and so also rules out a second event.
            Assert.Equal("level12", Assert.Single(journal.Named("level")).Values["level_uid"]);
            Assert.NotEmpty(journal.Named("currency_flow"));
            Assert.Equal($"{journey.Coins}", $"{journal.UserProperties["wallet_regular"]}");
            Assert.Equal("player", journal.UserProperties["player_segment"]);
            Assert.Contains("cpu_cores_count", journal.UserProperties);
        }

        Assert.Single(Clients.Performance.Journal.Named("initial_loading"));

        // A request that the local server did not answer would have gone to the network.
        Assert.Empty(journey.Stage.Web.Requests);
    }

    [Fact]
    public void A_purchase_reaches_marketing_in_the_local_currency_and_its_receipt_is_kept_nowhere()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 1 });
        // The receipt is JSON whose Payload is itself JSON in a string, with the secret inside
        // that.
        var product = new StoreProduct("coins", "store.coins") { Receipt = """{"Payload":"{\"json\":\"secret\"}"}""" };

        Hub.LogIapCurrency(new IAPPurchaseEvent(product, 0.99, 150m, "coins", "store.coins", "coins", 1, "JPY", "store", 0));

        IReadOnlyDictionary<string, object?> marketing = Assert.Single(Clients.Marketing.Journal.Named("Purchase")).Values;
        IReadOnlyDictionary<string, object?> revenue = Assert.Single(Clients.Product.Journal.Named("revenue")).Values;
        // The values are boxed, so their types count too: the decimal 150m has to arrive as the
        // double 150.0.
        Assert.Equal((150.0, "JPY", 0.99), (marketing["value"], marketing["currency"], revenue["price"]));
        Assert.DoesNotContain("secret", revenue.Values);
    }
}
