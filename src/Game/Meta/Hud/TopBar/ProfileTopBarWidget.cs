/*
 * Draws the avatar from the account's profile on each show and whenever the account reports a new
 * one; Init must run before Show, since SetAvatar uses the manager without a null check.
 */
using Tilewind.App.Contexts;
using Tilewind.Player;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Hud.TopBar;

/// <summary>The player's avatar, with a badge for finished passport goals.</summary>
public sealed class ProfileTopBarWidget : ButtonTopBarWidget
{
    [Authored]
    internal AsyncAvatar _avatarImage = null!;

    [Authored]
    internal NotifierWidget? _badgesNotifierWidget;

    private IAccountManager? _accountManager;

    public override void Init(IContext context)
    {
        base.Init(context);
        _accountManager = context.Resolve<IAccountManager>();
        // Removing a handler that isn't there does nothing, so this keeps a single subscription
        // however often Init runs.
        _accountManager.OnAvatarChanged -= SetAvatar;
        _accountManager.OnAvatarChanged += SetAvatar;
        _badgesNotifierWidget?.Init(context.Resolve<GameNotificationManager>().GetBadgeQuestNotifier());
    }

    public override void Show()
    {
        base.Show();
        SetAvatar();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _accountManager?.OnAvatarChanged -= SetAvatar;
    }

    private void SetAvatar()
    {
        Profile profile = _accountManager!.Profile;
        // Ends what the image was still doing for the previous avatar before it gets new data.
        _avatarImage.ManualStop();
        _avatarImage.Setup(new AvatarInfo(profile.Avatar, profile.Country));
    }
}
