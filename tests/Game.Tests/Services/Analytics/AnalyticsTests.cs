/*
 * Checks the way of an event from the hub through the service wrappers into the journals of the
 * local clients. Events logged before the services are ready are held back and replayed in order,
 * and the same holds across a restart. Services start as frames pass, so the tests step the stage
 * and then read the journals. Further tests cover batched marketing attributes, purchase receipts
 * and the limits of a journal.
 */
using Engine.Devices;
using Engine.Loop;
using Engine.Testing;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Clients;
using Tilewind.Services.Analytics.Events;
using Tilewind.Services.Analytics.Events.Purchases;
using Hub = Tilewind.Services.Analytics.Analytics;

namespace Tilewind.Tests.Services.Analytics;

public sealed class AnalyticsTests : IDisposable
{
    private readonly TestStage _stage = new();

    private static LocalAnalytics Clients => LocalAnalytics.Current;

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Early_events_wait_a_frame_for_each_service_and_keep_their_order()
    {
        Hub.LogEvent(Event("first"));
        // This event is meant for one service, so it must be missing from both journals compared
        // below.
        Hub.LogEventIntoSpecificService<LeanplumWrapper>(Event("for marketing"));
        AnalyticsFeature.AddAnalyticsServices();
        Task initialized = Hub.InitializeAsync();
        _stage.Step(2);
        // Logged halfway through the start, this one must still come after the first event and
        // before the third.
        Hub.LogEvent(Event("second"));
        Assert.False(initialized.IsCompleted);

        _stage.Step();
        Hub.LogEvent(Event("third"));
        Hub.SetUserId("player");
        _stage.Step(2);

        // Product analytics also needed the user id set above and further frames before it let its
        // events out.
        Assert.Equal(["first", "second", "third"], Names(Clients.Product.Journal));
        Assert.Equal(["first", "second", "third"], Names(Clients.Attribution.Journal));
    }

    [Fact]
    public void Events_of_a_restart_reach_the_new_services()
    {
        Start();
        Hub.Restart();
        Hub.LogEvent(Event("meanwhile"));
        // Nothing may arrive between the restart and the next start; the event waits for the new
        // services.
        Assert.Empty(Clients.Attribution.Journal.Entries);

        Start();
        Assert.Equal(["meanwhile"], Names(Clients.Attribution.Journal));
    }

    [Fact]
    public void A_service_that_fails_costs_the_others_nothing()
    {
        Start();
        // A value of this name makes two of the wrappers fail. The attribution service must still
        // get the event, and each failure is logged with the name of its service.
        Hub.LogEvent(new DebugEvent("clash", [new("engine_ram_usage", 1)]));
        _stage.Step();

        Assert.Equal(["clash"], Names(Clients.Attribution.Journal));
        Assert.Collection(
            _stage.Errors,
            static error => Assert.Contains("service=AmplitudeWrapper message=", error),
            static error => Assert.Contains("service=LeanplumWrapper message=", error));
    }

    [Fact]
    public void Product_analytics_replays_by_type_and_converts_lists_only_once_it_is_ready()
    {
        List<string> list = ["a", "b"];
        Start();
        Hub.SetUserProperty("number", 3);
        Hub.SetUserProperty("flag", true);
        Hub.SetUserProperty("text", "x");
        Hub.LogEvent(new DebugEvent("early", [new("list", list)]));
        Hub.SetUserId("player");
        _stage.Step();
        // Even with the user id set, one frame is not enough; the properties and the event are
        // still held back.
        Assert.Empty(Clients.Product.Journal.Entries);

        _stage.Step();
        Hub.LogEvent(new DebugEvent("late", [new("list", list)]));

        // The properties were set as number, flag and text, but replay goes by type: texts first,
        // then flags, then numbers.
        Assert.Equal(["text", "flag", "number"], Clients.Product.Journal.UserProperties.Keys);
        // The early event was held and arrives with the list object itself, while the late one has
        // its list turned into JSON text.
        Assert.Equal([list, """["a","b"]"""], Clients.Product.Journal.Entries.Select(static entry => entry.Values["list"]));
        Assert.Equal("True", Clients.Attribution.Journal.UserProperties["flag"]);
    }

    [Fact]
    public void Marketing_attributes_go_out_in_one_batch()
    {
        var manager = new LeanplumManager(Clients.Marketing);
        manager.SetUserProperty("a", 1);
        _stage.Step(2);
        // Set two frames after the first attribute, this one still joins the same update, and the
        // null one is left out.
        manager.SetUserProperty("b", 2);
        manager.SetUserProperty("none", null);
        _stage.Run(1);

        Assert.Equal(1, Clients.Marketing.AttributeUpdates);
        Assert.Equal(["a", "b"], Clients.Marketing.Journal.UserProperties.Keys);
    }

    /// <summary>
    /// The payload is JSON text inside the JSON of the receipt, so it is read in two steps. A
    /// payload of the wrong shape gives nulls without an error; a receipt that cannot be parsed
    /// also logs one.
    /// </summary>
    [Theory]
    [InlineData("""{"Payload":"{\"json\":\"data\",\"signature\":\"signed\"}"}""", "data", "signed", 0)]
    [InlineData("""{"Payload":"[1]"}""", null, null, 0)]
    [InlineData("""{"Payload":7}""", null, null, 0)]
    [InlineData("{damaged", null, null, 1)]
    public void A_purchase_takes_the_signed_part_from_its_receipt(string receipt, string? json, string? signature, int errors)
    {
        var product = new StoreProduct("coins", "store.coins") { Receipt = receipt };
        var purchase = new IAPPurchaseEvent(product, 0.99, 150m, "coins", "store.coins", "coins", 1, "JPY", "store", 0);

        Assert.Equal((json, signature, errors), (purchase.PurchaseDataJson, purchase.Signature, _stage.Errors.Count));
    }

    [Fact]
    public void A_journal_keeps_the_latest_entries_and_no_address()
    {
        var journal = new AnalyticsJournal();
        journal.SetUserProperty("email", "ada@example.com");
        // The loop runs one time more than the journal holds, so entry "0" drops out and "1"
        // becomes the oldest.
        for (int i = 0; i <= AnalyticsJournal.Capacity; i++)
            journal.Add($"{i}", new Dictionary<string, object?> { ["google_id"] = "token" });

        Assert.Equal((AnalyticsJournal.Capacity, "1"), (journal.Entries.Count, journal.Entries[0].Name));
        Assert.Equal(AnalyticsJournal.Withheld, journal.Entries[0].Values["google_id"]);
        Assert.Equal(AnalyticsJournal.Withheld, journal.UserProperties["email"]);
    }

    private static DebugEvent Event(string name) => new(name, []);

    private static IEnumerable<string> Names(AnalyticsJournal journal) => journal.Entries.Select(static entry => entry.Name);

    /// <summary>
    /// Brings the services up. The task is not awaited because it moves on only while the stage
    /// steps, and after two frames it would still be unfinished.
    /// </summary>
    private void Start()
    {
        AnalyticsFeature.AddAnalyticsServices();
        Hub.InitializeAsync().Forget();
        _stage.Step(3);
    }
}
