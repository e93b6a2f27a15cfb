/*
 * Drives the city loading modal on a test stage and checks the percentage it shows, whether its
 * button lets the player arrive, and how it answers a failed load. The constructor adds the test
 * services before it registers the context, and creates the modal only after its template and view
 * are known. Each test then opens the modal through Open, and either taps the button or sends a
 * failure event through Fail. Outcomes are read from the modal, its presenter, the arrival counter
 * and the test services.
 */
using Engine.Templating;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Content.Locations;
using Tilewind.Player;
using Tilewind.Tests.Player;
using Tilewind.Tests.Ui.Views;
using Tilewind.Ui.Loading;
using Tilewind.Ui.Modals;

namespace Tilewind.Tests.Ui.Loading;

public sealed class CityLoadingTests : IDisposable
{
    private readonly UiStage _ui = new();
    private readonly Bundles _bundles = new();
    private readonly Messages _messages = new();
    private readonly CityLoadingModalController _modal;
    private readonly FakePlayer _player = new();
    /// <summary>
    /// Raised by the callback that Open hands to Setup. xUnit builds a new instance for each case,
    /// so it starts at zero.
    /// </summary>
    private int _arrivals;

    public CityLoadingTests()
    {
        // The doubles are registered under the types the game asks for, so a lookup of
        // LocationBundleManager yields the progress set by the test.
        _ui.Context.AddServiceToRegister<LocationBundleManager>(_bundles);
        _ui.Context.AddServiceToRegister<GenericModalFactory>(_messages);
        _ui.Context.AddServiceToRegister<IPlayerManager>(_player);
        _ui.Context.RegisterContext();
        BuilderRegistry.AddTemplate("TestCityLoading", CityLoadingModalTemplate.Build);
        _ui.ModalsBuilder.RegisterView<CityLoadingModalController, ICityLoadingModalViewPresenter>(ModalsType.CityLoading);
        _modal = _ui.ModalsBuilder.CreateModalView<CityLoadingModalController>(ModalsType.CityLoading)!;
    }

    public void Dispose() => _ui.Dispose();

    [Theory]
    [InlineData(0.999f, "99%", "GO_NOW", 0)]
    [InlineData(1, "100%", "LEVEL_START_GO_BTN", 1)]
    public void The_player_arrives_only_where_everything_has_been_loaded(
        float progress, string percent, string button, int arrivals)
    {
        // A progress of 0.999 must read 99%: rounding 99.9 would show 100% while the city is still
        // incomplete.
        CityLoadingModalViewPresenter view = Open(progress);
        Assert.Equal((percent, button), (view._progressText.Text, view._buttonText.TextId));

        _ui.Stage.Tap(view._goButton);
        _ui.Stage.Run(0.5);
        // The tap closes the modal in both cases, but only full progress runs the arrival
        // callback.
        Assert.Equal((false, arrivals), (_modal.IsVisible(), _arrivals));
        Assert.True(_player.IsVisited(nameof(ModalsType.CityLoading)));
        Assert.Empty(_ui.Stage.Errors);
    }

    [Fact]
    public void A_failed_location_closes_the_modal_and_says_why()
    {
        // Open sets the modal up for "paris", so a failure of "rome" must leave it open. The
        // failure of its own location closes it with one message and no arrival.
        Open(1);
        Fail("rome");
        Assert.True(_modal.IsVisible());
        Fail("paris");
        Assert.Equal((false, 1, 0), (_modal.IsVisible(), _messages.Shown, _arrivals));
    }

    private CityLoadingModalViewPresenter Open(float progress)
    {
        // The progress has to be set before the modal is shown, and the half second lets it open
        // before a test reads or taps the view.
        _bundles.Progress = progress;
        _modal.Setup("paris", () => _arrivals++);
        _modal.ShowModal();
        _ui.Stage.Run(0.5);
        return (CityLoadingModalViewPresenter)_modal.GetView!;
    }

    private void Fail(string location)
    {
        var dispatcher = _ui.Context.Resolve<IEventDispatcher>();
        // The message comes from the dispatcher and must get its location before it is triggered,
        // because listeners compare that location with their own.
        LocationLoadFailed message = dispatcher.GetMessage<LocationLoadFailed>();
        message.Set(location);
        dispatcher.TriggerEvent(message);
    }

    private sealed class Bundles : LocationBundleManager
    {
        public float Progress { get; set; }

        public override float GetLocationLoadingProgress(string locationUid) => Progress;
    }

    private sealed class Messages : GenericModalFactory
    {
        public int Shown { get; private set; }

        public override void InitializeByContext(IContext context)
        {
        }

        /// <summary>
        /// Only this message is counted. The other two overrides do nothing, so a failure reported
        /// through them would leave Shown at 0.
        /// </summary>
        public override void ShowNoConnectionModal(Action<int>? callback, string? title, string? description) => Shown++;

        public override void ShowWithOkButton(string title, string description, Action<int>? callback, bool autocloseOnOk)
        {
        }

        public override void ShowWithOkCloseButton(string title, string description, Action<int>? callback, bool autocloseOnOk)
        {
        }
    }
}
