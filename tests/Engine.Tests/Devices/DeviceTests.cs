/*
 * Checks the store, rewarded videos, links to other programs and program events by noting each
 * callback in one list of words, then comparing the words, so that order counts as well as
 * content. Listeners are added first, the action follows, and Step or Run on the TestStage lets
 * frames and time pass for the answers that come later. xUnit builds a new instance for each test
 * and each data row, so the list starts empty.
 */
using Engine.Devices;

namespace Engine.Tests.Devices;

public class DeviceTests
{
    private readonly List<string> _heard = [];

    [Fact]
    public void The_store_sells_once_it_is_ready_and_waits_to_be_confirmed()
    {
        using var stage = new TestStage();
        var customer = new Customer(_heard);
        AppStore store = AppStore.Current;
        store.Add(new StoreProduct("gems", "com.gems") { PriceText = "$4.99", Price = 4.99m });
        // Adding a product is not enough: before Initialize a purchase throws instead of waiting
        // in a queue.
        Assert.Throws<InvalidOperationException>(() => store.Purchase("gems"));

        store.Initialize(customer);
        stage.Step();
        store.Purchase("gems");
        store.Purchase("hats");
        // The scene changes while the gems are still being paid for, and the sale must reach the
        // listener all the same.
        stage.Loop.LoadScene(() => { });
        stage.Run(1);
        // "hats" was never added, so it fails before the gems are sold although it was asked for
        // second.
        Assert.Equal("ready 1, hats ProductUnavailable, gems sold", string.Join(", ", _heard));

        // A sale stays pending until it is confirmed, even though OnPurchased has already run.
        store.Confirm(Assert.Single(store.Pending));
        Assert.Empty(store.Pending);

        store.FailsWith = PurchaseFailure.UserCancelled;
        store.Purchase("gems");
        stage.Run(1);
        Assert.Equal("gems UserCancelled", _heard[^1]);
    }

    /// <summary>
    /// A reward comes before the closing, a failed video is never opened, and showing an
    /// unavailable one still ends in a failure.
    /// </summary>
    [Theory]
    [InlineData(VideoOutcome.Rewarded, "available, opened, rewarded shop, closed")]
    [InlineData(VideoOutcome.Dismissed, "available, opened, closed")]
    [InlineData(VideoOutcome.Failed, "available, failed")]
    [InlineData(VideoOutcome.Unavailable, "unavailable, failed")]
    public void A_video_is_told_from_its_start_to_its_end(VideoOutcome outcome, string expected)
    {
        using var stage = new TestStage();
        RewardedVideos videos = RewardedVideos.Current;
        videos.Outcome = outcome;
        videos.Available.Add(() => _heard.Add("available"));
        videos.Unavailable.Add(() => _heard.Add("unavailable"));
        videos.Opened.Add(() => _heard.Add("opened"));
        videos.ShowFailed.Add(() => _heard.Add("failed"));
        videos.Rewarded.Add(placement => _heard.Add("rewarded " + placement));
        videos.Closed.Add(() => _heard.Add("closed"));

        videos.Load();
        stage.Step();
        videos.Show("shop");
        stage.Run(2);

        Assert.Equal(expected, string.Join(", ", _heard));
    }

    [Theory]
    [InlineData("https://example.com/page", true)]
    [InlineData("mailto:help@example.com", true)]
    [InlineData("file:///bin/sh", false)]
    [InlineData("calc.exe", false)]
    public void Only_pages_and_letters_are_handed_to_other_programs(string address, bool opens)
    {
        using var stage = new TestStage();
        // The connected delegate stands in for the system, so an accepted address is only noted
        // and no program starts.
        OtherPrograms.Connect(page => _heard.Add(page.OriginalString));

        Assert.Equal(opens, OtherPrograms.Open(address));
        Assert.Equal(opens ? [address] : [], _heard);
    }

    [Fact]
    public void A_link_can_only_fill_in_the_texts_of_a_mail()
    {
        using var stage = new TestStage();
        OtherPrograms.Connect(page => _heard.Add(page.OriginalString));

        // Only Subject and body survive, in their own order and spelling.
        OtherPrograms.Open("mailto:help@example.com?attach=/home/me/save&Subject=Hello&bcc=spy@example.com&body=Hi");
        // When no field is left, the question mark goes too.
        OtherPrograms.Open("mailto:help@example.com?attach=/home/me/save");

        Assert.Equal(["mailto:help@example.com?Subject=Hello&body=Hi", "mailto:help@example.com"], _heard);
    }

    [Fact]
    public void Listeners_of_the_program_end_with_a_restart()
    {
        using var stage = new TestStage();
        AppEvents.LowMemory.Add(() => _heard.Add("low"));
        AppEvents.LowMemory.Raise();
        // Ending the scene drops the listener, so the second Raise adds nothing and "low" is heard
        // once.
        ProcessValue.EndScene();
        AppEvents.LowMemory.Raise();

        Assert.Single(_heard);
        Assert.Equal(Device.Info.Id, Device.Info.Id);
        Assert.Equal(32, Device.Info.Id.Length);
    }

    private sealed class Customer(List<string> heard) : IStoreListener
    {
        public void OnInitialized(IReadOnlyList<StoreProduct> products) => heard.Add("ready " + products.Count);

        public void OnInitializeFailed(string reason, string message) => heard.Add(reason);

        public void OnPurchased(StoreProduct product) => heard.Add(product.Id + " sold");

        public void OnPurchaseFailed(StoreProduct product, PurchaseFailure reason) => heard.Add($"{product.Id} {reason}");
    }
}
