/*
 * Checks the order and lifetime of modals in the manager: opening, stacking, queueing, blocking,
 * and hiding them all at once. The tests push TestModal controllers, move the stage clock to let
 * loading and animations happen, and then ask the manager which modal is active or waiting.
 * TestModal records its calls and has switches that make it survive a general hide or fail while
 * showing. Time matters throughout, since a hidden modal needs a while to leave and a new one a
 * while to appear.
 */
using Tilewind.Services.Haptics;
using Tilewind.Tests.Ui.Views;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Views;

namespace Tilewind.Tests.Ui.Modals;

public sealed class ModalsManagerTests : IDisposable
{
    private readonly UiStage _ui = new();
    /// <summary>
    /// The type argument gives each modal its own controller type, which the builder and the
    /// lookups by type need to tell them apart.
    /// </summary>
    private readonly TestModal<int> _store;
    private readonly TestModal<string> _settings;

    public ModalsManagerTests()
    {
        _store = _ui.Modal<int>(ModalsType.Store);
        _settings = _ui.Modal<string>(ModalsType.SettingsModal);
    }

    public void Dispose() => _ui.Dispose();

    [Fact]
    public void Modal_opens_when_its_view_is_there_and_closes_by_its_button()
    {
        var heard = new List<string>();
        _ui.Modals.ModalPushed += _ => heard.Add("pushed");
        _ui.Modals.ModalShownType += type => heard.Add($"shown {type}");
        _ui.Modals.ModalHidden += _ => heard.Add("hidden");

        _store.WhenReady("ready");
        _store.ShowModal(setupParams: new Parameters("a"));
        // The locker covers the screen from the push until the modal is open, so nothing else can
        // be tapped in between.
        Assert.True(_ui.Modals._locker.ActiveInHierarchy);
        _ui.Stage.Run(0.5);
        Assert.False(_ui.Modals._locker.ActiveInHierarchy);
        Assert.True(_ui.Modals.IsShowingModal(ModalsType.Store));

        _ui.Stage.Tap(_store.TestView.CloseButton!);
        // A modal on its way out no longer counts as showing, but can still be found when hiding
        // modals are included.
        Assert.False(_ui.Modals.IsShowingAModal(includingQueue: true));
        Assert.True(_ui.Modals.IsShowingModal(ModalsType.Store, includingHidingModals: true));
        _ui.Stage.Run(0.5);

        Assert.False(_store.IsVisible());
        // Setup comes before the view is ready, and the modal is shown only after that.
        Assert.Equal(["setup", "ready", "show", "post-show", "closed"], _store.Calls);
        Assert.Equal(["pushed", "shown Store", "hidden"], heard);
        Assert.Equal([ImpactPreset.MediumImpact, ImpactPreset.MediumImpact, ImpactPreset.LightImpact], _ui.Haptics);
        Assert.Empty(_ui.Stage.Errors);
    }

    [Fact]
    public void The_top_modal_takes_the_taps()
    {
        int taps = 0;
        _store.ShowModal();
        _ui.Stage.Run(0.5);
        _settings.ShowModal();
        _ui.Stage.Run(0.5);
        // The handlers add 1 and 10, so the sum tells which modal got the tap: 10 after the first
        // and 11 after the second.
        _store.TestView._action.Clicked.Add(() => taps += 1);
        _settings.TestView._action.Clicked.Add(() => taps += 10);

        _ui.Stage.Tap(_settings.TestView._action);
        Assert.Equal((10, _settings), (taps, _ui.Modals.CurrentActiveModal));

        _settings.Hide();
        _ui.Stage.Run(0.5);
        _ui.Stage.Tap(_store.TestView._action);
        Assert.Equal((11, _store), (taps, _ui.Modals.CurrentActiveModal));
    }

    [Fact]
    public void Delayed_modals_come_one_after_another()
    {
        TestModal<bool> social = _ui.Modal<bool>(ModalsType.Social);
        social.ShowModal();
        _ui.Stage.Run(0.5);
        _store.ShowModal(ShowMode.Delayed, new Parameters("a"));
        // Equal parameters make this a repeat of the request before it, so it is not queued again;
        // "b" differs and gets its own place.
        _store.ShowModal(ShowMode.Delayed, new Parameters("a"));
        _store.ShowModal(ShowMode.Delayed, new Parameters("b"));
        _settings.ShowModal(ShowMode.Delayed);
        Assert.Equal($"_modalsQueue = [{_store},{_store},{_settings}], _immediateModalsQueue = []", _ui.Modals.LogQueue());

        // The store stands twice in a row in the queue, yet the settings modal is shown between
        // its two turns.
        foreach (IController next in new IController[] { social, _store, _settings, _store })
        {
            _ui.Stage.Run(0.5);
            Assert.Equal(next, _ui.Modals.CurrentActiveModal);
            next.Hide();
        }

        Assert.False(_ui.Modals.IsShowingAModal(includingQueue: true));
        Assert.Equal(
            [ModalsType.Social, ModalsType.Store, ModalsType.SettingsModal, ModalsType.Store], _ui.Modals.LastShownModals);
    }

