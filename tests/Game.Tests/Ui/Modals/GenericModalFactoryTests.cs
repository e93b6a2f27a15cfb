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
        Assert.Equal("OFFLINE_POPUP_NETWORK_OFF_TITLE", view._title.Text);
        Assert.False(view.IsVisible());
    }

    private MessageViewPresenter Press<TController>(ModalsType type, int button)
        where TController : class, Tilewind.Ui.Views.IController
    {
        _ui.Stage.Run(1);
        var view = (MessageViewPresenter)_ui.ModalsBuilder.CreateModalView<TController>(type)!.GetView!;
        UiButton pressed = button == GenericModalFactory.OkButton ? view._okButton : view.CloseButton!;
        _ui.Stage.Tap(pressed);
        _ui.Stage.Run(1);
        Assert.Equal([button], _pressed);
        Assert.Empty(_ui.Stage.Errors);
        return view;
    }
}
