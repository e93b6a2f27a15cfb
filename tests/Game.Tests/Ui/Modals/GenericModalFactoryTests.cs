/*
 * Checks the messages that GenericModalFactory opens: which button is reported to the opener, when
 * a message closes, and what happens to messages that wait, repeat or end up behind another modal.
 * The constructor registers templates and views for both message types before the factory receives
 * the context. Tests open messages through the factory and tap the real buttons of the view that
 * ViewOf finds. Answers arrive in callbacks, mostly collected in the shared list of pressed
 * buttons.
 */
using Engine.Templating;
using Engine.Ui.Controls;
using Tilewind.Tests.Ui.Views;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Messages;

namespace Tilewind.Tests.Ui.Modals;

public sealed class GenericModalFactoryTests : IDisposable
{
    private readonly UiStage _ui = new();
    private readonly GenericModalFactory _factory = new();
    private readonly List<int> _pressed = [];

    public GenericModalFactoryTests()
    {
        BuilderRegistry.AddTemplate("TestGenericModal", GenericModalTemplate.Build);
        BuilderRegistry.AddTemplate("TestNoConnectionModal", NoConnectionModalTemplate.Build);
        _ui.ModalsBuilder.RegisterView<GenericModalController, IGenericModalViewPresenter>(ModalsType.GenericModal);
        _ui.ModalsBuilder.RegisterView<NoConnectionModalController, INoConnectionModalViewPresenter>(
            ModalsType.NoConnectionModal);
        _factory.InitializeByContext(_ui.Context);
    }

    public void Dispose() => _ui.Dispose();

    /// <summary>
    /// OK closes the message only with autoclose, while the close button closes it even without.
    /// </summary>
    [Theory]
    [InlineData(GenericModalFactory.OkButton, true, false)]
    [InlineData(GenericModalFactory.OkButton, false, true)]
    [InlineData(GenericModalFactory.CloseButton, false, false)]
    public void A_message_tells_which_button_was_pressed(int button, bool autoclose, bool staysOpen)
    {
        _factory.ShowWithOkCloseButton("Title", "Text", _pressed.Add, autoclose);
        MessageViewPresenter view = Press<GenericModalController>(ModalsType.GenericModal, button);
        Assert.Equal("Text", view._message.Text);
        Assert.Equal(staysOpen, view.IsVisible());
    }

    [Theory]
    [InlineData(GenericModalFactory.OkButton)]
    [InlineData(GenericModalFactory.CloseButton)]
    public void Every_button_closes_the_message_that_the_game_is_offline(int button)
    {
        _factory.ShowNoConnectionModal(_pressed.Add);
        MessageViewPresenter view = Press<NoConnectionModalController>(ModalsType.NoConnectionModal, button);
        // No title was given, so the factory's default applies; it appears as an id because the
        // stage's texts return ids they do not know.
        Assert.Equal("OFFLINE_POPUP_NETWORK_OFF_TITLE", view._title.Text);
        Assert.False(view.IsVisible());
    }

    [Fact]
    public void Each_opener_hears_the_answer_to_its_own_message()
    {
        List<string> answers = [];
        // Builds a callback that labels the answer with its opener, so that mixed-up callbacks
        // would show in the list.
        Action<int> Note(string opener) => button => answers.Add($"{opener} {button}");
        _factory.ShowWithOkButtonOnly("Update", "Text", Note("update"));
        _ui.Stage.Run(1);
        _factory.ShowLossWarning("Replace", "Text", "GENERIC_BACK", Note("warning"));
        // This repeats the message that is already open, so no third modal appears: one tap on
        // "Update" answers both openers, in the order they asked. The warning waits for its own
        // turn.
        _factory.ShowWithOkButtonOnly("Update", "Text", Note("same update"));

        foreach (string title in (string[])["Update", "Replace"])
        {
            MessageViewPresenter view = ViewOf<GenericModalController>(ModalsType.GenericModal);
            Assert.Equal(title, view._title.Text);
            _ui.Stage.Tap(view._okButton);
            _ui.Stage.Run(1);
        }

        Assert.Equal(["update 1", "same update 1", "warning 1"], answers);
        Assert.False(_ui.Modals.IsShowingAModal(includingQueue: true));
    }