    [Fact]
    public void Blocked_modals_wait_and_may_be_withdrawn()
    {
        _ui.Blocker.StartBlocking(GenericModalsBlocker.BlockingReason.Transaction, 1);
        _store.ShowModal();
        _settings.ShowModal();
        // Hiding a modal that still waits takes it out of the queue, so it never reaches its show
        // step.
        _settings.Hide();
        // At 0.9 seconds the one-second block still holds; at 1.4 it has run out and the store is
        // open.
        _ui.Stage.Run(0.9);
        Assert.Null(_ui.Modals.CurrentActiveModal);

        _ui.Stage.Run(0.5);
        Assert.Equal(_store, _ui.Modals.CurrentActiveModal);
        Assert.DoesNotContain("show", _settings.Calls);
    }

    [Fact]
    public void A_modal_that_is_pushed_while_it_leaves_comes_back()
    {
        _store.ShowModal();
        _ui.Stage.Run(0.5);
        _store.Hide();
        _store.ShowModal();
        // The second push does not cancel the leaving, so nothing is active at first; the store
        // opens again once it has left.
        Assert.Null(_ui.Modals.CurrentActiveModal);
        _ui.Stage.Run(0.6);
        Assert.Equal(_store, _ui.Modals.CurrentActiveModal);
        Assert.True(_store.IsVisible());
    }

    [Fact]
    public void A_modal_waits_while_another_still_leaves_with_the_same_view()
    {
        _store.ShowModal();
        _ui.Stage.Run(0.5);
        // Registering the type again creates a second controller for the same view. It must wait
        // until the first one has let go of that view, which the full second allows for.
        _ui.ModalsBuilder.RegisterView<TestModal<double>, IModalsViewPresenter>(ModalsType.Store);
        var next = _ui.ModalsBuilder.CreateView<TestModal<double>>(ModalsType.Store, null)!;
        _store.Hide();
        next.ShowModal();
        _ui.Stage.Run(1);
        Assert.Equal((next, true), (_ui.Modals.CurrentActiveModal, next.IsVisible()));
    }

    [Fact]
    public void Hiding_all_while_one_is_loading_leaves_the_screen_free()
    {
        _settings.ShowModal();
        _ui.Stage.Run(0.5);
        // The short block holds the store back, so that the general hide hits it before it has
        // been shown.
        _ui.Blocker.StartBlocking("Test", 0.1f);
        _store.ShowModal();
        _ui.Stage.Run(0.1);
        _ui.Modals.HideAllModals();
        _ui.Stage.Run(0.5);
        Assert.DoesNotContain("show", _store.Calls);
        // The interrupted push must take its locker down, and the store must still open when
        // pushed afresh.
        Assert.False(_ui.Modals._locker.ActiveInHierarchy);

        _store.ShowModal();
        _ui.Stage.Run(0.5);
        Assert.Equal(_store, _ui.Modals.CurrentActiveModal);
    }

    [Theory]
    [InlineData(ShowMode.Immediate)]
    [InlineData(ShowMode.Delayed)]
    public void What_a_modal_opens_when_all_are_hidden_goes_with_them(ShowMode showMode)
    {
        TestModal<bool> social = _ui.Modal<bool>(ModalsType.Social);
        _settings.ShowModal();
        _store.ShowModal();
        _ui.Stage.Run(0.5);
        _store.Hide();
        _ui.Stage.Run(0.5);
        // The store is pushed from inside the general hide, so it must go as well, whether it was
        // pushed to show at once or to wait.
        _settings.OnClose += () => _store.ShowModal(showMode);

        _ui.Modals.HideAllModals();
        social.ShowModal();
        _ui.Stage.Run(0.5);

        Assert.Equal((false, false, true), (_store.IsVisible(), _settings.IsVisible(), social.IsVisible()));
        // Once social closes nothing may follow; a store left in the queue would show up here.
        social.Hide();
        Assert.False(_ui.Modals.IsShowingAModal(includingQueue: true));
    }

