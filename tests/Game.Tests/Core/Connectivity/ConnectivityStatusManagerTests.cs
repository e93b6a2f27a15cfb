/*
 * Drives the static ConnectivityStatusManager against the simulated web of a TestStage. The
 * address to probe comes from Preferences, so it is set before the manager is first used. Prepared
 * answers and simulated seconds then decide what it reports through ConnectivityReachable and
 * ConnectivityChanged. ConnectivityAddress, which picks the address for a language, is tested on
 * its own.
 */
using System.Globalization;
using Engine.Storage;
using Engine.Testing;
using Tilewind.Core.Connectivity;

namespace Tilewind.Tests.Core.Connectivity;

public class ConnectivityStatusManagerTests
{
    private const string Address = "https://probe.test/generate_204";

    private readonly List<bool> _changes = [];

    [Fact]
    public void Counts_as_online_without_an_address()
    {
        using TestStage stage = new();
        ConnectivityStatusManager.ConnectivityChanged += _changes.Add;
        stage.Run(10);

        Assert.True(ConnectivityStatusManager.ConnectivityReachable);
        Assert.Empty(stage.Web.Requests);
    }

    [Fact]
    public void One_failure_counts_at_the_start_and_two_later()
    {
        using TestStage stage = new();
        Preferences.Set("Connectivity/URL", Address);
        // This listener is registered first on purpose: its exception must not keep the next one
        // from being told.
        ConnectivityStatusManager.ConnectivityChanged += _ => throw new FormatException("a listener's own trouble");
        ConnectivityStatusManager.ConnectivityChanged += _changes.Add;
        stage.Step(5);
        // No answer is prepared yet, so the first probe fails, and at the start a single failure
        // is enough to report offline.
        Assert.Equal([false], _changes);

        stage.Web.Answer(Address, "", status: 204);
        stage.Run(3.1);
        Assert.Equal([false, true], _changes);

        // Each stretch of 3.1 seconds has room for one more probe. The first 404 leaves the state
        // online, the second one turns it.
        stage.Web.Answer(Address, "", status: 404);
        stage.Run(3.1);
        Assert.True(ConnectivityStatusManager.ConnectivityReachable);

        stage.Run(3.1);
        Assert.False(ConnectivityStatusManager.ConnectivityReachable);
        Assert.Contains(stage.Errors, error => error.EndsWith("Message: HTTP/1.1 404, Result: Protocol Error"));
        Assert.All(stage.Web.Requests, request => Assert.Equal(("HEAD", 1), (request.Method, request.TimeoutSeconds)));
    }

    [Fact]
    public void Asks_nothing_while_paused_and_at_once_afterwards()
    {
        using TestStage stage = new();
        Preferences.Set("Connectivity/URL", Address);
        // Reading the state is this test's first use of the manager, as it registers no listener.
        _ = ConnectivityStatusManager.ConnectivityReachable;
        stage.Step(5);

        ConnectivityStatusManager.OnAppPause(true);
        stage.Run(10);
        Assert.Single(stage.Web.Requests);

        ConnectivityStatusManager.OnAppPause(false);
        // A single step is enough for the second request, so resuming does not wait for the rest
        // of an interval.
        stage.Step();
        Assert.Equal(2, stage.Web.Requests.Count);
    }

    [Theory]
    [InlineData("zh-CN", "chinese")]
    [InlineData("fa-IR", "shared")]
    [InlineData("en-US", "shared")]
    public void Some_languages_may_have_an_address_of_their_own(string culture, string expected)
    {
        using TestStage stage = new();
        // Own addresses are stored under the two-letter language: zh-CN finds the key ending in
        // zh, while fa-IR has none and falls back to the common one.
        Preferences.Set("Connectivity/URL", "shared");
        Preferences.Set("Connectivity/URL/zh", "chinese");

        Assert.Equal(expected, ConnectivityAddress.For(new CultureInfo(culture)));
    }
}