    [Fact]
    public void An_answer_can_bring_the_same_message_again_and_a_change_of_screen_drops_none()
    {
        int tries = 0;
        void Offer() => _factory.ShowNoConnectionModal(_ => Retry());
        void Retry()
        {
            // Tries goes 1, 2, 3 and only the first two answers offer again, so this message is
            // shown three times.
            if (++tries < 3)
                Offer();
        }

        Offer();
        _factory.ShowNoConnectionModal(_pressed.Add, "Another");
        // Three offers plus "Another" make four messages to answer.
        for (int message = 0; message < 4; message++)
        {
            _ui.Stage.Run(1);
            _ui.Stage.Tap(ViewOf<NoConnectionModalController>(ModalsType.NoConnectionModal)._okButton);
            // Hiding everything straight after the tap imitates a change of screen; messages still
            // waiting for an answer must survive it.
            _ui.Modals.HideAllModals();
        }

        _ui.Stage.Run(1);
        Assert.Equal((3, 1), (tries, _pressed.Count));
        Assert.False(ViewOf<NoConnectionModalController>(ModalsType.NoConnectionModal).IsVisible());
    }

    [Fact]
    public void A_message_left_behind_another_modal_comes_to_the_front_for_the_next_one()
    {
        TestModal<int> store = _ui.Modal<int>(ModalsType.Store);
        _factory.ShowWithOkButton("First", "Text", _pressed.Add, autocloseOnOk: true);
        _ui.Stage.Run(1);
        // The first message is still unanswered, so it stays open and the store then opens in
        // front of it.
        _ui.Modals.HideAllModals();
        store.ShowModal();
        _ui.Stage.Run(1);

        _factory.ShowWithOkButton("Second", "Text", _pressed.Add, autocloseOnOk: true);
        _ui.Stage.Run(1);
        // The second message has to bring its modal in front of the store, or neither message
        // could be tapped.
        Assert.IsType<GenericModalController>(_ui.Modals.CurrentActiveModal);
        for (int message = 0; message < 2; message++)
        {
            _ui.Stage.Tap(ViewOf<GenericModalController>(ModalsType.GenericModal)._okButton);
            _ui.Stage.Run(1);
        }

        // Both messages were answered one after the other, and the store, never closed, is on top
        // again.
        Assert.Equal((2, store), (_pressed.Count, _ui.Modals.CurrentActiveModal));
    }

    /// <summary>
    /// Relies on CreateModalView returning the controller already in use for the type, so that taps
    /// reach the message on screen.
    /// </summary>
    private MessageViewPresenter ViewOf<TController>(ModalsType type)
        where TController : class, Tilewind.Ui.Views.IController =>
        (MessageViewPresenter)_ui.ModalsBuilder.CreateModalView<TController>(type)!.GetView!;

    /// <summary>
    /// Lets the message open, taps one button and lets the closing finish. It compares the whole
    /// list with that single button, so it works only once per test.
    /// </summary>
    private MessageViewPresenter Press<TController>(ModalsType type, int button)
        where TController : class, Tilewind.Ui.Views.IController
    {
        _ui.Stage.Run(1);
        MessageViewPresenter view = ViewOf<TController>(type);
        // Any value other than OkButton means the close button.
        UiButton pressed = button == GenericModalFactory.OkButton ? view._okButton : view.CloseButton!;
        _ui.Stage.Tap(pressed);
        _ui.Stage.Run(1);
        Assert.Equal([button], _pressed);
        Assert.Empty(_ui.Stage.Errors);
        return view;
    }
}
