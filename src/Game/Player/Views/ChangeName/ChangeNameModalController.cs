using Tilewind.App.Contexts;
using Tilewind.Ui.Modals;

namespace Tilewind.Player.Views.ChangeName;

/// <summary>Lets the player choose a name and an avatar. The choice is saved however the modal is closed.</summary>
public sealed class ChangeNameModalController : BaseModalsController<IChangeNameViewPresenter>
{
    private IAccountManager _accountManager = null!;
    private bool _fromTutorial;

    /// <summary>Makes the next showing begin with the name field open for typing.</summary>
    public void SetupTutorialFlow() => _fromTutorial = true;

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _accountManager = context.Resolve<IAccountManager>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        if (_fromTutorial)
            View!.EnableInputField();
    }

    protected override void OnHide()
    {
        base.OnHide();
        SaveNameAndAvatar();
        _fromTutorial = false;
    }

    private void SaveNameAndAvatar() => _accountManager.ChangeNameAndAvatar(View?.SelectedAvatar, View?.SelectedDisplayName);
}