    [Fact]
    public void A_modal_that_waits_unseen_behind_its_help_is_hidden_with_it()
    {
        _store.ShowModal();
        _settings.ShowModal();
        _ui.Stage.Run(0.5);
        _store.TestView.SetGoActive(false);
        // The store's view is inactive when the hiding begins and comes back only as the settings
        // modal closes. It must be hidden all the same.
        _settings.OnClose += () => _store.TestView.SetGoActive(true);

        _ui.Modals.HideAllModals();
        _ui.Stage.Run(0.5);

        Assert.Equal((false, false), (_store.IsVisible(), _settings.IsVisible()));
    }

    [Fact]
    public void A_message_that_a_modal_leaves_behind_shows_and_is_known()
    {
        // With this switch on, a modal opened by another one's closing is kept, unlike in the test
        // above, and is active at once without any stage time.
        _settings.Bypasses = true;
        _store.OnClose += () => _settings.ShowModal();
        _store.ShowModal();
        _ui.Stage.Run(0.5);

        _ui.Modals.HideAllModals();

        Assert.Equal((_settings, true), (_ui.Modals.CurrentActiveModal, _settings.IsVisible()));
    }

    [Fact]
    public void A_modal_that_stays_when_all_are_hidden_is_open_until_it_hides()
    {
        _settings.Bypasses = true;
        _settings.ShowModal();
        _ui.Stage.Run(0.5);

        _ui.Modals.HideAllModals();
        Assert.True(_ui.Modals.IsShowingModal(ModalsType.SettingsModal));
        Assert.True(_ui.Modals.IsShowingModal(_settings.GetType(), includingQueue: false));
        // The survivor is found by its type, but no longer counts as a modal that keeps the screen
        // busy.
        Assert.False(_ui.Modals.IsShowingAModal(includingQueue: true));

        _settings.Hide();
        // It must be forgotten as soon as it hides, or the push that follows would be taken for a
        // modal that is already open.
        Assert.False(_ui.Modals.IsShowingModal(ModalsType.SettingsModal));
        _settings.ShowModal();
        _ui.Stage.Run(0.6);
        Assert.Equal((_settings, true), (_ui.Modals.CurrentActiveModal, _settings.IsVisible()));
    }

    [Fact]
    public void A_modal_that_must_be_answered_stays_when_all_are_hidden()
    {
        TestModal<bool> social = _ui.Modal<bool>(ModalsType.Social);
        // Modals that ask the player something outlive the general hide, whether open or queued.
        // The store, which asks nothing, goes even though it was on top.
        social.AsksPlayer = _settings.AsksPlayer = true;
        _settings.ShowModal();
        _store.ShowModal();
        social.ShowModal(ShowMode.Delayed);
        _ui.Stage.Run(0.5);

        _ui.Modals.HideAllModals();
        _ui.Stage.Run(0.5);
        Assert.Equal((_settings, true, false), (_ui.Modals.CurrentActiveModal, _settings.IsVisible(), _store.IsVisible()));

        _settings.Hide();
        _ui.Stage.Run(0.5);
        // The queued question kept its place and opens once the first has been closed.
        Assert.Equal(social, _ui.Modals.CurrentActiveModal);
    }

    [Fact]
    public void A_modal_without_view_or_that_breaks_holds_nobody_up()
    {
        // Neither failure may stall the manager: both are logged, the locker is lifted and nothing
        // is left showing or waiting.
        TestModal<long> missing = _ui.Modal<long>(ModalsType.GachaClaim, hasTemplate: false);
        missing.ShowModal();
        _settings.BreaksInShow = true;
        _settings.ShowModal();
        _ui.Stage.Run(0.5);
        Assert.False(_ui.Modals.IsShowingAModal(includingQueue: true));
        Assert.False(_ui.Modals._locker.ActiveInHierarchy);
        Assert.False(_settings.IsVisible());
        Assert.Contains(_ui.Stage.Errors, static error => error.Contains("Can't find view for type:GachaClaim"));
        Assert.Contains(_ui.Stage.Errors, static error => error.Contains("broken modal"));

        // A delayed modal opens only if the queue still moves on after the two failures.
        _store.ShowModal(ShowMode.Delayed);
        _ui.Stage.Run(0.5);
        Assert.Equal(_store, _ui.Modals.CurrentActiveModal);
    }

    /// <summary>
    /// Compares by uid, so two requests with the same uid count as one in the queue. The hash uses
    /// the same field to agree with Equals.
    /// </summary>
    private sealed class Parameters(string uid) : ModalSetupParamsBase
    {
        private readonly string _uid = uid;

        public override bool Equals(object? obj) => obj is Parameters other && other._uid == _uid;

        public override int GetHashCode() => _uid.GetHashCode();
    }
}
