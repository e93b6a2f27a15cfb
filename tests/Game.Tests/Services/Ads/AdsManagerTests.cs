/*
 * Checks how ad rewards reach their listeners: events are queued as they come in and delivered on
 * the next frame, one after the other. A listener may fail or change the list of listeners during
 * a delivery without disturbing the others.
 */
using Engine.Testing;
using Tilewind.Services.Ads;

namespace Tilewind.Tests.Services.Ads;

public sealed class AdsManagerTests : IDisposable
{
    private readonly TestStage _stage = new();
    private readonly AdsManager _ads = new();
    private readonly List<string> _heard = [];

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_failing_listener_does_not_cost_the_others_their_reward()
    {
        // The failing listener is added first, so the second one hears something only if delivery
        // goes on after the exception.
        _ads.AddListener(new Listener(static _ => throw new InvalidOperationException("broken")));
        _ads.AddListener(new Listener(_heard.Add));

        _ads.OnRewarded(null!, "first", 1);
        _ads.OnRewarded(null!, "second", 1);
        Assert.Empty(_heard);
        _stage.Step();

        Assert.Equal(["first", "second"], _heard);
        // One error for each of the two events: a listener that has failed is still called the
        // next time.
        Assert.Equal(2, _stage.Errors.Count);
    }

    [Fact]
    public void Listeners_that_change_during_a_delivery_do_so_from_the_next_event_on()
    {
        // The callback refers to the listener it belongs to, so the variable must exist before the
        // listener is made.
        Listener leaving = null!;
        leaving = new Listener(currency =>
        {
            _heard.Add($"leaving {currency}");
            _ads.RemoveListener(leaving);
            _ads.AddListener(new Listener(later => _heard.Add($"joining {later}")));
        });
        _ads.AddListener(leaving);

        _ads.OnRewarded(null!, "first", 1);
        _ads.OnRewarded(null!, "second", 1);
        _stage.Step();

        // Both events were queued before the change, yet the second already goes to the new
        // listener, so the list is read per event and not per frame.
        Assert.Equal(["leaving first", "joining second"], _heard);
    }

    private sealed class Listener(Action<string> onRewarded) : IAdsListener
    {
        public void OnRewarded(IAdsPlacement placement, string currency, double amount) => onRewarded(currency);
    }
}
